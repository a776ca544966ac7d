#pragma once
#include "base/action.hpp"
#include "base/event.hpp"
#include "core/singleton_data.hpp"
#include "growth/companion_user_data.hpp"

// The player's companions, the gifts for them, and who goes along where. Screens change a working copy of that; applying it
// makes it count.
class CompanionDataManager : public SingletonData<CompanionDataManager> {
 public:
  static constexpr int32_t COMPANION_MAX_COUNT = 3;
  static inline Event<> OnChangeCompanionDataEvent;
  static inline Event<> OnChangeCompanionSlotEvent;
  static inline Event<> OnChangeCompanionDataEvent_ForBattle;

  CompanionUserData GetUserData(int32_t _id) const { return CompanionUserData(_id); }
  int32_t FriendShipLevel() const;
  int32_t FriendShipMaxLevel() const;  // where its next step lies, 0 after the last
  int32_t GetGiftAmount(int32_t _giftID) const;
  int32_t GetCompanionActiveCount() const;
  int32_t GetCompanionEquipCount() const;
  bool IsCompanionReddotCondition() const;  // somebody can join or be awakened

  void Send_CompanionActivate(int32_t _id, Action<> _callback);
  void Send_CompanionUpgrade(int32_t _id, Action<> _callback);
  void Send_CompanionReset(int32_t _id, Action<> _callback);
  void Send_CompanionAwaken(int32_t _id, Action<> _callback);
  void Send_CompanionSendGift(int32_t _companionID, int32_t _giftID, Action<> _callback);  // asks first when points would be wasted
  void Send_CompanionTranscendenceUp(int32_t _id, StatusType _status, int32_t _offset, Action<> _callback);

  std::optional<CompanionUserData> GetPresetCompanionData(ContentsType _contents, int32_t _slot) const;
  std::optional<CompanionUserData> GetTempPresetCompanionData(ContentsType _contents, int32_t _slot) const;
  bool IsEquipCompanion(ContentsType _contents, int32_t _companionID) const;
  bool IsChangePresetCheck(ContentsType _contents) const;
  void SetPresetTempData(ContentsType _contents, int32_t _slot, const CompanionUserData& _data);
  void SetPresetEmptyData(ContentsType _contents, int32_t _slot);
  void SwapPresetData(ContentsType _contents, int32_t _slot1, int32_t _slot2);
  void ResetPreset(ContentsType _contents);
  void Send_CompanionPreset(ContentsType _contents, Action<> _callback);

 private:
  using Places = std::array<int32_t, COMPANION_MAX_COUNT>;
  Places PlacesOf(ContentsType _contents) const;
  Places EditedPlaces(ContentsType _contents) const;
  void Finish(ErrorCode _code, const Action<>& _callback);

  std::map<ContentsType, Places> m_edited;
};
