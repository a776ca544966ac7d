#include "server/web/game_hub.hpp"

#include "growth/rules/step.hpp"

namespace Server {

void GameHub::Push(int64_t _player, ServerChangeType _type) {
  m_services.database.Run("insert or ignore into pushes values(?, ?)", _player, static_cast<int64_t>(_type));
  m_services.database.AfterCommit([this, _player] { Deliver(_player); });
}

void GameHub::PushAll(ServerChangeType _type) {
  m_services.database.Run("insert or ignore into pushes select id, ? from players", static_cast<int64_t>(_type));
  m_services.database.AfterCommit([this] { DeliverAll(); });
}

void GameHub::DeliverAll() {
  for (const auto& [player, _] : std::map(m_lines)) Deliver(player);
}

void GameHub::Forget(int64_t _player) { m_services.database.Run("delete from pushes where player = ?", _player); }
void GameHub::Forget(int64_t _player, ServerChangeType _type) {
  m_services.database.Run("delete from pushes where player = ? and type = ?", _player, static_cast<int64_t>(_type));
}

void GameHub::OnMessage(const std::shared_ptr<HubLine>& _line, const std::string& _name, std::string_view _message) {
  if (_name != "ReqGamehubLogin") throw Growth::Refusal{ErrorCode::WRONG_REQUEST};
  ResGamehubLogin reply;
  const bool isKnown = SignIn(_line, ReadHubMessage<ReqGamehubLogin>(_message).token);
  reply.result = static_cast<int32_t>(isKnown ? ErrorCode::SUCCESS : ErrorCode::RELOGIN);
  _line->Tell(reply);
  if (!isKnown) return _line->End();
  m_services.database.AfterCommit([this, player = _line->player] { Deliver(player); });
}

void GameHub::Deliver(int64_t _player) {
  HubLine* line = Find(_player);
  if (!line) return;
  ResGamehubChange change;
  for (auto pushes = m_services.database.Query("select type from pushes where player = ?", _player); pushes.Next();) {
    change.type = ServerChangeType(pushes.Number(0));
    line->Tell(change);
  }
}

}
