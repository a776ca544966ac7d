#include "meta/gacha_data_manager.hpp"

#include "balance/index/gacha.hpp"
#include "core/progress.hpp"
#include "growth/player_growth.hpp"
#include "net/network_manager.hpp"
#include "net/protocol/encode.hpp"
#include "net/services/analytics_log_manager.hpp"
#include "net/services/attribution_manager.hpp"
#include "progress/red_dot_manager.hpp"

void GachaDataManager::Account_Initialize(const List<SGacha>& _gachas) {
  m_gachaLevelDic.clear();
  for (const SGacha& gacha : _gachas) m_gachaLevelDic[gacha.type] = gacha;
  OnChangeEvent.Raise();
}

const SGacha* GachaDataManager::FindGachaLevelWithType(GachaType _type) const {
  const auto found = m_gachaLevelDic.find(_type);
  return found == m_gachaLevelDic.end() ? nullptr : &found->second;
}
void GachaDataManager::SetGachaLevel(const SGacha& _gacha) {
  if (const auto found = m_gachaLevelDic.find(_gacha.type); found != m_gachaLevelDic.end()) found->second = _gacha;
}

bool GachaDataManager::IsGachaLevelReward(GachaType _type) const {
  const SGacha* gacha = FindGachaLevelWithType(_type);
  return gacha && gacha->step < gacha->lv;
}

bool GachaDataManager::IsTypeAdCheck(GachaType _type) const {
  const SGacha* gacha = FindGachaLevelWithType(_type);
  if (!gacha) return false;
  for (const TableData_Gachacost& cost : TableManager::Gacha::FindGachaCostWithTypeList(_type))
    if (cost.GachaPriceCurrency == CurrencyType::AD && gacha->adcount < cost.LimitCount) return true;
  return false;
}
bool GachaDataManager::IsAllAdCheck() const {
  return IsTypeAdCheck(GachaType::Weapon) || IsTypeAdCheck(GachaType::Armor) || IsTypeAdCheck(GachaType::Skill);
}

void GachaDataManager::Send_Gacha_Buy(GachaType _type, CurrencyType _currency, int32_t _count, const List<EquipmentType>& _picked,
                                      Action<const ResGachaBuy*> _onCallback) {
  PlayerGrowth::Instance().Flush();
  ReqGachaBuy request;
  request.type = _type;
  request.currency = _currency;
  request.count = _count;
  if (_type == GachaType::Armor) request.pickup = SHelper_Encode::PickupArmorGacha(_picked);
  const auto bought = [=](const ResGachaBuy& _reply) {
    Progress::Get().Count(ConditionType::Gacha, _count, {ToText(_type)});
    Progress::Get().Count(ConditionType::GachaAnyone, _count);
    _onCallback(&_reply);
    PlayerGrowth::OnChangeEvent.Raise();
    RedDotManager::Instance().Refresh(RedDotType::GACHA);
    AnalyticsLogManager::Instance().Use_G(_type, _count, _currency == CurrencyType::AD);
    AttributionManager::Instance().BuyGacha();
  };
  NetworkManager::Instance().Send(Gacha_Buy, NetworkWait::Shown, request, {this, bought},
                                  [_onCallback](ErrorCode) { _onCallback(nullptr); });
}

void GachaDataManager::Send_Gacha_TakeReward(GachaType _type, Action<const ResGachaTakeReward*> _onCallback) {
  ReqGachaTakeReward request;
  request.type = _type;
  const auto taken = [_onCallback](const ResGachaTakeReward& _reply) {
    _onCallback(&_reply);
    OnChangeEvent.Raise();  // it may have been tickets
    PlayerGrowth::OnChangeEvent.Raise();
    RedDotManager::Instance().Refresh(RedDotType::GACHA);
  };
  NetworkManager::Instance().Send(Gacha_TakeReward, NetworkWait::Shown, request, {this, taken},
                                  [_onCallback](ErrorCode) { _onCallback(nullptr); });
}
