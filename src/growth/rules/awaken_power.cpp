#include "growth/rules/conditions.hpp"
#include "growth/rules/enchants.hpp"
#include "growth/rules/rule.hpp"
#include "net/protocol/draws.hpp"

// Awakened powers: each set holds as many drawn options as the overleap level has opened. Locked ones stay in the next draw.
namespace Growth {

namespace Tables = TableManager::Overleap;

namespace {

SAwakePowerPresetData& PresetOf(Step& _step, int32_t _slot) {
  Require(IsOpen(_step.state, ContentsType::AwakenPower), ErrorCode::NOT_YET_OPENED);
  Require(_slot >= 0 && _slot < 5);
  std::vector<SAwakePowerPresetData>& presets = _step.state.preset.awakepower.Edit();
  const auto place = std::ranges::find(presets, _slot, &SAwakePowerPresetData::slot);
  if (place != presets.end()) return *place;
  SAwakePowerPresetData& preset = presets.emplace_back();
  preset.slot = _slot;
  preset.items.clear();
  return preset;
}

bool IsConfirmedGrade(GeneralGradeType _grade) {
  for (const TableData_Awakenpoweroptiongrade& row : Tables::GetAwakenPowerOptionGradeList())
    if (row.Grade == _grade) return row.AwakenPowerConfirmed;
  return false;
}

SRandOptionWithLock DrawOption(Step& _step, bool _isConfirmed) {
  List<int32_t> ids, weights;
  for (const TableData_Awakenpoweroption& row : Tables::GetAwakenPowerOptionList()) {
    if (_isConfirmed && !IsConfirmedGrade(row.Grade)) continue;
    ids.push_back(row.ID);
    weights.push_back(row.PickRatio);
  }
  SRandOptionWithLock option;
  option.tableid = ids[static_cast<size_t>(SHelper_Random::GetOnce(_step.Random(), weights))];
  option.lv = _step.Random().NextInteger() % (Tables::GetOverleapSettingValue_Int(OverleapSettingType::S_AwakenPowerOptionMaxLevel) + 1);
  return option;
}

template <class Reply>
Reply Renew(Step& _step, int32_t _slot, bool _isConfirmed) {
  SAwakePowerPresetData& preset = PresetOf(_step, _slot);
  const size_t open = static_cast<size_t>(OpenAwakenPowers(_step.state));
  Require(open > 0, ErrorCode::NOT_YET_UNLOCK);
  _step.Pay(AwakenPowerPrice(_step.state, _slot, _isConfirmed));
  preset.items.Edit().resize(std::max(open, preset.items.size()));
  for (size_t line = 0; line < open; line++)
    if (!preset.items[line].locked) preset.items[line] = DrawOption(_step, _isConfirmed);
  _step.Count(ConditionType::AwakenPowerRenew, 1);
  Reply reply;
  reply.currency = _step.Balances();
  reply.preset = preset;
  return reply;
}

}

static ResAwakePowerRenewBasic RenewBasic(const ReqAwakePowerRenewBasic& _request, Step& _step) {
  return Renew<ResAwakePowerRenewBasic>(_step, _request.slot, false);
}
RULE(AwakePower_RenewBasic, RenewBasic);

static ResAwakePowerRenewConfirmed RenewConfirmed(const ReqAwakePowerRenewConfirmed& _request, Step& _step) {
  return Renew<ResAwakePowerRenewConfirmed>(_step, _request.slot, true);
}
RULE(AwakePower_RenewConfirmed, RenewConfirmed);

// One line always stays free to be drawn.
static ResAwakePowerLock Lock(const ReqAwakePowerLock& _request, Step& _step) {
  SAwakePowerPresetData& preset = PresetOf(_step, _request.slot);
  Require(_request.index >= 0 && static_cast<size_t>(_request.index) < preset.items.size(), ErrorCode::OUT_OF_INDEX);
  SRandOptionWithLock& option = preset.items[static_cast<size_t>(_request.index)];
  if (!_request.locked || LockedAwakenPowers(preset) + 1 < OpenAwakenPowers(_step.state)) option.locked = _request.locked;
  ResAwakePowerLock reply;
  reply.preset = preset;
  return reply;
}
RULE(AwakePower_Lock, Lock);

}
