#include "engine/skeleton/player_skeleton.hpp"

#include "balance/index/skins.hpp"
#include "balance/skin_tables.hpp"
#include "engine/skeleton/skeleton_data_load_manager.hpp"

namespace {
constexpr const char *DefaultBody = "pc_skin01", *DefaultWeapon = "weapon/01", *Weapons = "CommonWeapon";
constexpr const char* WeaponSlots[] = {"weapon_open", "weapon_close"};

std::string SkinName(int32_t _id) {
  const auto row = TableManager::Skin::GetSkinBasicWithID(_id);
  return row ? row->Skin : "";
}
}

const Skin* Utils::SetPlayerSkeleton(Skeleton& _body, int32_t _bodySkinID, int32_t _weaponSkinID) {
  return SetPlayerSkeleton(_body, SkinName(_bodySkinID), SkinName(_weaponSkinID));
}

const Skin* Utils::SetPlayerSkeleton(Skeleton& _body, const std::string& _bodySkinName, const std::string& _weaponSkinName) {
  SkeletonDataLoadManager& figures = SkeletonDataLoadManager::Instance();
  const Skeleton::Data body = figures.GetSkeletonData(_bodySkinName.empty() ? DefaultBody : _bodySkinName);
  const Skeleton::Data weapons = figures.GetSkeletonData(Weapons);
  if (!body) return nullptr;

  const std::string playing = _body.animation.Name();
  const bool isLoop = _body.animation.IsLoop();
  _body.SetData(body);
  if (!playing.empty()) _body.animation.Play(playing, isLoop);

  const Skin* weapon = weapons ? weapons->FindSkin(_weaponSkinName) : nullptr;
  if (weapons && !weapon) weapon = weapons->FindSkin(DefaultWeapon);
  Skin skin = _body.GetSkin();
  for (const char* slot : WeaponSlots) {
    const int to = body->FindSlot(slot), from = weapons ? weapons->FindSlot(slot) : -1;
    const Attachment* held = weapon && to >= 0 && from >= 0 ? weapon->Find(static_cast<size_t>(from), slot) : nullptr;
    if (held) skin.Set(static_cast<size_t>(to), *held);
  }
  _body.SetSkin(std::move(skin));
  return &_body.GetSkin();
}
