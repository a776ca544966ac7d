#include "growth/companion_data_manager.hpp"

#include "core/screens.hpp"
#include "growth/player_growth.hpp"
#include "growth/rules/conditions.hpp"
#include "net/protocol/encode.hpp"

using namespace TableManager::Companion;

static const GrowthState& State() { return PlayerGrowth::Instance().state; }

int32_t CompanionDataManager::FriendShipLevel() const { return Growth::FriendshipLevel(State()); }
int32_t CompanionDataManager::FriendShipMaxLevel() const {
  const auto next = GetFriendShipLevelTable(FriendShipLevel());
  return next ? next->TotalLevel : 0;
}
int32_t CompanionDataManager::GetGiftAmount(int32_t _giftID) const {
  const SCompanionGift* gift = Growth::Find(State().companiongifts, _giftID);
  return gift ? gift->amount : 0;
}
int32_t CompanionDataManager::GetCompanionActiveCount() const {
  return static_cast<int32_t>(Growth::AmountOf(State(), {.type = ConditionType::CompanionActiveAnyone}).value());
}
int32_t CompanionDataManager::GetCompanionEquipCount() const {
  const auto places = PlacesOf(ContentsType::Stage);
  return static_cast<int32_t>(places.size() - static_cast<size_t>(std::ranges::count(places, 0)));
}
bool CompanionDataManager::IsCompanionReddotCondition() const {
  return std::ranges::any_of(State().companions, [](const SCompanion& _companion) {
    const CompanionUserData companion(_companion.tableid);
    return companion.IsPossibleActivate() || companion.IsPossibleAwaken();
  });
}

void CompanionDataManager::Finish(ErrorCode _code, const Action<>& _callback) {
  if (_code != ErrorCode::SUCCESS) return GrowthToast::NotEnoughCurrency();
  _callback();
  OnChangeCompanionDataEvent.Raise();
  OnChangeCompanionDataEvent_ForBattle.Raise();
}

void CompanionDataManager::Send_CompanionActivate(int32_t _id, Action<> _callback) {
  if (CompanionUserData(_id).Use()) return;
  ReqCompanionActivate request;
  request.companionid = _id;
  Finish(PlayerGrowth::Instance().Upgrade(Companion_Activate, request), _callback);
  PlayerGrowth::Instance().Flush();
}
void CompanionDataManager::Send_CompanionUpgrade(int32_t _id, Action<> _callback) {
  ReqCompanionLevelUp request;
  request.companionid = _id;
  request.lv = CompanionUserData(_id).Level() + 1;
  Finish(PlayerGrowth::Instance().Upgrade(Companion_LevelUp, request), _callback);
}
void CompanionDataManager::Send_CompanionReset(int32_t _id, Action<> _callback) {
  if (CompanionUserData(_id).Level() < 2) return;
  ReqCompanionLevelReset request;
  request.companionid = _id;
  Finish(PlayerGrowth::Instance().Upgrade(Companion_LevelReset, request), _callback);
  PlayerGrowth::Instance().Flush();
}
void CompanionDataManager::Send_CompanionAwaken(int32_t _id, Action<> _callback) {
  ReqCompanionAwakeUp request;
  request.companionid = _id;
  request.awaken = CompanionUserData(_id).Awaken() + 1;
  Finish(PlayerGrowth::Instance().Upgrade(Companion_AwakeUp, request), _callback);
}
void CompanionDataManager::Send_CompanionTranscendenceUp(int32_t _id, StatusType _status, int32_t _offset, Action<> _callback) {
  const int32_t level = CompanionUserData(_id).GetTranscendenceLevel(_status);
  ReqCompanionTranscendenceUp request;
  request.companionid = _id;
  request.statustype = _status;
  request.lv = std::min(level + _offset, GetCompanionTranscendenceWithStatusType(_status)->MaxStatusLevel);
  if (request.lv <= level) return GrowthToast::NotEnoughCurrency();
  Finish(PlayerGrowth::Instance().Upgrade(Companion_TranscendenceUp, request), _callback);
}

