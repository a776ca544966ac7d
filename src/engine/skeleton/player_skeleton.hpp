#pragma once
#include "engine/skeleton/skeleton.hpp"

// The hero is put together from two figures, so that every weapon goes with all clothes: clothes are a body of their own, and
// the weapon in its hand comes from the figure that holds all weapons.
namespace Utils {
// Keeps what the body was playing. Returns what it wears now, or null if there is no such body, which leaves it as it was.
const Skin* SetPlayerSkeleton(Skeleton& _body, int32_t _bodySkinID, int32_t _weaponSkinID);
const Skin* SetPlayerSkeleton(Skeleton& _body, const std::string& _bodySkinName,
                              const std::string& _weaponSkinName);  // empty: the first ones

// Only the weapon changes, by its number among the equipment: as a blade, as a staff, or both. Null without such a weapon.
const Skin* SetPlayerSkeleton_WeaponOpen(Skeleton& _body, int32_t _weaponID);
const Skin* SetPlayerSkeleton_WeaponClose(Skeleton& _body, int32_t _weaponID);
const Skin* SetPlayerSkeleton_WeaponAll(Skeleton& _body, int32_t _weaponID);
}
