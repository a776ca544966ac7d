#pragma once
#include "balance/archive.hpp"
#include "base/action.hpp"
#include "core/singleton_component.hpp"

// Fetches tables and texts from the server. Tables are kept with their digest and only sent again when they have changed; a
// damaged archive is fetched anew by itself.
class UnzipManager : public SingletonComponent<UnzipManager> {
 public:
  void Send_BalanceData(Action<bool> _onResult);           // then: TableManager::Initialize(Files())
  void Send_LocalizeData(Action<bool> _onResult);          // then: LocalizeManager's SetCurrentLanguage(language, Files())
  const Archive::Files& Files() const { return m_files; }  // of the last archive

  static std::string LoadBalanceMD5();                              // of the kept tables, empty when there are none
  const std::string& TableDigest() const { return m_tableDigest; }  // of those that this game plays with

 private:
  void TakeTables(const std::string& _bytes, bool _mayAskAgain, const Action<bool>& _onResult);
  void AskForTables(bool _mayAskAgain, Action<bool> _onResult);
  static void Keep(const Archive::Checked& _sent);
  static void SaveBalanceMD5(const std::string& _md5);

  Archive::Files m_files;
  std::string m_tableDigest;

  FIELDS(UnzipManager, SingletonComponent<UnzipManager>);
};
