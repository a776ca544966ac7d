#include "battle/battle_manager.hpp"
#include "growth/character_skin_data_manager.hpp"
#include "growth/companion_data_manager.hpp"
#include "growth/growth_game.hpp"
#include "growth/growth_in_battle.hpp"
#include "growth/skill_data_manager.hpp"
#include "growth/status_data_manager.hpp"

TEST_F(GrowthGame, AnUpgradeIsFeltInTheRunningFight) {
  GrowthState account;
  account.playercharacter.lv = 1;
  account.playercharacter.equipids[EquipmentType::Weapon] = 1;
  account.currency[CurrencyType::Gold] = 1'000'000;
  for (const int32_t id : {1001, 1002}) Growth::ItemOf(account.companions, id).lv = 1;
  Begin(account);
  BattleManager& battle = BattleManager::Instance();
  GrowthInBattle::Instance().Load();
  battle.SetBattle(ContentsType::Stage);
  battle.spawn.SpawnInit(ContentsType::Stage, 1);
  for (int frame = 0; frame < 60; frame++) battle.UpdateBattle();
  const auto hero = battle.field.PlayerUnit();
  ASSERT_TRUE(hero);

  battle.ChangeStyleImmediately(StyleType::Magician, false);
  EXPECT_EQ(SkillDataManager::Instance().GetCurrentSelectStyleType(ContentsType::Stage), StyleType::Magician);

  const BigInteger before = hero->TotalStat().Attack;
  StatusDataManager::Instance().Send_StatusLevelUpgrade(StatusType::Attack, 50, {});
  EXPECT_GT(hero->TotalStat().Attack, before);

  CompanionDataManager& companions = CompanionDataManager::Instance();
  const auto stand = [&](int32_t _place, int32_t _id) {
    companions.SetPresetTempData(ContentsType::Stage, _place, CompanionUserData(_id));
    companions.Send_CompanionPreset(ContentsType::Stage, {});
  };
  stand(0, 1001);
  const Ref<UnitBase_Companion> first = battle.field.CompanionUnits[0];
  ASSERT_TRUE(first);
  stand(2, 1001);
  stand(0, 1002);
  EXPECT_EQ(battle.field.CompanionUnits[2].Get(), first.Get());
  EXPECT_EQ(battle.field.CompanionUnits[0]->ID, 1002);
  companions.SetPresetEmptyData(ContentsType::Stage, 2);
  companions.Send_CompanionPreset(ContentsType::Stage, {});
  for (int frame = 0; frame < 10; frame++) battle.UpdateBattle();
  EXPECT_FALSE(first);
  ExpectSame();
}
