#pragma once
#include "core/button_sound.hpp"

// What sounds when.
namespace Helper_Sound {
inline void Play_MainPopupOpenSFX() { Play(ButtonSound::sfx_ui_main_popup_open); }
inline void Play_PopupOpenSFX() { Play(ButtonSound::sfx_ui_popup_open); }
inline void Play_PopupCloseSFX() { Play(ButtonSound::sfx_ui_popup_close); }
inline void Play_ButtonTapSFX() { Play(ButtonSound::sfx_ui_tap_btn); }
inline void Play_BtnSFX() { Play(ButtonSound::sfx_ui_btn); }
inline void Play_StyleSwapSFX() { Play(ButtonSound::sfx_ui_style_change); }
inline void Play_OnOffSFX() { Play(ButtonSound::sfx_ui_on_off); }
inline void Play_CheckSFX() { Play(ButtonSound::sfx_ui_check); }
inline void Play_ActiveSFX() { Play(ButtonSound::sfx_ui_active); }
inline void Play_AwakeSFX() { Play(ButtonSound::sfx_ui_awaken); }
inline void Play_Disassemble() { Play(ButtonSound::sfx_ui_diassemble); }
inline void Play_DungeonEntrySFX() { Play(ButtonSound::sfx_ui_dungeon_entry); }
inline void Play_SceneChangeSFX() { Play(ButtonSound::sfx_ui_sence_change); }
inline void Play_GameEntrySFX() { Play(ButtonSound::sfx_ui_game_entry); }
inline void Play_LockSFX() { Play(ButtonSound::sfx_ui_lock); }
inline void Play_RenewSFX() { Play(ButtonSound::sfx_ui_renew); }
inline void Play_ApplySFX() { Play(ButtonSound::sfx_ui_apply); }
inline void Play_EquipSFX() { Play(ButtonSound::sfx_ui_equip); }
inline void Play_RemoveSFX() { Play(ButtonSound::sfx_ui_remove); }
inline void Play_SlotSelectSFX() { Play(ButtonSound::sfx_ui_slot_select); }
inline void Play_DeleteSFX() { Play(ButtonSound::sfx_ui_delete); }
inline void Play_ComposeSFX() { Play(ButtonSound::sfx_ui_compose); }
inline void Play_LevelUpSFX() { Play(ButtonSound::sfx_ui_level_up); }
inline void Play_GetSFX() { Play(ButtonSound::sfx_ui_get); }
inline void Play_Buy() { Play(ButtonSound::sfx_ui_buy); }
inline void Play_DirectPresentSFX() { Play(ButtonSound::sfx_direct_present); }
inline void Play_DirectRewardSFX() { Play(ButtonSound::sfx_direct_reward); }
inline void Play_DirectGachaSFX() { Play(ButtonSound::sfx_direct_gacha); }
inline void Play_DirectGachaAniSFX() { Play(ButtonSound::sfx_direct_gacha_ani); }
inline void Play_DirectGachaSSRSFX() { Play(ButtonSound::sfx_dircet_ssr_skill); }
inline void Play_DirectGachaURSFX() { Play(ButtonSound::sfx_dircet_ur_skill); }
}
