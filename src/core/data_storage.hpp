#pragma once
#include "balance/common_enums.hpp"
#include "core/quality.hpp"
#include "net/protocol/enums.hpp"

// What the game keeps on this computer between runs: each value with its name, its default and who it belongs to. Saving
// makes it durable at once.
namespace DataStorage {
namespace Option_Settings {
ENUM(OptionLowBatteryType, (Off, 35791000) (Minutes10, 10) (Minutes5, 5));  // minutes without a touch; Off never comes

GraphicQualityType LoadGraphicsQualityType();
BattleFrameTarget LoadFpsType();
bool LoadDamageView();
bool LoadCameraShake();
OptionLowBatteryType LoadLowBatteryType();
LanguageCode LoadLanguageCode();  // the computer's language at the first start, English for a text that is none
bool LoadReview();
bool LoadLetters();
bool LoadOpening();
bool LoadPrivacy();

void SaveGraphicsQualityType(GraphicQualityType _type);
void SaveFpsType(BattleFrameTarget _type);
void SaveDamageView(bool _isOn);
void SaveCameraShake(bool _isOn);
void SaveLowBatteryType(OptionLowBatteryType _type);
void SaveLanguageCode(LanguageCode _code);
void SaveReview(bool _wasShown);
void SaveLetters(bool _wereExplained);
void SaveOpening(bool _wasShown);
void SavePrivacy(bool _isGiven);
}

namespace Option_Sound {
constexpr float Default_BGMVolume = 1, Default_EffectVolume = 1, Default_VoiceVolume = 1;
float LoadBGMVolume();
float LoadEffectVolume();
float LoadVoiceVolume();
void ApplyOption();                 // music and effects take their stored volumes
void SaveBGMVolume(float _volume);  // these two are heard at once
void SaveEffectVolume(float _volume);
void SaveVoiceVolume(float _volume);
}

namespace UserInterfaceCache {
ENUM(CharacterStatusMultiplyType, (One, 1) (Ten, 10) (Twenty, 20) (Fifty, 50));

CharacterStatusMultiplyType LoadGeneralMultiply();
CharacterStatusMultiplyType LoadEnchantMultiply();
bool LoadAbilityWarning();
int32_t LoadSleepIllust();
void SaveGeneralMultiply(CharacterStatusMultiplyType _type);
void SaveEnchantMultiply(CharacterStatusMultiplyType _type);
void SaveAbilityWarning(bool _isOn);
void SaveSleepIllust(int32_t _id);
}
}
