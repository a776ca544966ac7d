#include "ui/common/equipment_slot_base.hpp"

#include "balance/index/jewels.hpp"
#include "balance/index/relics.hpp"
#include "growth/jewel_data_manager.hpp"

REGISTER(Component, EquipmentSlotBase);

void EquipmentSlotBase::Release() {
  SetActiveLock(false);
  m_emptySlot->SetActive(false);
  m_equipIcon->SetActive(false);
  SetActiveSelected(false);
  m_levelParent->SetActive(false);
  SetGradeStar(0);
  SetGrade(GeneralGradeType::None);
  m_gradeIcon->SetActive(false);
  SetActiveSlider(false);
  m_subGradeParent->SetActive(false);
}

void EquipmentSlotBase::ShowRow(const TableData_Equipmentbasic& _row) {
  SetEquipmentIcon(_row.Icon);
  SetGrade(_row.MainGrade);
  SetSubGradeText(_row.SubGrade);
}

void EquipmentSlotBase::InitializeTable(int32_t _equipid) {
  Release();
  if (const auto row = TableManager::Equipment::GetEquipmentBasic(_equipid)) ShowRow(*row);
}

void EquipmentSlotBase::InitializeUserInformation(const EquipmentData& _data, bool _disableSlider) {
  const auto row = _data.Table();
  if (!row) return;
  ShowRow(*row);
  SetLevelText(_data.Level());
  SetGradeStar(_data.Awaken());
  if (!_disableSlider) SetSlider(_data.Amount(), row->ComposeValue);
  SetActiveLock(!_data.IsUsed());
}

void EquipmentSlotBase::InitializeAwakeInformation(const EquipmentData& _data, bool _next) {
  Release();
  const auto row = _data.Table();
  if (!row) return;
  ShowRow(*row);
  SetLevelText(_data.Level());
  SetGradeStar(_data.Awaken() + (_next ? 1 : 0));
  const auto step = TableManager::Equipment::GetEquipmentAwaken(_data.Awaken());
  const int32_t left = _next && step ? std::max(_data.Amount() - step->EquipmentAwakenNeedGoods, 0) : _data.Amount();
  SetSlider(left, row->ComposeValue);
}

void EquipmentSlotBase::InitializeRelicInformation(int32_t _relicId) {
  Release();
  const auto row = TableManager::Relic::GetRelicWithID(_relicId);
  if (!row) return;
  SetEquipmentIcon(row->Icon);
  SetGrade(row->Grade);
}

void EquipmentSlotBase::InitializeJewelInformation(int32_t _jewelId) {
  Release();
  if (!TableManager::Jewel::GetJewelWithID(_jewelId)) return;
  const SJewel jewel = JewelDataManager::Instance().GetJewel(_jewelId);
  SetEquipmentIcon(TableManager::Jewel::GetJewelRankIcon(jewel.rank, _jewelId));
  if (const auto rank = TableManager::Jewel::GetJewelRankWithID(jewel.rank)) SetGrade(rank->Grade);
}

void EquipmentSlotBase::SetEmptyEquipmentIconSlot(EquipmentType _type) {
  const auto row = TableManager::Equipment::GetEquipmentType(_type);
  if (!row) return;
  m_emptySlot->SetActive(true);
  m_emptySlot->SetAtlas(AtlasType::UICONTENTS, row->SlotBackground);
}

void EquipmentSlotBase::SetActiveSelected(bool _isShown) {
  m_selected->SetActive(_isShown);
  m_backgroundSelected->SetActive(_isShown);
}

void EquipmentSlotBase::SetEquipmentIcon(const std::string& _name) {
  m_equipIcon->SetActive(true);
  m_equipIcon->SetAtlas(AtlasType::UIICON, _name);
}

void EquipmentSlotBase::SetSubGradeText(int32_t _subGrade) {
  m_subGradeParent->SetActive(true);
  m_subGradeText->SetCustomText(std::to_string(_subGrade));
}

void EquipmentSlotBase::SetLevelText(int32_t _level) {
  m_levelParent->SetActive(_level > 0);
  m_levelText->SetCustomText(_level >= 1 ? "Lv " + std::to_string(_level) : " ");
}

void EquipmentSlotBase::SetGradeStar(int32_t _amount) {
  for (size_t i = 0; i < m_arrGrade.size(); i++) m_arrGrade[i]->SetActive(static_cast<int32_t>(i) < _amount);
}

void EquipmentSlotBase::SetSlider(int32_t _amount, int32_t _needed) {
  SetActiveSlider(true);
  m_slider->SetValue(_needed > 0 ? static_cast<float>(_amount) / static_cast<float>(_needed) : 1);
  m_sliderAmountText->SetCustomText(std::to_string(_amount) + " / " + std::to_string(_needed));
}
