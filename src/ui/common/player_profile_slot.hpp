#pragma once
#include "engine/scene/opt.hpp"
#include "engine/ui/atlas_image.hpp"
#include "net/protocol/player_states.hpp"

// What a player looks like wherever somebody sees him.
struct PlayerProfileData {
  int32_t characterid = 0;
  PlayerProfileData() = default;
  explicit PlayerProfileData(int32_t _characterid) : characterid(_characterid) {}
  explicit PlayerProfileData(const SPlayerMini& _player) : characterid(_player.customize.profileid) {}
  explicit PlayerProfileData(const SRank& _rank) : PlayerProfileData(_rank.player) {}
};

// The portrait of a player or a companion.
class PlayerProfileSlot : public Component {
 public:
  void Initialize(const PlayerProfileData& _data);
  void InitializeCompanion(int32_t _companionId);

  FIELDS(PlayerProfileSlot, Component, (Opt<AtlasImage>, m_frame) (Opt<AtlasImage>, m_background) (Ref<AtlasImage>, m_character));
};
