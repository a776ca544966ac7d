#pragma once
#include "base/action.hpp"
#include "base/event.hpp"
#include "core/singleton_data.hpp"
#include "net/protocol/meta_requests.hpp"

// Summons of weapons, armour and skills: how far each kind is, and what repeats by itself.
class GachaDataManager : public SingletonData<GachaDataManager> {
 public:
  static inline Event<> OnChangeEvent;  // a reward was taken, or the server told news: open screens show other prices and gauges

  void Account_Initialize(const List<SGacha>& _gachas);
  const SGacha* FindGachaLevelWithType(GachaType _type) const;  // null for a kind that the server did not name
  void SetGachaLevel(const SGacha& _gacha);
  bool IsGachaLevelReward(GachaType _type) const;
  bool IsTypeAdCheck(GachaType _type) const;  // a summon for watching is left
  bool IsAllAdCheck() const;

  // No reply: it failed, and the player has been told.
  void Send_Gacha_Buy(GachaType _type, CurrencyType _currency, int32_t _count, const List<EquipmentType>& _picked,
                      Action<const ResGachaBuy*> _onCallback);
  void Send_Gacha_TakeReward(GachaType _type, Action<const ResGachaTakeReward*> _onCallback);

  bool IsAuto = false;    // the summon chosen last goes on by itself
  int32_t CurId = 0;      // … this one
  bool IsTicket = false;  // … which was paid with tickets

 private:
  std::map<GachaType, SGacha> m_gachaLevelDic;
};
