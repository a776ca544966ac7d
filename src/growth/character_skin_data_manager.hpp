#pragma once
#include "base/action.hpp"
#include "base/event.hpp"
#include "core/singleton_data.hpp"
#include "growth/rules/growth_state.hpp"

// The hero's looks: clothes, and skins of weapons. A weapon that the player owns serves as a look, too.
class CharacterSkinDataManager : public SingletonData<CharacterSkinDataManager> {
 public:
  static constexpr int32_t DEFAULT_CLOTH_ID = 10001;
  static inline Event<> OnChangeSkinDataEvent;

  int32_t GetEquipSkinID(SkinType _type) const;
  bool IsSameEquipSkinID(SkinType _type, int32_t _id) const { return GetEquipSkinID(_type) == _id; }
  bool IsUseSkin(SkinType _type, int32_t _id) const;
  void Send_SetSkinId(SkinType _type, int32_t _id, Action<> _callback);
};