void CompanionDataManager::Send_CompanionSendGift(int32_t _companionID, int32_t _giftID, Action<> _callback) {
  const CompanionUserData companion(_companionID);
  if (companion.IsMaxGiftLevel() || GetGiftAmount(_giftID) <= 0) return;
  const auto give = [=, this] {
    ReqCompanionGift request;
    request.companionid = _companionID;
    request.giftid = _giftID;
    request.amount = 1;
    Finish(PlayerGrowth::Instance().Upgrade(Companion_Gift, request), _callback);
  };
  const int32_t wasted = companion.GetRemainGiftExperience(_giftID);
  if (wasted <= 0) return give();
  Screens::Get().Ask({.title = "ui_companion_w_lovegift",
                      .text = "ui_companion_s_remain_giftexperience",
                      .textArguments = {std::to_string(wasted)},
                      .confirm = "ui_common_w_yes",
                      .cancel = "ui_common_w_no",
                      .onConfirm = {this, give}});
}

CompanionDataManager::Places CompanionDataManager::PlacesOf(ContentsType _contents) const {
  return Growth::CompanionPlaces(State(), _contents);
}
CompanionDataManager::Places CompanionDataManager::EditedPlaces(ContentsType _contents) const {
  const auto edited = m_edited.find(_contents);
  return edited == m_edited.end() ? PlacesOf(_contents) : edited->second;
}

static std::optional<CompanionUserData> At(const std::array<int32_t, 3>& _places, int32_t _slot) {
  const int32_t id = _places.at(static_cast<size_t>(_slot));
  return id > 0 ? std::optional(CompanionUserData(id)) : std::nullopt;
}
std::optional<CompanionUserData> CompanionDataManager::GetPresetCompanionData(ContentsType _contents, int32_t _slot) const {
  return At(PlacesOf(_contents), _slot);
}
std::optional<CompanionUserData> CompanionDataManager::GetTempPresetCompanionData(ContentsType _contents, int32_t _slot) const {
  return At(EditedPlaces(_contents), _slot);
}
bool CompanionDataManager::IsEquipCompanion(ContentsType _contents, int32_t _companionID) const {
  const Places places = EditedPlaces(_contents);
  return std::ranges::find(places, _companionID) != places.end();
}
bool CompanionDataManager::IsChangePresetCheck(ContentsType _contents) const { return EditedPlaces(_contents) != PlacesOf(_contents); }

void CompanionDataManager::SetPresetTempData(ContentsType _contents, int32_t _slot, const CompanionUserData& _data) {
  Places places = EditedPlaces(_contents);
  std::ranges::replace(places, _data.ID(), 0);  // nobody stands in two places
  places.at(static_cast<size_t>(_slot)) = _data.ID();
  m_edited[_contents] = places;
}
void CompanionDataManager::SetPresetEmptyData(ContentsType _contents, int32_t _slot) {
  Places places = EditedPlaces(_contents);
  places.at(static_cast<size_t>(_slot)) = 0;
  m_edited[_contents] = places;
}
void CompanionDataManager::SwapPresetData(ContentsType _contents, int32_t _slot1, int32_t _slot2) {
  Places places = EditedPlaces(_contents);
  std::swap(places.at(static_cast<size_t>(_slot1)), places.at(static_cast<size_t>(_slot2)));
  m_edited[_contents] = places;
}
void CompanionDataManager::ResetPreset(ContentsType _contents) { m_edited.erase(_contents); }

void CompanionDataManager::Send_CompanionPreset(ContentsType _contents, Action<> _callback) {
  const Places places = EditedPlaces(_contents);
  ReqCompanionPreset request;
  request.type = static_cast<int32_t>(_contents);
  request.items = SHelper_Encode::IntList(List<int32_t>(std::vector<int32_t>(places.begin(), places.end())));
  if (PlayerGrowth::Instance().Upgrade(Companion_Preset, request) != ErrorCode::SUCCESS) return;
  PlayerGrowth::Instance().Flush();
  m_edited.erase(_contents);
  _callback();
  OnChangeCompanionDataEvent.Raise();
  OnChangeCompanionSlotEvent.Raise();
  OnChangeCompanionDataEvent_ForBattle.Raise();
}
