#pragma once
#include "net/protocol/growth_states.hpp"
#include "ui/common/companion_card.hpp"

// A companion on somebody's profile, or an empty place there.
class CompanionProfileEntity : public CompanionCard {
 public:
  void Initialize(const SCompanionMini& _data);
  void Release();

  FIELDS(CompanionProfileEntity, CompanionCard, (Ref<Node>, m_profileParent));
};
