#include "balance/index/relics.hpp"
#include "growth/rules/conditions.hpp"
#include "growth/rules/rule.hpp"
#include "net/protocol/draws.hpp"

namespace Growth {

using namespace TableManager;

static int32_t AllLevels(const GrowthState& _state) {
  int32_t sum = 0;
  for (const SRelic& relic : _state.relics) sum += relic.lv;
  return sum;
}

// One of the relics that can still grow, by the weights of the table; null when none can.
static SRelic* PickRelic(Step& _step) {
  List<int32_t> ids, weights;
  for (const TableData_Relic& row : Relic::GetRelicList()) {
    const SRelic* relic = Find(_step.state.relics, row.ID);
    if (relic && relic->lv >= row.MaxLevel) continue;
    ids.push_back(row.ID);
    weights.push_back(row.GetRatio);
  }
  const int32_t place = SHelper_Random::GetOnce(_step.Random(), weights);
  return place < 0 ? nullptr : &ItemOf(_step.state.relics, ids[static_cast<size_t>(place)]);
}

static ResRelicGacha PickRelics(const ReqRelicGacha& _request, Step& _step) {
  Require(IsOpen(_step.state, ContentsType::Relic), ErrorCode::NOT_YET_OPENED);
  Require(_request.count >= 0);
  ResRelicGacha reply;
  reply.relics.clear();
  if (_request.count == 0) return reply;
  const int32_t total = AllLevels(_step.state);
  const int32_t most = Relic::GetRelicSettingValue_Integer(RelicSettingType::RelicsPickUpMaxLevel);
  Require(_request.total == total);
  Require(int64_t(total) + _request.count <= most, ErrorCode::OUT_OF_MAXLEVEL);
  _step.Pay(SumOf(total, _request.count, RelicPrice));

  std::set<int32_t> raised;
  for (int32_t i = 0; i < _request.count; i++) {
    SRelic* relic = PickRelic(_step);
    if (!relic) throw std::logic_error("the tables hold fewer levels of relics than they sell");
    relic->lv++;
    raised.insert(relic->tableid);
  }
  for (const int32_t id : raised) reply.relics.push_back(*Find(_step.state.relics, id));
  _step.Count(ConditionType::RelicLevelUpAnyone, _request.count);
  reply.currency = _step.Balances();
  return reply;
}
RULE(Relic_Gacha, PickRelics);

}
