#include "balance/index/status.hpp"
#include "base/numbers.hpp"
#include "base/utils_battle.hpp"
#include "growth/rules/totals.hpp"

// One number for how strong somebody is: each stat counts by a weight of its own.
namespace Growth {

namespace {

// The three whole numbers that weights refer to: first what the player ends up with, then, once they have had their own turn,
// what they counted for.
class PowerSum {
 public:
  PowerSum(const Stats& _stats, const BigInteger& _attack) : m_stats(_stats) {
    Term(StatusType::Attack) = _attack;
    Term(StatusType::MaxHealthPoint) = _stats.FinalMaxHealth();
    Term(StatusType::EnemyKillHealing) = _stats.FinalEnemyKillHealing();
  }

  BigInteger Sum() {
    for (const TableData_Statustotalpower* row : RowsByStat()) Weigh(*row);
    BigInteger sum;
    for (const BigInteger& term : m_terms) sum += term;
    return sum;
  }

 private:
  static std::vector<const TableData_Statustotalpower*> RowsByStat() {
    std::vector<const TableData_Statustotalpower*> rows;
    for (const TableData_Statustotalpower& row : TableManager::Status::GetStatusTotalPowerList()) rows.push_back(&row);
    std::ranges::sort(rows, {}, &TableData_Statustotalpower::StatusType);
    return rows;
  }

  BigInteger& Term(StatusType _type) { return m_terms[static_cast<size_t>(_type)]; }

  void Weigh(const TableData_Statustotalpower& _row) {
    const BigInteger& number = m_stats.Number(_row.StatusType);
    const double rate = m_stats.Rate(_row.StatusType);
    if (number <= 0 && rate <= 0) return;
    const auto times = [&](const BigInteger& _base) {
      const BigInteger weighed = UtilsBattle::Mult(_base, _row.Value);
      return number > 0 ? weighed * number : UtilsBattle::Mult(weighed, rate);
    };
    BigInteger term;
    switch (_row.CalculateType) {
      case CalculateType::FinalAttack: term = times(Term(StatusType::Attack)); break;
      case CalculateType::FinalHealth: term = times(Term(StatusType::MaxHealthPoint)); break;
      case CalculateType::FinalAttack_OnlyValue: term = UtilsBattle::Mult(Term(StatusType::Attack), _row.Value); break;
      case CalculateType::FinalHealth_OnlyValue: term = UtilsBattle::Mult(Term(StatusType::MaxHealthPoint), _row.Value); break;
      case CalculateType::FinalEnemyKillHealing_OnlyValue: term = UtilsBattle::Mult(Term(StatusType::EnemyKillHealing), _row.Value); break;
      case CalculateType::Custom: term = number > 0 ? BigInteger() : Custom(_row.StatusType, rate); break;
      default: break;
    }
    Term(_row.StatusType) = term;
  }

  BigInteger Custom(StatusType _type, double _rate) {
    const BigInteger& attack = Term(StatusType::Attack);
    if (_type == StatusType::CoolTime) return attack * 10000 / std::max(TruncToInt32((1 - _rate) * 10000), 1);
    if (_type == StatusType::CriticalChance) return UtilsBattle::Mult(attack, m_stats.Rate(StatusType::CriticalMultiplier) * _rate);
    return 0;
  }

  const Stats& m_stats;
  std::array<BigInteger, static_cast<size_t>(StatusType::End)> m_terms;
};

}

BigInteger Totals::CompanionAttack(int32_t _id) const {
  const Stats& stats = Companion(_id);
  return stats.FinalAttack() + UtilsBattle::Mult(player.FinalAttack(), stats.Rate(StatusType::AttackLink));
}

BigInteger Totals::PlayerPower() const { return PowerSum(player, player.FinalAttack()).Sum(); }
BigInteger Totals::CompanionPower(int32_t _id) const { return PowerSum(Companion(_id), CompanionAttack(_id)).Sum(); }

BigInteger TotalPower(const GrowthState& _state, const Totals& _totals) {
  BigInteger sum = _totals.PlayerPower();
  for (const int32_t id : CompanionPlaces(_state, ContentsType::Stage))
    if (const SCompanion* companion = Find(_state.companions, id); companion && companion->lv > 0) sum += _totals.CompanionPower(id);
  return sum;
}

}
