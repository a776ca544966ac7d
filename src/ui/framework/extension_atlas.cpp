#include "ui/framework/extension_atlas.hpp"

#include "balance/index/actors.hpp"
#include "balance/index/companions.hpp"
#include "balance/index/equipment.hpp"
#include "balance/index/skills.hpp"
#include "balance/index/wealth.hpp"

namespace {
template <class Row>
void SetIcon(AtlasImage& _image, const Row& _row, std::string std::remove_cvref_t<decltype(*_row)>::*_name,
             AtlasType _atlas = AtlasType::UIICON) {
  if (_row) _image.SetAtlas(_atlas, (*_row).*_name);
}
}

void ExtensionAtlas::SetCurrencyIcon(AtlasImage& _image, CurrencyType _currency, bool _isBig) {
  SetIcon(_image, TableManager::Wealth::GetCurrencyData(_currency),
          _isBig ? &TableData_Currencydata::Icon : &TableData_Currencydata::IconSmall);
}
void ExtensionAtlas::SetAdmissionTicketIcon(AtlasImage& _image, AdmissionTicketType _ticket, bool _isBig) {
  using Row = TableData_Admissionticketdata;
  SetIcon(_image, TableManager::Wealth::GetAdmissionticketData(_ticket), _isBig ? &Row::Icon : &Row::IconSmall);
}
void ExtensionAtlas::SetPlayableIcon(AtlasImage& _image, int32_t _characterId) {
  SetIcon(_image, TableManager::Actor::FindPlayerCharacterWithID(_characterId), &TableData_Playercharacter::Icon);
}
void ExtensionAtlas::SetNatureIcons(AtlasImage& _element, AtlasImage& _class, const TableData_Playercharacter& _character) {
  if (const auto row = TableManager::Wealth::GetElementBasic(_character.Element)) _element.SetAtlas(AtlasType::UIICON, row->Icon);
  if (const auto row = TableManager::Wealth::GetUnitClassBasic(_character.Class)) _class.SetAtlas(AtlasType::UIICON, row->Icon);
}
void ExtensionAtlas::SetSkillIcon(AtlasImage& _image, int32_t _skillId) {
  SetIcon(_image, TableManager::Skill::FindSkillBaseWithID(_skillId), &TableData_Skillbase::Icon);
}
void ExtensionAtlas::SetGiftIcon(AtlasImage& _image, int32_t _giftId) {
  SetIcon(_image, TableManager::Companion::GetCompanionGift(_giftId), &TableData_Companiongift::Icon);
}
void ExtensionAtlas::SetEquipmentIcon(AtlasImage& _image, int32_t _equipmentId) {
  SetIcon(_image, TableManager::Equipment::GetEquipmentBasic(_equipmentId), &TableData_Equipmentbasic::Icon);
}

void ExtensionAtlas::SetGradeIcon(AtlasImage& _image, GeneralGradeType _grade, bool _hidesWithoutIcon, bool _isBig) {
  const auto row = TableManager::Wealth::GetGradeBasic(_grade);
  SetIcon(_image, row, _isBig ? &TableData_Gradebasic::BigIcon : &TableData_Gradebasic::Icon);
  if (row && _hidesWithoutIcon) _image.SetActive(!row->Icon.empty());
}
void ExtensionAtlas::SetGradeBackground(AtlasImage& _image, GeneralGradeType _grade) {
  SetIcon(_image, TableManager::Wealth::GetGradeBasic(_grade), &TableData_Gradebasic::Background, AtlasType::UICONTENTS);
}
void ExtensionAtlas::SetGradeFrame(AtlasImage& _image, GeneralGradeType _grade) {
  SetIcon(_image, TableManager::Wealth::GetGradeBasic(_grade), &TableData_Gradebasic::Frame, AtlasType::UICONTENTS);
}
void ExtensionAtlas::SetSkillGradeFrame(AtlasImage& _image, GeneralGradeType _grade) {
  SetIcon(_image, TableManager::Wealth::GetGradeBasic(_grade), &TableData_Gradebasic::SkillFrame, AtlasType::UICONTENTS);
}

void ExtensionAtlas::SetEquipGradeColor(AtlasImage& _image, GeneralGradeType _grade, float _opacity) {
  switch (_grade) {
    case GeneralGradeType::N: _image.SetColor({0x3e, 0x6d, 0x0f}); break;
    case GeneralGradeType::R: _image.SetColor({0x0e, 0x48, 0x8f}); break;
    case GeneralGradeType::SR: _image.SetColor({0x41, 0x16, 0x5e}); break;
    case GeneralGradeType::SSR:
    case GeneralGradeType::UR: _image.SetColor({0x8f, 0x52, 0x08}); break;
    default: break;
  }
  _image.SetOpacity(_opacity);
}
