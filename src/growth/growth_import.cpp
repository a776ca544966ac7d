#include "growth/character_skin_data_manager.hpp"
#include "growth/companion_data_manager.hpp"
#include "growth/constellation_data_manager.hpp"
#include "growth/currency_data_manager.hpp"
#include "growth/equipment_data_manager.hpp"
#include "growth/growth_in_battle.hpp"
#include "growth/jewel_data_manager.hpp"
#include "growth/overleap_data_manager.hpp"
#include "growth/player_growth.hpp"
#include "growth/relic_data_manager.hpp"
#include "growth/skill_data_manager.hpp"
#include "growth/status_data_manager.hpp"

// The server's truth in place of what stood here; upgrades that it has not heard of are gone.
void PlayerGrowth::Import(const ResAccountFirst& _reply) {
  GrowthInBattle::Instance();  // from now on a running battle feels every change
  m_queue.clear();
  state.player = _reply.player;
  state.currency = _reply.currency;
  state.ticket = _reply.ticket;
  state.playercharacter = _reply.playercharacter;
  state.equips = _reply.equips;
  state.skills = _reply.skills;
  state.preset = _reply.preset;
  state.companions = _reply.companions;
  state.companiongifts = _reply.companiongifts;
  state.relics = _reply.relics;
  state.jewels = _reply.jewels;
  state.constellations = _reply.constellations;
  state.proficiency = _reply.proficiency;
  state.holdingskin = _reply.holdingskin;
  state.statusboosts = _reply.statusboosts;
  state.stage = _reply.stage;

  for (const auto& [type, amount] : state.currency) CurrencyDataManager::OnChangeCurrencyEvent.Raise(type);
  for (const auto& [type, count] : state.ticket) CurrencyDataManager::OnChangeAdmissionTicketEvent.Raise(type);
  Refresh();
  StatusDataManager::OnChangeLevelEvent.Raise();
  StatusDataManager::OnChangeExperienceEvent.Raise();
  EquipmentDataManager::OnChangeEquipmentDataEvent.Raise();
  for (const SSkill& skill : state.skills) SkillDataManager::OnChangeSkillInformation.Raise(skill.tableid);
  SkillDataManager::OnChangeSkillPresetDataEvent.Raise();
  CompanionDataManager::OnChangeCompanionDataEvent.Raise();
  CompanionDataManager::OnChangeCompanionDataEvent_ForBattle.Raise();
  OverleapDataManager::OnChangeOverleapDataEvent.Raise();
  RelicDataManager::OnChangeRelicEvent.Raise();
  JewelDataManager::OnChangeJewelEvent.Raise();
  ConstellationDataManager::OnChangeConstellationEvent.Raise();
  CharacterSkinDataManager::OnChangeSkinDataEvent.Raise();
}
