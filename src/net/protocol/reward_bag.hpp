#pragma once
#include "balance/wealth_value.hpp"
#include "net/protocol/growth_states.hpp"

namespace Share::Define {

using Currencies = std::map<CurrencyType, BigInteger>;
using Tickets = std::map<AdmissionTicketType, int32_t>;

// The rewards that a reply hands out. Mana stones lie apart, since each is a thing of its own.
struct SProperty : Record {
  RECORD_FIELDS(SProperty, Record, (List<WealthValue>, commons) (List<SManaStone>, manastones));

  SProperty() = default;
  explicit SProperty(const std::vector<WealthValue>& _values) { AddRange(_values); }
  static SProperty Parse(std::string_view _text);  // "Gold,100||Equip,1001,1"; throws BadInput

  void Add(const WealthValue& _value);  // leaves out what amounts to nothing
  void Add(const SProperty& _other);
  void AddRange(const std::vector<WealthValue>& _values);  // the same, but keeps equipment with the amount 0
  bool IsEmpty() const { return commons.empty() && manastones.empty(); }
};

}  // namespace Share::Define
