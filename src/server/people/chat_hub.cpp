#include "server/people/chat_hub.hpp"

#include "balance/index/social.hpp"
#include "base/unicode.hpp"
#include "server/people/admission.hpp"
#include "server/people/boards.hpp"
#include "server/people/profiles.hpp"
#include "server/web/archives.hpp"
#include "server/web/callers.hpp"

#include <algorithm>

namespace Server {

namespace {

constexpr size_t Crowded = 100;         // people in a channel
constexpr size_t MostLines = 6;         // a player may speak so often
constexpr double MostLinesWithin = 12;  // within so many seconds

int32_t Setting(ChatSettingsType _type) { return TableManager::Chat::GetSettingsValueInt(_type); }
std::string KeyOf(const std::pair<LanguageCode, int32_t>& _channel) {
  return ToText(_channel.first) + "-" + std::to_string(_channel.second);
}

}

void ChatHub::DeleteLines(int64_t _player) { m_services.database.Run("delete from chatlines where player = ?", _player); }

void ChatHub::OnMessage(const std::shared_ptr<HubLine>& _line, const std::string& _name, std::string_view _message) {
  if (_name == "ReqChathubLogin") return SignIn(_line, ReadHubMessage<ReqChathubLogin>(_message));
  if (_line->player == 0) throw Refusal{ErrorCode::NO_AUTH};
  Accounts::Admit(m_services, _line->player);  // a ban is heard at once
  if (_name == "ReqChathubEnter") return Enter(*_line, ReadHubMessage<ReqChathubEnter>(_message));
  if (_name == "ReqChathubSend") return Speak(*_line, ReadHubMessage<ReqChathubSend>(_message));
  throw Refusal{ErrorCode::WRONG_REQUEST};
}

void ChatHub::OnLeave(const HubLine& _line) {
  for (auto& [_, people] : m_present) people.erase(_line.player);
}

void ChatHub::SignIn(const std::shared_ptr<HubLine>& _line, const ReqChathubLogin& _request) {
  if (!Hub::SignIn(_line, _request.token)) return _line->End();  // the game would enter whatever channel an answer names
  PlayerState state = m_services.players.Find(_line->player);
  if (state.chat.channel == 0) {
    auto account = m_services.database.Query("select language from accounts join players on account = accounts.id where players.id = ?",
                                             _line->player);
    const LanguageCode language = account.Next() ? FromText<LanguageCode>(account.Text(0)).value_or(LanguageCode::EN) : LanguageCode::EN;
    std::tie(state.chat.language, state.chat.channel) = FreeChannel(language);
    m_services.players.Save(state);
  }
  ResChathubLogin reply;
  reply.countrycode = state.chat.language;
  reply.countrych = state.chat.channel;
  reply.chatblockids = state.chat.blocked;
  if (reply.chatblockids.IsAbsent()) reply.chatblockids.clear();
  _line->Tell(reply);
}

ChatHub::Channel ChatHub::FreeChannel(LanguageCode _language) const {
  for (int32_t number = 1; number <= Setting(ChatSettingsType::ChatChannelMin); number++) {
    const auto people = m_present.find({_language, number});
    if (people == m_present.end() || people->second.size() < Crowded) return {_language, number};
  }
  return {_language, 1};
}

void ChatHub::Enter(HubLine& _line, const ReqChathubEnter& _request) {
  const bool isLanguage = _request.countrycode > LanguageCode::None && _request.countrycode < LanguageCode::Length;
  const bool isNumber = _request.channelid >= 1 && _request.channelid <= Setting(ChatSettingsType::ChatChannelMin);
  if (_request.type != ChatChannelType::Country || !isLanguage || !isNumber) return;  // the game moves on any answer, even a refusal

  const Channel channel(_request.countrycode, _request.channelid);
  for (auto& [_, people] : m_present) people.erase(_line.player);
  m_present[channel].insert(_line.player);
  PlayerState state = m_services.players.Find(_line.player);
  std::tie(state.chat.language, state.chat.channel) = channel;
  m_services.players.Save(std::move(state));

  // The game keeps its old lines, so those that this connection has had already would show twice.
  ResChathubEnter reply;
  auto lines = m_services.database.Query(
      "select id, data from (select id, data from chatlines where channel = ? order by id desc limit ?) where id > ? order by id",
      KeyOf(channel), Setting(ChatSettingsType::ChatViewCount), _line.seen[KeyOf(channel)]);
  while (lines.Next()) {
    _line.seen[KeyOf(channel)] = lines.Number(0);
    reply.messages.push_back(FromJson<SChatMessage>(lines.Text(1)));
  }
  SChatMessage welcome;
  welcome.context =
      "#" + TableManager::Chat::GetSettingsValue(ChatSettingsType::ChannelJointLocalize) + ";" + std::to_string(channel.second);
  welcome.time = m_services.clock.Now();
  welcome.type = ChatChannelType::Country;
  reply.messages.push_back(welcome);
  _line.Tell(reply);
}

void ChatHub::Speak(HubLine& _line, const ReqChathubSend& _request) {
  // The game itself waits between two lines, but over a bad connection several arrive at once.
  const double now = m_services.clock.Now().SecondsSince(None);
  // Also of those who have left: coming back is no rest.
  std::erase_if(m_spoken, [now](const auto& _times) { return _times.second.empty() || now - _times.second.back() >= MostLinesWithin; });
  std::deque<double>& spoken = m_spoken[_line.player];
  while (!spoken.empty() && now - spoken.front() >= MostLinesWithin) spoken.pop_front();
  std::string text = m_services.archives.Forbidden().Mask(Unicode::WithoutHidden(_request.context));
  text = Unicode::Cut(text, static_cast<size_t>(Setting(ChatSettingsType::ChatInputLimitCount)));
  if (_request.type != ChatChannelType::Country || Unicode::IsBlank(text) || spoken.size() >= MostLines) return;
  if (!m_services.callers.Allows(_line.caller, Callers::ChatLines)) return;
  spoken.push_back(now);

  Player player(m_services, m_services.players.Find(_line.player));
  EnterBoards(player);  // whoever speaks has a place
  const PlayerState& state = player.state;
  const Channel channel(state.chat.language, state.chat.channel);
  if (!m_present[channel].contains(_line.player)) return;
  ResChathubSend reply;
  reply.message.context = text;
  reply.message.time = m_services.clock.Now();
  reply.message.type = ChatChannelType::Country;
  SChatPlayer& speaker = reply.message.player.emplace();
  static_cast<SPlayerMini&>(speaker) = state.player;
  speaker.rankposition = m_services.boards.PlaceOf(state.player, ContentsType::TotalPower).value_or(SRankMini()).rankposition;
  speaker.area = state.player.area;

  Database& database = m_services.database;
  const std::string key = KeyOf(channel);
  database.Run("insert into chatlines(channel, player, data) values(?, ?, ?)", key, _line.player, ToJson(reply.message));
  database.Run(
      "delete from chatlines where channel = ? and id <= (select id from chatlines where channel = ? order by id desc limit 1 offset ?)",
      key, key, Setting(ChatSettingsType::ChatViewCount));
  auto newest = database.Query("select max(id) from chatlines where channel = ?", key);
  newest.Next();
  database.AfterCommit([this, channel, key, reply, id = newest.Number(0)] {
    for (int64_t listener : m_present[channel])
      if (HubLine* line = Find(listener)) {
        line->seen[key] = id;
        line->Tell(reply);
      }
  });
}

}
