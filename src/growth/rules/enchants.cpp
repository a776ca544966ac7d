#include "growth/rules/enchants.hpp"

namespace Growth {

namespace Tables = TableManager::Overleap;

int32_t EnchantFloor(const GrowthState& _state, const TableData_Enchantstatus& _row) {
  return _row.EnchantMaxLevel * (_state.playercharacter.overleaplv - _row.OverleapLevel);
}
int32_t EnchantLevel(const GrowthState& _state, const TableData_Enchantstatus& _row) {
  return std::max(ValueOf(_state.playercharacter.enchantlv, _row.StatusType) - EnchantFloor(_state, _row), 0);
}
void LiftEnchants(GrowthState& _state) {
  for (const TableData_Enchantstatus& row : Tables::GetEnchantStatusListWithLevel(_state.playercharacter.overleaplv)) {
    const int32_t floor = EnchantFloor(_state, row);
    if (floor <= 0) continue;
    int32_t& level = _state.playercharacter.enchantlv[row.StatusType];
    level = std::max(level, floor);
  }
}
bool IsOverleapFull(const GrowthState& _state) {
  for (const TableData_Enchantstatus& row : Tables::GetEnchantStatusListWithLevel(_state.playercharacter.overleaplv))
    if (EnchantLevel(_state, row) < row.EnchantMaxLevel) return false;
  return true;
}
int32_t OpenAwakenPowers(const GrowthState& _state) {
  const auto row = Tables::GetOverleapBasicWithLevel(_state.playercharacter.overleaplv);
  return row ? row->AwakenPowerOpen : 0;
}
int32_t LockedAwakenPowers(const SAwakePowerPresetData& _preset) {
  return static_cast<int32_t>(std::ranges::count_if(_preset.items, &SRandOptionWithLock::locked));
}

}
