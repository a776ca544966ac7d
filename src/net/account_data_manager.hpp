#pragma once
#include "base/action.hpp"
#include "base/event.hpp"
#include "core/singleton_data.hpp"
#include "net/protocol/account_requests.hpp"

// Who plays: identity, token and the player's own record, and the requests about them. Identity and token sign the player in;
// they stay in memory and reach no log and no screen.
class AccountDataManager : public SingletonData<AccountDataManager> {
 public:
  static inline Event<> OnChangePlayerDataEvent;  // name, picture or rank

  using ShowReply = decltype(Account_Show)::Reply;
  using LoginReply = decltype(Account_Login)::Reply;

  // The way in, in this order. Empty where the server gave no answer; the player has been told then.
  void Send_Protocol_Show(IdProviderType _provider, const std::string& _token, Action<const std::optional<ShowReply>&> _onCallback);
  void Send_Protocol_Login(IdProviderType _provider, const std::string& _token, int32_t _area,
                           Action<const std::optional<LoginReply>&> _onCallback);
  void Send_AccountFirst(Action<bool> _onCallback = {});  // everything the server knows of the player; may be asked again
  void Send_AccountQuit(Action<bool> _onCallback);        // deletes the account after some days

  void Send_ChangeNickname(const std::string& _nickname, Action<> _callback);
  void Send_SetLanguage(LanguageCode _code, Action<bool> _callback);  // also fetches its texts
  void ShowProfile(int64_t _playerid, ContentsType _contents);  // opens MainProfilePopup with skills and companions for these contents
  void Send_PlayerProfileid(int32_t _profileid, Action<> _callback);
  void Send_PlayerSetIllust(int32_t _illustid, Action<> _callback);
  void Send_PlayerTakeOffline(Action<> _exitCallback);  // opens OfflineRewardPopup, which shows OfflineReward
  void Send_PlayerTakeOfflineAd(Action<const SProperty&> _callback);
  void Send_PlayerUpdateAttend();  // a new day has begun

  const std::string& UserToken() const { return m_userToken; }
  const std::string& GuestID() const { return m_guestID; }
  void SetGuestID(const std::string& _id) { m_guestID = _id; }
  int32_t Area() const { return m_currentArea; }
  bool IsAdministrator() const { return m_isAdministrator; }  // shows the console; the server checks the right itself
  bool IsFirstFinish() const { return m_isFirstFinish; }      // the first load is in
  bool FreeNickname() const { return !m_freeNickname; }       // the next change costs nothing

  const SPlayer& PlayerInformation() const { return m_playerInformation; }
  SPlayer& PlayerInformation() { return m_playerInformation; }
  const std::string& Nickname() const { return m_playerInformation.nickname; }
  int64_t UniqueID() const { return m_playerInformation.playerid; }
  int32_t Rank() const { return m_playerInformation.myrank.rankposition; }
  void SetRank(int32_t _rank);
  int32_t OfflineTime() const { return m_currentOfflineTime; }  // minutes away that wait for their reward
  struct Absence {
    SProperty gain, adrewards;
    int32_t minutes = 0;
    Action<> exitCallback;
  };
  const Absence& OfflineReward() const { return m_offlineReward; }
  const SProfile& Profile() const { return m_profile; }  // the one asked for last

 private:
  friend void ImportFirstLoad(const ResAccountFirst& _reply);
  void SetIdentity(IdProviderType _provider, const std::string& _token);
  void ReleaseInstance() override { OnChangePlayerDataEvent.Clear(); }

  std::string m_guestID, m_userToken;
  int32_t m_currentArea = 1;
  SPlayer m_playerInformation;
  bool m_isAdministrator = false;
  bool m_isFirstFinish = false;
  bool m_freeNickname = false;  // the free change is used
  int32_t m_currentOfflineTime = 0;
  Absence m_offlineReward;
  SProfile m_profile;
};
