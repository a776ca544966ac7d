#pragma once
#include "server/services.hpp"

namespace Server {

struct Letter {
  std::string title, text;  // keys of texts; "#key;parameter" fills one in
  std::vector<WealthValue> rewards = {};
  int days = 30;  // 0: for ever
  bool purchase = false;
};
// What the wardens' post is about. The letters of players hold the keys of its texts, so each keeps its number.
enum class Occasion { Welcome = 1, Maintenance = 2, Purchase = 6, DailyParcel = 7, LeftInPass = 8, LeftInEvent = 9 };
Letter LetterFor(Occasion _occasion, const std::vector<WealthValue>& _rewards);
void SendMail(Services& _services, int64_t _player, const Letter& _letter);  // within a transaction

bool HasMail(Services& _services, int64_t _player);  // some that can be received
void DeleteMails(Services& _services, int64_t _player);

}
