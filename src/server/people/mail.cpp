#include "server/people/mail.hpp"

#include "base/json.hpp"

namespace Server {

Letter LetterFor(Occasion _occasion, const std::vector<WealthValue>& _rewards) {
  const std::string number = std::to_string(static_cast<int>(_occasion));
  return {"post_t_" + number, "post_c_" + number, _rewards};
}

void SendMail(Services& _services, int64_t _player, const Letter& _letter) {
  const DateTime now = _services.clock.Now(), period = _letter.days == 0 ? ForEver : now.AddDays(_letter.days);
  _services.database.Run("insert into mails(player, title, context, period, rewards, purchase, sent) values(?, ?, ?, ?, ?, ?, ?)", _player,
                         _letter.title, _letter.text, period.ToJsonText(), ToJson(SProperty(_letter.rewards)),
                         static_cast<int64_t>(_letter.purchase), now.ToJsonText());
}

bool HasMail(Services& _services, int64_t _player) {
  auto row = _services.database.Query("select 1 from mails where player = ? and received = '' and period > ? limit 1", _player,
                                      _services.clock.Now().ToJsonText());
  return row.Next();
}

void DeleteMails(Services& _services, int64_t _player) { _services.database.Run("delete from mails where player = ?", _player); }

}
