#pragma once
#include "growth/equipment_data.hpp"
#include "ui/common/ui_status_description.hpp"

// What an item of equipment brings: now and with one more level, or at its top level before and after one more awakening.
class UIStatusDescriptionParent : public Component {
 public:
  void Initialize_EquipmentHoldStatus(const EquipmentData& _data) { ShowNext("ui_equip_status_get", _data, Kind::Hold); }
  void Initialize_EquipmentEquipStatus(const EquipmentData& _data) { ShowNext("ui_equip_status_equip", _data, Kind::Equip); }
  void Initialize_EquipmentHoldStatusMax(const EquipmentData& _data) { ShowTop("ui_equip_status_get_max", _data, Kind::Hold); }
  void Initialize_EquipmentEquipStatusMax(const EquipmentData& _data) { ShowTop("ui_equip_status_equip_max", _data, Kind::Equip); }

 private:
  enum class Kind { Hold, Equip };  // while owned, or while worn
  struct Values {
    Growth::Stats level, awaken;
  };
  static Values ValuesOf(const EquipmentData& _data, Kind _kind, int32_t _offset);
  void ShowNext(const char* _title, const EquipmentData& _data, Kind _kind);
  void ShowTop(const char* _title, const EquipmentData& _data, Kind _kind);
  void Show(const char* _title, const TableData_Equipmentbasic& _row, Kind _kind, const Values& _now, const Values* _next);

  FIELDS(UIStatusDescriptionParent, Component, (Ref<LocalizeString>, m_title) (List<Ref<UIStatusDescriptionTextEntity>>, m_liStatusEntity));
};
