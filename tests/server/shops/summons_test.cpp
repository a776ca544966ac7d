#include "balance/index/gacha.hpp"
#include "net/protocol/meta_requests.hpp"
#include "server/test_server.hpp"

namespace {

class SummonsTest : public testing::Test {
 protected:
  SummonsTest() {
    client.SignIn("somebody");
    client.Load();
    Change([](Server::PlayerState& _state) {
      _state.stage.clearstageid = 20;  // everything is open
      _state.currency[CurrencyType::FreeCash] = 100000000;
      _state.currency[CurrencyType::WeaponSummonTicket] = 10;
    });
  }
  void Change(const std::function<void(Server::PlayerState&)>& _change) { server.Change(client.Load().player.playerid, _change); }
  ResGachaBuy Buy(GachaType _type, CurrencyType _currency, int32_t _count) {
    ReqGachaBuy request;
    request.type = _type;
    request.currency = _currency;
    request.count = _count;
    return client.Ask(Gacha_Buy, request);
  }

  TestServer server;
  TestClient client{server};
};

TEST_F(SummonsTest, GradesComeAsOftenAsTheBookSays) {
  std::map<GeneralGradeType, int32_t> seen;
  constexpr int32_t draws = 10020;
  for (int32_t i = 0; i < draws / 30; i++) {
    Change([](Server::PlayerState& _state) { _state.gachas.Edit()[0].lv = _state.gachas.Edit()[0].exp = 0; });
    const ResGachaBuy bought = Buy(GachaType::Weapon, CurrencyType::Cash, 30);
    for (const WealthValue& thing : bought.gain->commons) seen[TableManager::Gacha::FindWeaponGachaListWithID(thing.id)->MainGrade]++;
  }
  for (const GeneralGradeType grade : TableManager::Gacha::GetGachaRateKeyList(GachaType::Weapon)) {
    const double expected = static_cast<double>(TableManager::Gacha::FindGachaRateWithTypeRate(GachaType::Weapon, grade, 0)) / 100 * draws;
    EXPECT_NEAR(seen[grade], expected, 5 * std::sqrt(expected + 1)) << ToText(grade);
  }
}

TEST_F(SummonsTest, EachIsPaidOnceAndOnlyByThoseWhoCan) {
  const ResGachaBuy bought = Buy(GachaType::Weapon, CurrencyType::WeaponSummonTicket, 10);
  EXPECT_EQ(bought.gain->commons.size(), 10u);
  EXPECT_EQ(bought.currency.at(CurrencyType::WeaponSummonTicket), 0);
  EXPECT_EQ(client.Repeat(Gacha_Buy).gain->commons.size(), 10u);
  EXPECT_EQ(client.Load().gachas[0].exp, 10);
  EXPECT_NE(Buy(GachaType::Weapon, CurrencyType::WeaponSummonTicket, 10).result, 0);
  EXPECT_NE(Buy(GachaType::Weapon, CurrencyType::Gold, 10).result, 0);
  EXPECT_EQ(Buy(GachaType::Weapon, CurrencyType::AD, 10).result, 0);
  EXPECT_EQ(ErrorCode(Buy(GachaType::Weapon, CurrencyType::AD, 10).result), ErrorCode::NOT_ENOUGH_AD);
}

TEST_F(SummonsTest, TheSureSkillComesInTime) {
  const int32_t needed = TableManager::Gacha::FindGachaSettingValueInt(GachaSettingType::SkillGachaFixPoint);
  Change([needed](Server::PlayerState& _state) { _state.gachas.Edit()[2].fixpoint = needed - 1; });
  const ResGachaBuy bought = Buy(GachaType::Skill, CurrencyType::Cash, 10);
  EXPECT_EQ(TableManager::Gacha::FindSkillGachaListWithID(bought.gain->commons[0].id)->Grade, TableManager::Gacha::GetSkillGachaFixGrade());
  EXPECT_EQ(bought.gacha.fixpoint, 9);
}

}
