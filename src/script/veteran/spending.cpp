#include "script/veteran/spending.hpp"

#include "balance/index/gacha.hpp"
#include "balance/index/jewels.hpp"
#include "balance/index/overleap.hpp"
#include "balance/index/relics.hpp"
#include "balance/index/shops.hpp"
#include "balance/index/skins.hpp"
#include "growth/player_growth.hpp"
#include "growth/rules/collections.hpp"
#include "growth/rules/enchants.hpp"
#include "growth/rules/purse.hpp"
#include "meta/shop_manager.hpp"
#include "net/protocol/meta_requests.hpp"

namespace {

using namespace TableManager;

constexpr int32_t KeptSparks = 100;
constexpr int32_t FirstTrialForPack = 5, FirstTrialForPlan = 10, FirstTrialForTickets = 32;  // when each begins to pay
constexpr int32_t FirstDayForClothes = 2, FirstDayOfKeeping = 4;
constexpr int32_t KeptRunes = 400;
constexpr int32_t MostRounds = 30;

const GrowthState& State() { return PlayerGrowth::Instance().state; }
BigInteger Held(CurrencyType _currency) { return Growth::Held(State().currency, _currency); }
int32_t Trials() { return State().stage.clearstageid; }

// Growth by luck.
void AskForRelics(Errands& _errands) {
  int32_t levels = 0, draws = 0;
  for (const SRelic& relic : State().relics) levels += relic.lv;
  BigInteger purse = Held(CurrencyType::RelicGacha);
  for (BigInteger price; (price = Relic::GetRelicsCostCache(levels + draws, 0)) > 0 && price <= purse; draws++) purse -= price;
  if (draws > 0) _errands.Add(Relic_Gacha, levels, draws);
}

// Asking for a rank that came with an earlier try costs nothing.
void AskForRanks(Errands& _errands) {
  constexpr int32_t tries = 10;
  for (const SJewel& jewel : State().jewels)
    if (jewel.lv >= Jewel::GetJewelRankWithID(jewel.rank)->MaxLevel)
      for (int32_t i = 0; i < tries; i++) _errands.Add(Jewel_RankUp, jewel.tableid, jewel.rank + 1);
}

Routine RaiseStars(Errands& _errands) {
  for (int32_t round = 0; round < MostRounds; round++) {
    for (const TableData_Constellationbase& sign : Constellation::GetConstellationBaseList())
      _errands.Add(Constellation_LevelUp, sign.ID, 0, 0);
    Routine run = _errands.Run();
    co_await run;
    if (_errands.Done() == 0) co_return;
  }
}

bool IsGoodPower(const SRandOptionWithLock& _option, GeneralGradeType _least) {
  using enum StatusType;
  constexpr StatusType wanted[] = {AttackPercentPlus_5, MaxHealthPointPercentPlus_5, CriticalMultiplier, ActiveSkillDamage};
  const auto row = Overleap::GetAwakenPowerOptionWithID(_option.tableid);
  return row && row->Grade >= _least && std::ranges::find(wanted, row->StatusType) != std::end(wanted);
}

List<SRandOptionWithLock> Powers() {
  for (const SAwakePowerPresetData& set : State().preset.awakepower)
    if (set.slot == 0) return set.items;
  return {};
}

// Good ones of a grade are kept; when all are that good, he goes for the next grade.
Routine DrawPowers(Errands& _errands) {
  const auto open = static_cast<size_t>(Growth::OpenAwakenPowers(State()));
  for (int32_t round = 0; open > 0 && round < MostRounds && Held(CurrencyType::CommonReroll) >= KeptRunes; round++) {
    const List<SRandOptionWithLock> powers = Powers();
    using enum GeneralGradeType;
    GeneralGradeType least = SR;
    for (const GeneralGradeType next : {SSR, UR})
      if (powers.size() >= open && std::ranges::all_of(powers, [&](const auto& _power) { return IsGoodPower(_power, least); }))
        least = next;
    for (size_t place = 0; place < powers.size(); place++)
      if (const bool isGood = IsGoodPower(powers[place], least); isGood != powers[place].locked)
        _errands.Add(AwakePower_Lock, 0, static_cast<int32_t>(place), isGood);
    _errands.Add(AwakePower_RenewBasic, 0);
    Routine run = _errands.Run();
    co_await run;
  }
}

const Shop_Table* CheapestClothes() {
  const Shop_Table* cheapest = nullptr;
  for (const Shop_Table& row : Shop::GetShopValueList(ShopType::SkinShop)) {
    const int32_t id = row.Reward[0].id;
    const bool isOwned = std::ranges::find(State().holdingskin.skinids, id) != State().holdingskin.skinids.end();
    if (!isOwned && (!cheapest || row.PriceValue < cheapest->PriceValue)) cheapest = &row;
  }
  return cheapest;
}

// Returns what is left of the sparks: nothing for others as long as he saves for this one.
BigInteger Buy(Errands& _errands, const Shop_Table& _row, const BigInteger& _purse) {
  if (_purse < _row.PriceValue) return 0;
  _errands.Add(Shop_PurchaseCurrency, _row.ID, 1);
  return _purse - _row.PriceValue;
}

}

