#include "late_account.hpp"

#include "balance/index/actors.hpp"
#include "balance/index/companions.hpp"
#include "balance/index/equipment.hpp"
#include "balance/index/jewels.hpp"
#include "balance/index/overleap.hpp"
#include "balance/index/relics.hpp"
#include "balance/index/skills.hpp"
#include "balance/index/skins.hpp"
#include "balance/index/status.hpp"
#include "balance/index/table_manager.hpp"

using namespace TableManager;

GrowthState LateAccount() {
  GrowthState state;
  SCharacter& hero = state.playercharacter;
  hero.lv = 500;
  hero.overleaplv = Overleap::GetOverleapSettingValue_Int(OverleapSettingType::OverleapMaxLevelLock) - 1;
  for (const auto& row : Status::GetBasicStatusGrowthList()) hero.statuslv[row.SetStatus] = row.MaxStatusLevel - 1;
  for (const auto& row : Overleap::GetEnchantStatusList()) hero.enchantlv[row.StatusType] = row.EnchantMaxLevel * hero.overleaplv;
  for (const auto& row : Equipment::GetEquipmentBasicList()) {
    SEquip& equip = Growth::ItemOf(state.equips, row.ID);
    equip.awaken = row.MaxAwaken;
    equip.lv = Equipment::GetEquipmentAwaken(equip.awaken)->MaxLevel - 1;
    equip.mhold = 1;
    hero.equipids[row.Type] = row.ID;
  }
  for (const auto& row : Skill::GetSkillBaseList()) Growth::ItemOf(state.skills, row.ID).lv = 50;
  for (const auto& row : Actor::GetCompanionCharacterList()) Growth::ItemOf(state.companions, row.ID).lv = 77;
  for (const auto& row : Relic::GetRelicList()) Growth::ItemOf(state.relics, row.ID).lv = row.MaxLevel - 1;
  for (const auto& row : Jewel::GetJewelList()) Growth::ItemOf(state.jewels, row.ID).lv = 87;
  for (const auto& row : Proficiency::GetProficiencyBasicList()) state.proficiency.levels[row.ID] = 33;
  for (const auto& row : Skin::GetSkinBasicList()) state.holdingskin.skinids.push_back(row.ID);
  for (const auto& row : Constellation::GetConstellationBaseList()) Growth::ItemOf(state.constellations, row.ID).star = 5;
  SCompanionPresetData& together = state.preset.companion.Edit().emplace_back();
  together.contents = static_cast<int32_t>(ContentsType::Stage);
  together.items = {state.companions[0].tableid, state.companions[1].tableid, state.companions[2].tableid};
  state.currency[CurrencyType::EquipmentLevel] = BigInteger::Pow10(30);
  return state;
}
