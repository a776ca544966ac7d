#include "core/screens.hpp"
#include "growth/companion_data_manager.hpp"
#include "growth/growth_game.hpp"

namespace {

using namespace TableManager;

CompanionDataManager& Manager() { return CompanionDataManager::Instance(); }
int32_t AnyCompanion(std::mt19937& _random) { return AnyOf(Actor::GetCompanionCharacterList(), _random).ID; }

const bool actions[] = {RandomActions::Add([](std::mt19937& _random) { Manager().Send_CompanionActivate(AnyCompanion(_random), {}); }),
                        RandomActions::Add([](std::mt19937& _random) { Manager().Send_CompanionUpgrade(AnyCompanion(_random), {}); }),
                        RandomActions::Add([](std::mt19937& _random) { Manager().Send_CompanionAwaken(AnyCompanion(_random), {}); }),
                        RandomActions::Add([](std::mt19937& _random) {
                          if (_random() % 10 == 0) Manager().Send_CompanionReset(AnyCompanion(_random), {});
                        }),
                        RandomActions::Add([](std::mt19937& _random) {
                          Manager().Send_CompanionSendGift(AnyCompanion(_random), AnyOf(Companion::GetCompanionGiftList(), _random).ID, {});
                        }),
                        RandomActions::Add([](std::mt19937& _random) {
                          const StatusType stat = AnyOf(Companion::GetCompanionTranscendenceList(), _random).SetStatus;
                          Manager().Send_CompanionTranscendenceUp(AnyCompanion(_random), stat, 1 + static_cast<int32_t>(_random() % 10),
                                                                  {});
                        }),
                        RandomActions::Add([](std::mt19937& _random) {
                          const CompanionUserData companion(AnyCompanion(_random));
                          if (companion.Use())
                            Manager().SetPresetTempData(ContentsType::Stage, static_cast<int32_t>(_random() % 3), companion);
                          Manager().Send_CompanionPreset(ContentsType::Stage, {});
                        })};

GrowthState With(int32_t _level, int32_t _pieces) {
  GrowthState state;
  SCompanion& companion = Growth::ItemOf(state.companions, 1001);
  companion.lv = _level;
  companion.amount = _pieces;
  Growth::ItemOf(state.companiongifts, 1).amount = 2000;
  return state;
}

}

TEST_F(GrowthGame, CompanionsJoinForTheirPieces) {
  const int32_t pieces = Companion::GetSettingValueInt(CompanionSettingType::CompanionActivateCount);
  Begin(With(0, pieces));
  Manager().Send_CompanionActivate(1001, {});
  Manager().Send_CompanionActivate(1001, {});
  Manager().Send_CompanionActivate(1002, {});  // there are no pieces of this one
  EXPECT_EQ(CompanionUserData(1001).Level(), 1);
  EXPECT_EQ(CompanionUserData(1001).Amount(), 0);
  EXPECT_EQ(Manager().FriendShipLevel(), 1);
  ExpectSame();
}

TEST_F(GrowthGame, AResetGivesBackWhatLevelsHaveCost) {
  GrowthState account = With(1, 0);
  const CurrencyType currency = CompanionUserData(1001).CharacterTable()->CompanionLevelUpGoods;
  account.currency[currency] = 100'000;
  Begin(account);
  for (int i = 0; i < 12; i++) Manager().Send_CompanionUpgrade(1001, {});
  EXPECT_EQ(CompanionUserData(1001).Level(), 13);
  EXPECT_LT(State().currency[currency], 100'000);
  Manager().Send_CompanionReset(1001, {});
  EXPECT_EQ(CompanionUserData(1001).Level(), 1);
  EXPECT_EQ(State().currency[currency], 100'000);
  ExpectSame();
  EXPECT_EQ(TakePaths().size(), 2u);
}

// Only the last gift asks before points are wasted.
TEST_F(GrowthGame, GiftsWinAffection) {
  class Answering : public Screens {
   public:
    void Ask(MessageBox _box) override {
      asked++;
      if (!_box.cancel.empty()) _box.onConfirm();
    }
    int asked = 0;
  } answering;
  Screens* before = Screens::Use(&answering);
  Begin(With(5, 0));
  const CompanionUserData companion(1001);
  int gifts = 0;
  for (; !companion.IsMaxGiftLevel() && gifts < 2000; gifts++) Manager().Send_CompanionSendGift(1001, 1, {});
  EXPECT_TRUE(companion.IsMaxGiftLevel());
  EXPECT_EQ(answering.asked, companion.GiftExperience() > 0);
  EXPECT_EQ(Manager().GetGiftAmount(1), 2000 - gifts);
  Manager().Send_CompanionSendGift(1001, 1, {});
  EXPECT_EQ(Manager().GetGiftAmount(1), 2000 - gifts);
  ExpectSame();
  EXPECT_LE(TakePaths().size(), 2u);  // one request for all, unless its answer got lost
  Screens::Use(before);
}

TEST_F(GrowthGame, NobodyStandsInTwoPlaces) {
  GrowthState account = With(5, 0);
  Growth::ItemOf(account.companions, 1002).lv = 1;
  Begin(account);
  constexpr ContentsType stage = ContentsType::Stage;
  Manager().SetPresetTempData(stage, 0, CompanionUserData(1001));
  Manager().SetPresetTempData(stage, 1, CompanionUserData(1002));
  Manager().SetPresetTempData(stage, 2, CompanionUserData(1001));
  EXPECT_FALSE(Manager().GetTempPresetCompanionData(stage, 0));
  EXPECT_TRUE(Manager().IsChangePresetCheck(stage));
  EXPECT_FALSE(Manager().GetPresetCompanionData(stage, 2));
  Manager().Send_CompanionPreset(stage, {});
  EXPECT_EQ(Manager().GetPresetCompanionData(stage, 2), CompanionUserData(1001));
  Manager().SwapPresetData(stage, 0, 2);
  EXPECT_TRUE(Manager().IsChangePresetCheck(stage));
  Manager().ResetPreset(stage);
  EXPECT_FALSE(Manager().IsChangePresetCheck(stage));
  EXPECT_EQ(Manager().GetCompanionEquipCount(), 2);
  ExpectSame();
}
