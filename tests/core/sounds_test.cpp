#include "balance/index/table_manager.hpp"
#include "balance/shipped_tables.hpp"
#include "core/extension_localize.hpp"
#include "core/helper_sound.hpp"
#include "core/sound_notes.hpp"

#include <gtest/gtest.h>

namespace {
TEST(SoundsTest, InterfaceSoundsHaveTheNamesOfTheirClips) {
  SoundNotes sounds;
  Helper_Sound::Play_BtnSFX();
  Play(ButtonSound::None);
  Play(ButtonSound::Mute);
  EXPECT_EQ(sounds.Take(), "SFX sfx_ui_btn 1, ");
}

TEST(SoundsTest, TheTableVariesItsSounds) {
  TableManager::Initialize(ShippedTables());
  SoundNotes sounds;
  std::set<std::string> heard;
  for (int i = 0; i < 200; i++) {
    Sounds::Get().PlayEffectTable(1);
    heard.insert(sounds.Take());
  }
  EXPECT_EQ(heard, (std::set<std::string>{"SFX sfx_bt_swing_1 alone 1, ", "SFX sfx_bt_swing_2 alone 1, "}));
  std::string lines;
  const LogTarget log = SetInfoLog([&](const std::string& _line) { lines += _line; });
  for (int32_t nothing : {0, -1, 123456}) Sounds::Get().PlayEffectTable(nothing);
  SetInfoLog(log);
  EXPECT_EQ(sounds.Take(), "");
  EXPECT_EQ(lines, "Not Found SoundEffectList Index : 123456");
}

TEST(ExtensionLocalizeTest, WritesStatsByTheirMeasure) {
  TableManager::Initialize(ShippedTables());
  EXPECT_EQ(ExtensionLocalize::ConvertMeasureValue(0.1234, StatusType::CriticalChance), "12.34%");
  EXPECT_EQ(ExtensionLocalize::ConvertMeasureValue(12.9, StatusType::Attack), "12");
  EXPECT_EQ(ExtensionLocalize::ConvertMeasureValue(-1.5, StatusType::Attack), "-1");
}
}
