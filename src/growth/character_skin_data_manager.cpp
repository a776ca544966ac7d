#include "growth/character_skin_data_manager.hpp"

#include "core/screens.hpp"
#include "engine/assets/localize_manager.hpp"
#include "growth/player_growth.hpp"
#include "growth/rules/collections.hpp"

int32_t CharacterSkinDataManager::GetEquipSkinID(SkinType _type) const {
  const GrowthState& state = PlayerGrowth::Instance().state;
  const SCustomize& looks = state.player.customize;
  if (_type == SkinType::Cloth) return looks.clothskinid > 0 ? looks.clothskinid : DEFAULT_CLOTH_ID;
  if (_type != SkinType::Weapon) return 0;
  return looks.weaponskinid > 0 ? looks.weaponskinid : std::max(Growth::ValueOf(state.playercharacter.equipids, EquipmentType::Weapon), 1);
}

bool CharacterSkinDataManager::IsUseSkin(SkinType _type, int32_t _id) const {
  return (_type == SkinType::Cloth && _id == DEFAULT_CLOTH_ID) || Growth::OwnsLook(PlayerGrowth::Instance().state, _type, _id);
}

void CharacterSkinDataManager::Send_SetSkinId(SkinType _type, int32_t _id, Action<> _callback) {
  if (!IsUseSkin(_type, _id)) {
    const char* text = _type == SkinType::Weapon ? "ui_skin_s_toast_unuse_weapon_equip" : "ui_skin_s_toast_unuse_cloth_equip";
    Screens::Get().Toast(LocalizeManager::Instance().GetLocalizeStr(text), 2);
    _callback();
    return OnChangeSkinDataEvent.Raise();
  }
  ReqPlayerSetSkinId request;
  request.skintype = _type;
  request.skinid = _id == DEFAULT_CLOTH_ID ? 0 : _id;
  const auto take = [_callback](const ResPlayerSetSkinId& _reply) {
    SCustomize& looks = PlayerGrowth::Instance().state.player.customize;
    looks.weaponskinid = _reply.weaponskinid;
    looks.clothskinid = _reply.clothskinid;
    _callback();
    OnChangeSkinDataEvent.Raise();
  };
  PlayerGrowth::Instance().Ask(Player_SetSkinId, request, {this, take});
}
