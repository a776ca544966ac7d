#include "engine/skeleton/player_skeleton.hpp"

#include "balance/index/equipment.hpp"
#include "balance/index/skins.hpp"
#include "balance/skin_tables.hpp"
#include "engine/skeleton/skeleton_data_load_manager.hpp"

namespace {
constexpr const char *DefaultBody = "pc_skin01", *DefaultWeapon = "weapon/01", *Weapons = "CommonWeapon";
constexpr const char *Open = "weapon_open", *Close = "weapon_close";  // slots: one for each style

std::string SkinName(int32_t _id) {
  const auto row = TableManager::Skin::GetSkinBasicWithID(_id);
  return row ? row->Skin : "";
}

const Skin* Hold(Skeleton& _body, const std::string& _weaponSkinName, std::initializer_list<const char*> _slots) {
  const Skeleton::Data weapons = SkeletonDataLoadManager::Instance().GetSkeletonData(Weapons);
  const Skin* weapon = weapons ? weapons->FindSkin(_weaponSkinName) : nullptr;
  if (weapons && !weapon) weapon = weapons->FindSkin(DefaultWeapon);
  Skin skin = _body.GetSkin();
  for (const char* slot : _slots) {
    const int to = _body.GetData()->FindSlot(slot), from = weapons ? weapons->FindSlot(slot) : -1;
    const Attachment* held = weapon && to >= 0 && from >= 0 ? weapon->Find(static_cast<size_t>(from), slot) : nullptr;
    if (held) skin.Set(static_cast<size_t>(to), *held);
  }
  _body.SetSkin(std::move(skin));
  return &_body.GetSkin();
}

const Skin* HoldEquipment(Skeleton& _body, int32_t _weaponID, const char* _slot) {
  const auto row = TableManager::Equipment::GetEquipmentBasic(_weaponID);
  return row && _body.GetData() ? Hold(_body, row->Skin, {_slot}) : nullptr;
}
}

const Skin* Utils::SetPlayerSkeleton(Skeleton& _body, int32_t _bodySkinID, int32_t _weaponSkinID) {
  return SetPlayerSkeleton(_body, SkinName(_bodySkinID), SkinName(_weaponSkinID));
}

const Skin* Utils::SetPlayerSkeleton(Skeleton& _body, const std::string& _bodySkinName, const std::string& _weaponSkinName) {
  const Skeleton::Data body = SkeletonDataLoadManager::Instance().GetSkeletonData(_bodySkinName.empty() ? DefaultBody : _bodySkinName);
  if (!body) return nullptr;
  const std::string playing = _body.animation.Name();
  const bool isLoop = _body.animation.IsLoop();
  _body.SetData(body);
  if (!playing.empty()) _body.animation.Play(playing, isLoop);
  return Hold(_body, _weaponSkinName, {Open, Close});
}

const Skin* Utils::SetPlayerSkeleton_WeaponOpen(Skeleton& _body, int32_t _weaponID) { return HoldEquipment(_body, _weaponID, Open); }
const Skin* Utils::SetPlayerSkeleton_WeaponClose(Skeleton& _body, int32_t _weaponID) { return HoldEquipment(_body, _weaponID, Close); }
const Skin* Utils::SetPlayerSkeleton_WeaponAll(Skeleton& _body, int32_t _weaponID) {
  SetPlayerSkeleton_WeaponOpen(_body, _weaponID);
  return SetPlayerSkeleton_WeaponClose(_body, _weaponID);
}
