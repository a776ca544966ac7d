#include "server/people/admission.hpp"

#include "base/errors.hpp"
#include "growth/rules/step.hpp"
#include "server/store/shared_state.hpp"

namespace Server::Accounts {

// An unreadable record closes nothing.
std::optional<MaintenanceRecord> Maintenance(Services& _services) try {
  return SharedState::Read<MaintenanceRecord>(_services.database, "maintenance");
} catch (const BadInput& error) {
  static std::string told;
  if (std::exchange(told, error.what()) != error.what()) LogError("the maintenance is none: " + told);
  return std::nullopt;
}

bool IsRunning(Services& _services, const std::optional<MaintenanceRecord>& _maintenance) {
  return _maintenance && !_maintenance->isover && _maintenance->endtime > _services.clock.Now();
}

void Admit(Services& _services, int64_t _player) {
  if (IsRunning(_services, Maintenance(_services))) throw Growth::Refusal{ErrorCode::NEED_RELOGIN_BY_MAINTENANCE};
  auto account = _services.database.Query(
      "select bannedto, quittime from accounts join players on account = accounts.id where players.id = ?", _player);
  if (!account.Next()) throw Growth::Refusal{ErrorCode::RELOGIN};
  if (account.Text(0) > _services.clock.Now().ToJsonText()) throw Growth::Refusal{ErrorCode::NEED_RELOGIN_BY_ADMIN};
  if (!account.Text(1).empty()) throw Growth::Refusal{ErrorCode::REMOVED_ACCOUNT};
}

bool IsAdministrator(Services& _services, int64_t _player) {
  auto account =
      _services.database.Query("select 1 from accounts join players on account = accounts.id where players.id = ? and admin", _player);
  return _services.settings.development || account.Next();
}

void MakeAdministrator(Services& _services, int64_t _player) {
  _services.database.Run("update accounts set admin = 1 where id = (select account from players where id = ?)", _player);
}

}
