#pragma once
#include "base/record.hpp"

// The words that tables of many domains share. Numbers travel to the server and stand in saved rewards: never renumber.
namespace TableData::Common {
ENUM(GeneralGradeType,
  (None, 0) (N) (NN) (R) (RR) (SR) (SSR) (UR) (UUR) (LR) (LLR) (N_TextNone) (NN_TextNone) (R_TextNone) (RR_TextNone) (SR_TextNone)
  (SSR_TextNone) (UR_TextNone) (UUR_TextNone) (LR_TextNone) (LLR_TextNone));
ENUM(LimitType, (Limited, 0) (Unlimited));
ENUM(WealthType,
  (None, 0) (Equip) (Currency) (Item) (AdmissionTicket) (Event) (Skill) (Companion) (DropPool) (CompanionGift) (ManaStone) (Relic)
  (StatusIncreaseBooster) (ItemBox) (ToolItem) (Skin) (End));
ENUM(CurrencyCategoryType, (None, 0) (Currency) (Ticket) (Event) (Length));
ENUM(CurrencyType,
  (None, 0) (Cash) (FreeCash) (PaidCash) (Gold) (Exp) (BasicStatusLevel) (SkillLevel) (EquipmentLevel) (CompanionLevelGoods)
  (SeasonDungeonBuff) (Fragment) (CommonReroll) (RelicGacha) (MagicCrystal) (AD) (WeaponSummonTicket) (ArmorSummonTicket)
  (SkillSummonTicket) (Mileage) (BossBattleToken) (Jewel_Dust) (CompanionTranscendence) (ProficiencyGoods) (PlayerVsPlayerGoods)
  (ConstellationGoods) (End));
ENUM(AdmissionTicketType,
  (None, 0) (SeasonDungeonAdmissionTicket) (EquipmentDungeonAdmissionTicket) (GrowDungeonAdmissionTicket)
  (RelicDungeonAdmissionTicket) (JewelDungeonAdmissionTicket) (OverleapDungeonAdmissionTicket) (CompanionDungeonAdmissionTicket)
  (PlayerVsPlayerAdmissionTicket));
ENUM(ContentsType,
  (None, 0) (Stage) (Trial) (BossBattle) (SeasonDungeon) (EquipmentDungeon) (GrowDungeon) (RelicDungeon) (JewelDungeon)
  (OverleapDungeon) (CompanionDungeon) (CharacterInfo) (SkillInfo) (EquipmentInfo) (TotalPower) (PlayerVsPlayer) (OverleapStatus)
  (AwakenPower) (Jewel) (Relic) (AdBuff) (Shop) (Gacha) (GachaArmor) (GachaSkill) (Proficiency) (Transcendence) (Skin)
  (Constellation) (End));
ENUM(LinkType,
  (None, 0) (Main) (CharacterStatusPopup_0) (CharacterStatusPopup_1) (CharacterStatusPopup_2) (CharacterEquipmentPopup_0)
  (CharacterEquipmentPopup_1) (CharacterEquipmentPopup_2) (SkillMainPopup_0) (SkillMainPopup_1) (CompanionPopup) (GachaPopup_Weapon)
  (GachaPopup_Armor) (GachaPopup_Skill) (RankPopup) (PostPopup) (WorldBossPopup) (OverleapDungeonPopup) (CompanionDungeonPopup)
  (GrowDungeonPopup) (EquipmentDungeonPopup) (RelicDungeonPopup) (JewelDungeonPopup) (QuestDailyPopup) (QuestWeeklyPopup) (Buff)
  (StagePopup) (BattleMenuPopup) (EventBannerListPopup) (ShopPopup_Normal) (ShopPopup_Mileage) (ShopPopup_BossBattle)
  (ShopPopup_NormalPackage) (ShopPopup_Event) (ShopPopup_Special) (GamePassPopup) (SurpriseShopPopup) (QuestEventPopup_Basic)
  (QuestEventPopup_Simple) (OptionPopup_Account) (ProficiencyPopup) (ConstellaPopup) (ClothPopup) (PVPPopup));
ENUM(UnitType, (None, 0) (Player) (Companion) (NormalMonster) (BossMonster));
ENUM(ElementType, (None, 0) (Fire) (Water) (Air) (Earth) (End));
ENUM(UnitClassType, (None, 0) (Assassin) (Warrior) (Ranger) (Magician) (End));
ENUM(DurationType, (None, 0) (Daily) (Weekly) (Monthly) (Length));
ENUM(RankingConditionType, (None, 0) (AbsoluteValue) (RelativeValue) (Length));
ENUM(BossBattleGradeType, (None, 0) (Bronze) (Silver) (Gold) (Platinum) (Diamond) (Master) (GrandMaster) (Legend));
ENUM(RankType, (None, 0) (Power) (Progress) (Point));
ENUM(RankTierType,
  (None, 0) (GradeBronze) (GradeSilver) (GradeGold) (GradePlatinum) (GradeDiamond) (GradeMaster) (GradeGrandMaster) (GradeLegend));
ENUM(CommonBadgeType, (None, 0) (New) (Hot));
ENUM(ToolItemType, (None, 0) (ADRemove) (OfflineReward));
}

using TableData::Common::AdmissionTicketType;
using TableData::Common::BossBattleGradeType;
using TableData::Common::CommonBadgeType;
using TableData::Common::ContentsType;
using TableData::Common::CurrencyCategoryType;
using TableData::Common::CurrencyType;
using TableData::Common::DurationType;
using TableData::Common::ElementType;
using TableData::Common::GeneralGradeType;
using TableData::Common::LinkType;
using TableData::Common::RankingConditionType;
using TableData::Common::RankTierType;
using TableData::Common::RankType;
using TableData::Common::ToolItemType;
using TableData::Common::UnitClassType;
using TableData::Common::UnitType;
using TableData::Common::WealthType;