void Spending::UseTickets(Errands& _errands) const {
  for (const GachaType type : Gacha::GetGachaBasicKeyList()) {
    const CurrencyType ticket = Gacha::FindGachaBasicWithType(type)->UseTicket;
    int32_t tickets = Held(ticket).ToInt32();
    const auto& costs = Gacha::FindGachaCostWithTypeList(type);
    for (const size_t size : {size_t{2}, size_t{1}})  // the largest first
      for (const int32_t count = costs[size].GachaCount; tickets >= count; tickets -= count)
        _errands.Add(Gacha_Buy, type, ticket, count, std::string());
    for (int32_t i = 0; i < 3; i++) _errands.Add(Gacha_TakeReward, type);
  }
}

BigInteger Spending::BuyPacks(Errands& _errands, const BigInteger& _purse) const {
  const auto isBought = [](const Shop_Table& _row) { return !ShopManager::Instance().IsLimitPurchaseCount(_row.ID, _row.LimitCount); };
  const Shop_Table& pack = Shop::GetShopValueList(ShopType::NormalPackageShop)[0];
  if (Trials() >= FirstTrialForPack && !isBought(pack)) return Buy(_errands, pack, _purse);
  for (const Shop_Table& row : Shop::GetShopValueList(ShopType::SpecialShop))
    if (row.DailyRewardCount > 0 && Trials() >= FirstTrialForPlan && !isBought(row)) return Buy(_errands, row, _purse);
  return _purse;
}

BigInteger Spending::BuyDungeonTickets(Errands& _errands, BigInteger _purse) const {
  for (const Shop_Table& row : Shop::GetShopValueList(ShopType::NormalShop)) {
    const bool isWanted = row.Reward[0].type == WealthType::AdmissionTicket &&
                          AdmissionTicketType(row.Reward[0].id) != AdmissionTicketType::GrowDungeonAdmissionTicket;
    for (int32_t left = row.LimitCount - ShopManager::Instance().GetLimitPurchaseCount(row.ID); isWanted && left > 0; left--)
      _purse = Buy(_errands, row, _purse);
  }
  return _purse;
}

void Spending::Summon(Errands& _errands, BigInteger _purse) {
  using enum GachaType;
  constexpr GachaType turns[] = {Weapon, Armor, Weapon, Skill, Weapon, Armor};
  for (;; m_turn++) {
    const GachaType type = turns[m_turn % std::size(turns)];
    const TableData_Gachacost& cost = Gacha::FindGachaCostWithTypeList(type)[type == Skill ? 2 : 1];
    if (_purse < cost.GachaPriceValue + KeptSparks) return;
    _errands.Add(Gacha_Buy, type, cost.GachaPriceCurrency, cost.GachaCount, std::string());
    _purse -= cost.GachaPriceValue;
  }
}

void Spending::SpendSparks(Errands& _errands, int32_t _day) {
  if (sparks == SparkUse::Keeps && _day >= FirstDayOfKeeping) return;
  BigInteger purse = BuyPacks(_errands, Held(CurrencyType::Cash));
  if (sparks == SparkUse::Tickets && Trials() >= FirstTrialForTickets) purse = BuyDungeonTickets(_errands, purse);
  const Shop_Table* clothes = sparks == SparkUse::Clothes && _day >= FirstDayForClothes ? CheapestClothes() : nullptr;
  if (clothes) Buy(_errands, *clothes, purse);
  else Summon(_errands, purse);
}

Routine Spending::SpendAll(Errands& _errands, int32_t _day) {
  UseTickets(_errands);
  SpendSparks(_errands, _day);
  AskForRelics(_errands);
  AskForRanks(_errands);
  Routine run = _errands.Run();
  co_await run;
  Routine stars = RaiseStars(_errands);
  co_await stars;
  Routine powers = DrawPowers(_errands);
  co_await powers;
}
