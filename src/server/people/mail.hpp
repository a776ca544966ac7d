#pragma once
#include "server/services.hpp"

namespace Server {

struct Letter {
  std::string title, text;  // keys of texts; "#key;parameter" fills one in
  std::vector<WealthValue> rewards = {};
  int days = 30;  // 0: for ever
  bool purchase = false;
};
void SendMail(Services& _services, int64_t _player, const Letter& _letter);  // within a transaction

bool HasMail(Services& _services, int64_t _player);  // some that can be received
void DeleteMails(Services& _services, int64_t _player);

}
