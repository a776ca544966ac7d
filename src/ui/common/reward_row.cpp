#include "ui/common/reward_row.hpp"

#include "engine/ui/layouts.hpp"
#include "ui/common/reward_slot.hpp"

void ShowRewardSlots(Node& _parent, const List<WealthValue>& _rewards) {
  const std::vector<Ref<ItemRewardSlot>> slots = _parent.GetInChildren<ItemRewardSlot>(true);
  for (size_t i = 0; i < std::max(slots.size(), _rewards.size()); i++) {
    const Ref<ItemRewardSlot> slot = i < slots.size() ? slots[i] : Layouts::Get().Make("ItemRewardSlot", _parent).Get<ItemRewardSlot>();
    slot->GetNode().SetActive(i < _rewards.size());
    if (i < _rewards.size()) slot->Initialize(_rewards[i]);
  }
}
