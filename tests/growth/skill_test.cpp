#include "growth/growth_game.hpp"
#include "growth/preset_data_manager.hpp"
#include "growth/skill_data_manager.hpp"

namespace {

using namespace TableManager::Skill;

SkillDataManager& Manager() { return SkillDataManager::Instance(); }
int32_t AnySkill(StyleType _style, std::mt19937& _random) { return AnyOf(GetSkillBaseListWithStyleType_Active(_style), _random).ID; }
StyleType AnyStyle(std::mt19937& _random) { return _random() % 2 ? StyleType::OneHandMeele : StyleType::Magician; }
int32_t AnySkill(std::mt19937& _random) { return AnySkill(AnyStyle(_random), _random); }

const bool actions[] = {RandomActions::Add([](std::mt19937& _random) { Manager().Send_UpgradeSkillLevel(AnySkill(_random), {}); }),
                        RandomActions::Add([](std::mt19937& _random) { Manager().Send_UpgradeSkillAwaken(AnySkill(_random), {}); }),
                        RandomActions::Add([](std::mt19937& _random) {
                          Manager().Send_DecomposeSkill(AnySkill(_random), static_cast<int32_t>(_random() % 5), {});
                        }),
                        RandomActions::Add([](std::mt19937& _random) {
                          const int32_t preset = static_cast<int32_t>(_random() % 5);
                          const StyleType style = AnyStyle(_random);
                          if (const SkillUserData skill(AnySkill(style, _random)); skill.Use())
                            Manager().ChangeSkillSlotStyleID(ContentsType::Stage, preset, SkillSlot(1 + _random() % 4), style, skill.ID());
                          Manager().Send_SkillPresetApply(ContentsType::Stage, preset, {});
                        }),
                        RandomActions::Add([](std::mt19937& _random) {
                          const auto kind = _random() % 2 ? PresetItemType::Skill : PresetItemType::AwakePower;
                          PresetDataManager::Instance().Send_Select(kind, ContentsType::Stage, static_cast<int32_t>(_random() % 5), {});
                        })};

GrowthState TwoSkills() {
  GrowthState state;
  for (const int32_t id : {3, 4}) Growth::ItemOf(state.skills, id).lv = 1;
  return state;
}

}

TEST_F(GrowthGame, SetsOfSkillsCountOnceTheyAreApplied) {
  constexpr ContentsType stage = ContentsType::Stage;
  constexpr StyleType sword = StyleType::OneHandMeele;
  Begin(TwoSkills());
  Manager().ChangeSkillSlotStyleID(stage, 2, SkillSlot::SLOT1, sword, 3);
  Manager().ChangeSkillSlotStyleID(stage, 2, SkillSlot::SLOT2, sword, 4);
  Manager().ChangeSkillSlotStyleID(stage, 2, SkillSlot::SLOT3, sword, 3);  // leaves its old place
  EXPECT_EQ(Manager().Temp_GetSkillSlotStyleID(stage, 2, sword, SkillSlot::SLOT1), 0);
  EXPECT_FALSE(Manager().IsApplyCheckAll(stage));
  EXPECT_TRUE(Manager().IsEmptyPreset(stage, 2));
  Manager().Send_SkillPresetApply(stage, 2, {});
  EXPECT_TRUE(Manager().IsApplyCheckAll(stage));
  EXPECT_EQ(Manager().GetSkillSlot(stage, 2, sword, SkillSlot::SLOT3), 3);
  PresetDataManager::Instance().Send_Select(PresetItemType::Skill, stage, 2, {});
  EXPECT_EQ(Manager().GetSlotSkillID(stage, SkillSlot::SLOT2), 4);
  Manager().ClearPresetData(stage, 2);
  Manager().ReleasePresetDataAll(stage);
  EXPECT_EQ(Manager().Temp_GetSkillSlotStyleID(stage, 2, sword, SkillSlot::SLOT2), 4);
  ExpectSame();
}

TEST_F(GrowthGame, OnlyOwnSkillsGoIntoASet) {
  const auto answer = [](const char* _items) {
    GrowthState state = TwoSkills();
    Growth::Step step(state);
    ReqSkillPreset request;
    request.type = 1;
    request.items = _items;
    try {
      Growth::Take(Skill_Preset, request, step);
      return ToText(ErrorCode::SUCCESS);
    } catch (const Growth::Refusal& refusal) {
      return ToText(refusal.code);
    }
  };
  const std::pair<const char*, const char*> cases[] = {
      {"2,0,0,0,0;1,3,4,0,0", "SUCCESS"},         {"1,5;2", "NOT_ENOUGH_SKILL"}, {"1,3,3;2", "WRONG_REQUEST"}, {"1;2,3", "WRONG_REQUEST"},
      {"1,3,0,0,0,4;2", "WRONG_REQUEST"},         {"1,3;1,4", "WRONG_REQUEST"},  {"1,3", "WRONG_REQUEST"},     {"7,3;2", "WRONG_REQUEST"},
      {"1,1;2", "WRONG_REQUEST"} /* an attack */, {"1,-3;2", "WRONG_REQUEST"},   {"", "WRONG_REQUEST"},        {"a", "WRONG_REQUEST"}};
  for (const auto& [items, expected] : cases) EXPECT_EQ(answer(items), expected) << items;
}
