#pragma once
#include "balance/index/stat_list.hpp"
#include "base/big_integer.hpp"

#include <array>

namespace Growth {

// Stats summed up: whole numbers of any size for those that the tables measure so, fractions for all others. The order in
// which things are added counts, since fractions round.
class Stats {
 public:
  void Add(StatusType _type, double _value);                       // as a table gives it: a whole number loses its fraction
  void AddScaled(StatusType _type, double _value, double _ratio);  // … before it is scaled
  void AddScaled(const StatList& _stats, double _ratio);
  void Add(StatusType _type, const BigInteger& _value);
  void AddRate(StatusType _type, double _value);
  void ScaleRate(StatusType _type, double _factor);
  void AddWithin(const Stats& _source, bool _withLimits);  // a source to a total; the limits of the tables hold after each
  void Clear();

  const BigInteger& Number(StatusType _type) const { return m_numbers[Place(_type)]; }  // 0 where nothing was added
  double Rate(StatusType _type) const { return m_rates[Place(_type)]; }
  const std::vector<StatusType>& Numbers() const { return m_numberTypes; }  // in the order in which they came
  const std::vector<StatusType>& Rates() const { return m_rateTypes; }

  // With all their percent layers, each of which cuts the fraction off.
  BigInteger FinalAttack() const;
  BigInteger FinalMaxHealth() const;
  BigInteger FinalEnemyKillHealing() const;

 private:
  static constexpr size_t Count = static_cast<size_t>(StatusType::End);
  static size_t Place(StatusType _type) { return static_cast<size_t>(_type) < Count ? static_cast<size_t>(_type) : 0; }
  BigInteger& NumberAt(StatusType _type);
  double& RateAt(StatusType _type);

  std::array<BigInteger, Count> m_numbers;
  std::array<double, Count> m_rates{};
  std::array<bool, Count> m_hasNumber{}, m_hasRate{};
  std::vector<StatusType> m_numberTypes, m_rateTypes;
};

}
