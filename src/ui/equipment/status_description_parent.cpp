#include "ui/equipment/status_description_parent.hpp"

#include "balance/index/status.hpp"

REGISTER(Component, UIStatusDescriptionParent);

UIStatusDescriptionParent::Values UIStatusDescriptionParent::ValuesOf(const EquipmentData& _data, Kind _kind, int32_t _offset) {
  if (_kind == Kind::Hold) return {_data.GetHoldStatusValue(_offset), _data.GetAwakenHoldStatusValue()};
  return {_data.GetEquipStatusValue(_offset), _data.GetAwakenEquipStatusValue()};
}

void UIStatusDescriptionParent::ShowNext(const char* _title, const EquipmentData& _data, Kind _kind) {
  const Values next = ValuesOf(_data, _kind, 1);
  const bool canGrow = _data.IsUsed() && !_data.IsMaxLevel();
  Show(_title, *_data.Table(), _kind, ValuesOf(_data, _kind, 0), canGrow ? &next : nullptr);
}

void UIStatusDescriptionParent::ShowTop(const char* _title, const EquipmentData& _data, Kind _kind) {
  const auto atTop = [&](int32_t _awaken) {
    const auto step = TableManager::Equipment::GetEquipmentAwaken(_awaken);
    return ValuesOf(EquipmentData(_data.ID(), 0, step ? step->MaxLevel : _data.Level(), _awaken, 0, false), _kind, 0);
  };
  const Values next = atTop(_data.Awaken() + 1);
  Show(_title, *_data.Table(), _kind, atTop(_data.Awaken()), &next);
}

void UIStatusDescriptionParent::Show(const char* _title, const TableData_Equipmentbasic& _row, Kind _kind, const Values& _now,
                                     const Values* _next) {
  m_title->SetLocaleKey(_title);
  const StatList& stats = _kind == Kind::Hold
                              ? TableManager::Equipment::GetEquipmentHoldStatusValueList(_row.Type, _row.MainGrade, _row.SubGrade)
                              : TableManager::Equipment::GetEquipmentEquipStatusValueList(_row.Type, _row.MainGrade, _row.SubGrade);
  for (size_t line = 0; line < m_liStatusEntity.size(); line++) {
    UIStatusDescriptionTextEntity& entity = *m_liStatusEntity[line];
    entity.GetNode().SetActive(line < stats.size());
    if (line >= stats.size()) continue;
    const StatusType stat = stats[line].first;
    if (TableManager::Status::GetStatusMeasureType(stat) == MeasureType::Number) {
      const auto sum = [stat](const Values& _values) { return BigInteger(_values.level.Number(stat) + _values.awaken.Number(stat)); };
      entity.Initialize(stat, sum(_now), _next ? sum(*_next) : BigInteger(0));
    } else {
      const auto sum = [stat](const Values& _values) { return _values.level.Rate(stat) + _values.awaken.Rate(stat); };
      entity.Initialize(stat, sum(_now), _next ? sum(*_next) : 0.0);
    }
  }
}
