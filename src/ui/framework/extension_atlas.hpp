#pragma once
#include "balance/character_tables.hpp"
#include "balance/enums.hpp"
#include "engine/ui/atlas_image.hpp"

// The pictures that tables name for things. A thing that no table has leaves the picture as it is.
namespace ExtensionAtlas {
void SetCurrencyIcon(AtlasImage& _image, CurrencyType _currency, bool _isBig);
void SetAdmissionTicketIcon(AtlasImage& _image, AdmissionTicketType _ticket, bool _isBig);
void SetPlayableIcon(AtlasImage& _image, int32_t _characterId);
void SetNatureIcons(AtlasImage& _element, AtlasImage& _class, const TableData_Playercharacter& _character);
void SetSkillIcon(AtlasImage& _image, int32_t _skillId);
void SetGiftIcon(AtlasImage& _image, int32_t _giftId);
void SetEquipmentIcon(AtlasImage& _image, int32_t _equipmentId);

void SetGradeIcon(AtlasImage& _image, GeneralGradeType _grade, bool _hidesWithoutIcon, bool _isBig);
void SetGradeBackground(AtlasImage& _image, GeneralGradeType _grade);
void SetGradeFrame(AtlasImage& _image, GeneralGradeType _grade);
void SetSkillGradeFrame(AtlasImage& _image, GeneralGradeType _grade);
void SetEquipGradeColor(AtlasImage& _image, GeneralGradeType _grade, float _opacity);
}
