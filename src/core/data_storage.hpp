#pragma once
#include "balance/common_enums.hpp"
#include "core/quality.hpp"
#include "core/stored.hpp"
#include "net/protocol/enums.hpp"

// What the game keeps on this computer between runs: each value with its name and default, some of them for each account.
namespace DataStorage {
constexpr bool OfPlayer = true;

namespace Option_Settings {
ENUM(OptionLowBatteryType, (Off, 35791000) (Minutes10, 10) (Minutes5, 5));  // minutes without a touch; Off never comes

STORED(LoadGraphicsQualityType, SaveGraphicsQualityType, GraphicQualityType, "OPTION_GRAPHICS_QUALITY", GraphicQualityType::High);
STORED(LoadFpsType, SaveFpsType, BattleFrameTarget, "OPTION_FPS", BattleFrameTarget::Frame_60);
STORED(LoadDamageView, SaveDamageView, bool, "OPTION_DAMAGE_VIEW", true);
STORED(LoadCameraShake, SaveCameraShake, bool, "OPTION_CAMERA_SHAKE", true);
STORED(LoadLowBatteryType, SaveLowBatteryType, OptionLowBatteryType, "OPTION_LOWBATTERY_MODE", OptionLowBatteryType::Minutes10);
STORED(LoadReview, SaveReview, bool, "REVIEW_POPUP", false, OfPlayer);     // was shown
STORED(LoadLetters, SaveLetters, bool, "LETTERS_TOAST", false, OfPlayer);  // were explained
STORED(LoadOpening, SaveOpening, bool, "OPENING_POPUP", false);            // was shown
STORED(LoadPrivacy, SavePrivacy, bool, "SETTING_PRIVACY", false);          // is given

LanguageCode LoadLanguageCode();  // the computer's language at the first start, English for a text that is none
void SaveLanguageCode(LanguageCode _code);
}

namespace Option_Sound {
constexpr Stored<float> BGMVolume{"option_bgm_volume", 1}, EffectVolume{"option_effect_volume", 1};
inline float LoadBGMVolume() { return BGMVolume.Read(); }
inline float LoadEffectVolume() { return EffectVolume.Read(); }
void SaveBGMVolume(float _volume);  // these two are heard at once
void SaveEffectVolume(float _volume);
STORED(LoadVoiceVolume, SaveVoiceVolume, float, "option_voice_volume", 1);
void ApplyOption();  // music and effects take their stored volumes
}

namespace UserInterfaceCache {
ENUM(CharacterStatusMultiplyType, (One, 1) (Ten, 10) (Twenty, 20) (Fifty, 50));

STORED(LoadGeneralMultiply, SaveGeneralMultiply, CharacterStatusMultiplyType, "CHARACTER_STATUS_GENERAL_MULTIPLY",
       CharacterStatusMultiplyType::One, OfPlayer);
STORED(LoadEnchantMultiply, SaveEnchantMultiply, CharacterStatusMultiplyType, "CHARACTER_STATUS_ENCHANT_MULTIPLY",
       CharacterStatusMultiplyType::One, OfPlayer);
STORED(LoadAbilityWarning, SaveAbilityWarning, bool, "CHARACTER_STATUS_ABILITY_WARNING", false);
STORED(LoadSleepIllust, SaveSleepIllust, int32_t, "SLEEP_MOVE_ILLUST", 0, OfPlayer);
}
}
