#include "ui/framework/extension_atlas.hpp"

#include "balance/index/equipment.hpp"
#include "balance/index/table_manager.hpp"
#include "balance/index/wealth.hpp"
#include "base/paths.hpp"
#include "engine/scene/probe.hpp"

using AtlasOfTables = SceneTest;

// Every picture that a table names for a thing has been drawn.
TEST_F(AtlasOfTables, FindsAPictureForEverything) {
  TableManager::Initialize(Archive::ReadTables(Paths::Content() / "balance"));
  AtlasImage& image = Root().AddChild("image").Add<AtlasImage>();
  const auto expectPicture = [&](const std::string& _what) {
    EXPECT_FALSE(image.IsLastMissing()) << _what << ": " << image.GetImageName();
  };
  for (const auto& row : TableManager::Wealth::GetCurrencyDataList())
    for (const bool isBig : {true, false}) {
      ExtensionAtlas::SetCurrencyIcon(image, row.Name, isBig);
      expectPicture(ToText(row.Name));
    }
  for (const auto& row : TableManager::Equipment::GetEquipmentBasicList()) {
    ExtensionAtlas::SetEquipmentIcon(image, row.ID);
    expectPicture("equipment " + std::to_string(row.ID));
  }
  for (const GeneralGradeType grade : {GeneralGradeType::N, GeneralGradeType::SSR, GeneralGradeType::UR}) {
    ExtensionAtlas::SetGradeBackground(image, grade);
    expectPicture("background of " + ToText(grade));
    ExtensionAtlas::SetSkillGradeFrame(image, grade);
    expectPicture("frame of " + ToText(grade));
  }
  const std::string shown = image.GetImageName();
  ExtensionAtlas::SetEquipmentIcon(image, -1);
  EXPECT_EQ(image.GetImageName(), shown);
}
