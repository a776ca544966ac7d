#include "growth/equipment_data_manager.hpp"
#include "growth/growth_game.hpp"

namespace {

EquipmentDataManager& Manager() { return EquipmentDataManager::Instance(); }
int32_t AnyItem(std::mt19937& _random) { return AnyOf(TableManager::Equipment::GetEquipmentBasicList(), _random).ID; }

const bool actions[] = {RandomActions::Add([](std::mt19937& _random) { Manager().Send_WearEquipment(AnyItem(_random), {}); }),
                        RandomActions::Add([](std::mt19937&) { Manager().Send_AutoWearEquipment({}); }),
                        RandomActions::Add([](std::mt19937& _random) { Manager().Send_UpgradeEquipment(AnyItem(_random), {}); }),
                        RandomActions::Add([](std::mt19937& _random) { Manager().Send_AwakeEquipment(AnyItem(_random), {}); }),
                        RandomActions::Add([](std::mt19937& _random) {
                          const EquipmentData item(AnyItem(_random));
                          Manager().Send_SpecialHoldUp(item.ID(), item.BonusEffect() + 1, {});
                        }),
                        RandomActions::Add([](std::mt19937& _random) { Manager().Send_MaxLevelHoldUp(AnyItem(_random), {}); }),
                        RandomActions::Add([](std::mt19937& _random) {
                          Manager().Send_ComposeEquipment(AnyItem(_random), static_cast<int32_t>(_random() % 3), {});
                        }),
                        RandomActions::Add([](std::mt19937& _random) { Manager().Send_ComposeAllEquipment(AnyItem(_random), {}); }),
                        RandomActions::Add([](std::mt19937& _random) {
                          if (_random() % 50 == 0) Manager().Send_ComposeAllEquipment({});
                        })};

GrowthState Swords(int32_t _pieces) {
  GrowthState state;
  SEquip& sword = Growth::ItemOf(state.equips, 1);
  sword.lv = 1;
  sword.amount = _pieces;
  return state;
}

}

TEST_F(GrowthGame, PiecesBecomeTheNextGrade) {
  const TableData_Equipmentbasic& row = *TableManager::Equipment::GetEquipmentBasic(1);
  Begin(Swords(row.ComposeValue * 3 - 1));
  Manager().Send_ComposeEquipment(1, 3, {});
  EXPECT_EQ(EquipmentData(row.NextGrade).Level(), 0);
  Manager().Send_ComposeEquipment(1, 2, {});
  EXPECT_EQ(EquipmentData(row.NextGrade).Amount(), 2);
  EXPECT_EQ(EquipmentData(row.NextGrade).Level(), 1);
  EXPECT_TRUE(EquipmentData(row.NextGrade).Mark().IsShown());
  EXPECT_EQ(EquipmentData(1).Amount(), row.ComposeValue - 1);
  ExpectSame();
}

TEST_F(GrowthGame, TheBestOfEachKindIsWorn) {
  GrowthState account = Swords(5);
  Growth::ItemOf(account.equips, 2).lv = 1;
  Growth::ItemOf(account.equips, 3).lv = 0;  // known, but never owned
  Begin(account);
  Manager().Send_AutoWearEquipment({});
  EXPECT_EQ(Manager().GetWearEquipmentData(EquipmentType::Weapon)->ID(), 2);
  ExpectSame();
  EXPECT_EQ(TakePaths().size(), 1u);
  Manager().Send_AutoWearEquipment({});
  ExpectSame();
  EXPECT_EQ(TakePaths().size(), 0u);
}

TEST_F(GrowthGame, ARarerSwordIsWornOnceItMakesStronger) {
  GrowthState account = Swords(5);
  Growth::ItemOf(account.equips, 1).lv = 100;
  for (const auto& [trained, worn] : {std::pair(1, 1), std::pair(100, 2)}) {
    Growth::ItemOf(account.equips, 2).lv = trained;
    Begin(account);
    Manager().Send_AutoWearEquipment({});
    EXPECT_EQ(Manager().GetWearEquipmentData(EquipmentType::Weapon)->ID(), worn) << "sword 2 at level " << trained;
    ExpectSame();
  }
}

// What a changed game may ask for.
TEST_F(GrowthGame, TheServerGivesNothingAway) {
  const GrowthState account = Swords(5);
  const auto ask = [&](const auto& _operation, const auto& _fill) {
    typename std::remove_cvref_t<decltype(_operation)>::Request request;
    _fill(request);
    GrowthState state = account;
    Growth::Step step(state);
    try {
      Growth::Take(_operation, request, step);
      return ToText(ErrorCode::SUCCESS);
    } catch (const Growth::Refusal& refusal) {
      return ToText(refusal.code);
    }
  };
  const auto compose = [&](const char* _ids, const char* _counts) {
    return ask(Equip_Compose, [&](auto& _request) { _request.equipids = _ids, _request.counts = _counts; });
  };
  EXPECT_EQ(compose("1", "-1"), "WRONG_REQUEST");
  EXPECT_EQ(compose("1", "1;1"), "WRONG_REQUEST");
  EXPECT_EQ(compose("1;x", "1;1"), "WRONG_REQUEST");
  EXPECT_EQ(compose("1", "1000000000"), "NOT_ENOUGH_EQUIP");
  EXPECT_EQ(compose("2", "1"), "NOT_ENOUGH_EQUIP");
  const auto level = [&](int32_t _id, int32_t _level) {
    return ask(Equip_LevelUp, [&](auto& _request) { _request.equipid = _id, _request.lv = _level; });
  };
  EXPECT_EQ(level(1, 1), "SUCCESS");  // a late copy
  EXPECT_EQ(level(1, -5), "SUCCESS");
  EXPECT_EQ(level(1, 2), "NOT_ENOUGH_EQUIPMENTLEVEL");
  EXPECT_EQ(level(1, 2147483647), "OUT_OF_MAXLEVEL");
  EXPECT_EQ(level(2, 2), "NOT_ENOUGH_EQUIP");
  EXPECT_EQ(level(-7, 2), "WRONG_REQUEST");
  EXPECT_EQ(ask(Equip_SpecialHoldUp, [](auto& _request) { _request.equipid = 1, _request.shold = 99; }), "OUT_OF_MAXSPECIALHOLD");
  EXPECT_EQ(ask(Character_Equip, [](auto& _request) { _request.charid = 1, _request.equipid = 2; }), "NOT_ENOUGH_EQUIP");
}
