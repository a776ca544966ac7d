#include "modes/stage_loadout.hpp"

#include "base/json.hpp"
#include "battle/battle_manager.hpp"
#include "core/time_manager.hpp"
#include "growth/player_growth.hpp"
#include "growth/rules/snapshot.hpp"

namespace {
template <class Record>
bool AreSame(const Record& _a, const Record& _b) {
  return ToJson(_a) == ToJson(_b);
}
std::vector<int32_t> Ids(const SVerifyPlayer& _player) {
  std::vector<int32_t> ids;
  for (const SVerifyCompanion& companion : _player.companions) ids.insert(ids.end(), {companion.slot, companion.unitID});
  return ids;
}
}

StageLoadout::StageLoadout() { PlayerGrowth::OnChangeEvent.Add(this, &StageLoadout::OnChange); }

const SVerifyPlayer& StageLoadout::Renew() {
  const GrowthState& state = PlayerGrowth::Instance().state;
  m_player = Growth::Snapshot(state, Growth::EntryPreset(state, "", ContentsType::Stage), static_cast<int32_t>(TeamForce::Force1),
                              TimeManager::Instance().GetServerNow());
  return m_player;
}

// A kill may be what raised him: the fight sees it after its frame, and many changes at once.
void StageLoadout::OnChange() {
  if (std::exchange(m_isDue, true)) return;
  BattleManager::Instance().RunAfterFrame(Action<>(this, &StageLoadout::Apply));
}

void StageLoadout::Apply() {
  m_isDue = false;
  BattleManager& battle = BattleManager::Instance();
  if (!battle.IsStageMode() || battle.CurrentBattleState == BattleState::None) return;
  const SVerifyPlayer before = std::move(m_player);
  battle.loadout.Load({&Renew()});
  if (Ids(before) != Ids(m_player)) SwapCompanions();

  const auto hero = battle.field.PlayerUnit();
  if (!hero || hero->IsDeath()) return;
  if (!AreSame(before.presetSkills, m_player.presetSkills)) hero->OnChangePresetData();
  if (!AreSame(before.skills, m_player.skills)) hero->AddEquipSkills();
  if (before.weaponSkinID != m_player.weaponSkinID || before.clothSkinID != m_player.clothSkinID) hero->RenewSkin();
  hero->RenewStat_Default();
}

// Those who stay keep fighting, perhaps at another place beside the hero.
void StageLoadout::SwapCompanions() {
  BattleManager& battle = BattleManager::Instance();
  const auto hero = battle.field.PlayerUnit();
  if (!hero) return;  // all will come with him
  std::vector<Ref<UnitBase_Companion>> leaving;
  for (Ref<UnitBase_Companion>& companion : battle.field.CompanionUnits)
    if (companion) leaving.push_back(std::exchange(companion, {}));
  for (int32_t slot = 0; slot < ConstantsBattle::COMPANION_SLOT_COUNT; slot++) {
    const int32_t id = battle.loadout.GetCompanionID(TeamForce::Force1, slot);
    const auto staying = std::ranges::find_if(leaving, [id](const auto& _companion) { return _companion->ID == id; });
    if (staying != leaving.end()) {
      (*staying)->CompanionIndex = slot;
      battle.field.CompanionUnits[static_cast<size_t>(slot)] = *staying;
      leaving.erase(staying);
    } else if (UnitBase_Companion* companion = id ? battle.field.SpawnUnit_Companion(id, slot, TeamForce::Force1) : nullptr) {
      companion->SetPosition(hero->RootPosition);
    }
  }
  for (const Ref<UnitBase_Companion>& companion : leaving) battle.field.RemoveUnit(*companion);
}
