#pragma once
#include "balance/common_enums.hpp"

// The words of single domains. Tables name members exactly as written here, odd spellings included.
namespace TableData::Menu {
ENUM(MenuContentsType, (None, 0) (Battle) (Shop) (Gacha) (Quest) (General) (End));
}

namespace TableData::Battle {
ENUM(StyleType, (None, 0) (OneHandMeele) (Magician) (Length));
ENUM(AreaType, (Target, 0) (Circle) (Box) (Ellipse) (Cone));
ENUM(SkillType, (None, 0) (DefaultSkill) (ActiveSkill) (PassiveSkill));
ENUM(ControlType, (Immediately, 0) (DragRotate) (DragPosition));
ENUM(ControlVisual, (None, 0) (Arrow) (Circle) (Box) (Ellipse) (Cone));
ENUM(SentencePosition, (Self, 0) (Target) (Last));
ENUM(SentenceFilter, (Self, 0) (Ally) (AllyAll) (Enemy) (All));
ENUM(TargetType1, (Self, 0) (Ally) (AllyAll) (Enemy));
ENUM(TargetType2, (None, 0) (Last) (Near) (Far) (LowHealthPoint) (Different_Far) (Different_Near) (OnlyPC));
ENUM(AreaRotationType, (None, 0) (Target) (Input));
ENUM(TurnType, (None, 0) (Target) (Left) (Right));
ENUM(DurationEffectType, (None, 0) (Buff) (DeBuff) (CrowdControl) (HardCrowdControl) (Dot_Damage) (Dot_Heal));
ENUM(EffectTargetType, (Caster, 0) (Target) (Hit) (Input));
ENUM(CompanionSkillType, (None, 0) (DefaultSkill) (PassiveSkill1) (PassiveSkill2) (ActiveSkill) (End));
}

namespace TableData::Status {
ENUM(MeasureType, (Percent, 0) (Number) (Point));
ENUM(CalculateType,
  (None, 0) (FinalAttack) (FinalHealth) (FinalAttack_OnlyValue) (FinalHealth_OnlyValue) (FinalEnemyKillHealing_OnlyValue) (Custom)
  (Length));
ENUM(StatusType,
  (None, 0) (Attack) (MaxHealthPoint) (CriticalChance) (CriticalMultiplier) (AttackPercent) (MaxHealthPointPercent)
  (DefaultSkillDamage) (ActiveSkillDamage) (FireAttack) (WaterAttack) (AirAttack) (EarthAttack) (NormalMonsterDamage) (BossDamage)
  (PlayerCharacterDamage) (Damage) (TakeCriticalChance) (TakeCriticalMultiplier) (TakeDefaultSkillDamage) (TakeActiveSkillDamage)
  (FireResist) (WaterResist) (AirResist) (EarthResist) (TakeNormalMonsterDamage) (TakeBossDamage) (TakePlayerCharacterDamage)
  (Reduction) (AllSpeed) (AttackSpeed) (MoveSpeed) (CastingSpeed) (CoolTime) (MinDamage) (MaxDamage) (MoveSpeedPercent)
  (EnemyKillHealing) (AttackLink) (GetExp) (GetGold) (GetEqementChance) (BreakDownDamage) (BreakDownTime) (TakeBreakDownDamage)
  (TakeBreakDownTime) (OneHandMeeleDamage) (MagicianDamage) (OneHandMeeleActiveSkillLevelUp) (MagicianSkillActiveLevelUp)
  (OneHandMeeleDefaultSkillLevelUp) (MagicianDefaultSkillLevelUp) (AllSkillLevelUp) (WeaponEquipAttackPercentIncrease)
  (HatEquipMaxHealthPointPercentIncrease) (TopEquipMaxHealthPointPercentIncrease) (BottomEquipMaxHealthPointPercentIncrease)
  (ShoesEquipMaxHealthPointPercentIncrease) (GloveEquipMaxHealthPointPercentIncrease) (AllActiveSkillLevelUp) (AllDefaultSkillLevelUp)
  (EnemyKillHealingPercent) (AttackPercentPlus) (MaxHealthPointPercentPlus) (EnemyKillHealingPercentPlus) (AttackPercentPlus_2)
  (MaxHealthPointPercentPlus_2) (EnemyKillHealingPercentPlus_2) (AttackPercentPlus_3) (MaxHealthPointPercentPlus_3)
  (EnemyKillHealingPercentPlus_3) (AttackPercentPlus_AD) (MaxHealthPointPercentPlus_AD) (EnemyKillHealingPercentPlus_AD)
  (AttackPercentPlus_4) (MaxHealthPointPercentPlus_4) (EnemyKillHealingPercentPlus_4) (AttackPercentPlus_5)
  (MaxHealthPointPercentPlus_5) (EnemyKillHealingPercentPlus_5) (AttackPercentPlus_6) (MaxHealthPointPercentPlus_6)
  (EnemyKillHealingPercentPlus_6) (AttackPercentPlus_7) (MaxHealthPointPercentPlus_7) (EnemyKillHealingPercentPlus_7)
  (AttackPercentPlus_8) (MaxHealthPointPercentPlus_8) (EnemyKillHealingPercentPlus_8) (AttackPercentPlus_9)
  (MaxHealthPointPercentPlus_9) (EnemyKillHealingPercentPlus_9) (AttackPercentPlus_10) (MaxHealthPointPercentPlus_10)
  (EnemyKillHealingPercentPlus_10) (DefaultSkillDamage_Plus) (ActiveSkillDamage_Plus) (FireAttack_Plus) (WaterAttack_Plus)
  (AirAttack_Plus) (EarthAttack_Plus) (NormalMonsterDamage_Plus) (BossDamage_Plus) (Damage_Plus) (CCResist) (End));
}

namespace TableData::Companion {
ENUM(CompanionProfileType,
  (None, 0) (Profile_Birthday) (Profile_Born) (Profile_BloodType) (Profile_MBTI) (Profile_Height) (Profile_Weight) (Profile_3Size)
  (Profile_Like) (Profile_Hate) (Profile_Hobby) (Profile_Dream) (Profile_1linedesc) (Profile_Desc) (Length));
}

namespace TableData::PVP {
ENUM(PVPSettingType,
  (WinPointValue, 0) (LosePointValue) (ResultCurrencyType) (WinCurrencyValue) (LoseCurrencyValue) (PVPTicketChargeValue)
  (PlacementTestCount) (LosingStreak) (MatchRankingDistance) (PVPTicketChargeCount) (PVPTicketChargeCurrencyType) (EnemyReroll));
}

namespace TableData::Rank {
ENUM(RankPointType, (Power, 0) (Point) (Progress) (Time));
ENUM(TableRankSettingType, (Icon_Rank1, 0) (Icon_Rank2) (Icon_Rank3) (RankingEndTime) (RankingCalculateTime) (RankingPageSize));
}

namespace TableData::Equipment {
ENUM(EquipmentCategory, (None, 0) (Weapon) (Armor) (Accessories));
ENUM(EquipmentType, (None, 0) (Weapon) (Hat) (Top) (Bottom) (Shoes) (Glove) (Rings) (Necklace) (Length));
}

namespace TableData::Proficiency {
ENUM(ProficiencyType, (None, 0) (Equipment) (Skill) (Companion) (Length));
}

namespace TableData::Constellation {
ENUM(ConstellationType,
  (None, 0) (Sheep) (Bull) (Twins) (Crab) (Lion) (Virgin) (Balance) (Scorpion) (Shooter) (Goat) (WaterBottle) (Fish) (Length));
}

namespace TableData::Skin {
ENUM(SkinType, (None, 0) (Weapon) (Cloth) (Length));
}

namespace TableData::Shop {
ENUM(ShopType,
  (NormalShop, 0) (CompanionShop) (CashShop) (NormalPackageShop) (EventShop) (BossBattleShop) (SpecialShop) (MileageShop) (SkinShop));
ENUM(ViewType, (NormalShop, 0) (NormalShop_RealMoney) (CompanionShop) (PackageShop) (SpecialShop) (SkinShop));
ENUM(PriceType, (AD, 0) (Cash) (RealMoney) (Free) (BossBattleToken) (Mileage));
ENUM(LimitType, (None, 0) (Daily) (Weekly) (Month) (OneShot) (Having));
}

namespace TableData::Gacha {
ENUM(GachaType, (Weapon, 0) (Armor) (Skill));
ENUM(GachaSettingType, (ArmorPickUpPercentUp, 0) (SkillGachaFixPoint) (SkillGachaFixGrade) (SkillGachaPickUpRatio));
}

namespace TableData::PurchaseEvent {
ENUM(EventType, (First, 0) (Accumulate));
}

namespace TableData::ADBuff {
ENUM(AdBuffTableSettingType, (AllActiveBuff, 0));
}

namespace TableData::Condition {
ENUM(ConditionType,
  (None, 0) (PlayerCharacterLevel) (Stage) (Date) (PlayerCharacterLevelUp) (PlayerCharacterStatusLevelUpAnyone) (CharacterStatusUp)
  (EnchantStatusLevelUpAnyone) (EnchantStatusLevelUp) (AwakenPowerRenew) (WeaponEquipAnyone) (WeaponLevelUpAnyone)
  (EquipmentEquipAnyone) (EquipmentLevelUpAnyone) (EquipmentAwakenAnyone) (EquipmentComposeAnyone)
  (EquipmentSpecialHoldStatusGetAnyone) (JewelLevelUpAnyone) (RelicLevelUpAnyone) (SkillEquipAnyone) (SkillLevelUpAnyone) (Gacha)
  (MonsterKill) (DungeonPlayAnyone) (DungeonPlay) (DungeonClear) (CompanionEquip) (CompanionLevelUpAnyone) (CompanionLoveGift)
  (CompanionFriendShipLevel) (MainUIEntry) (CompanionDungeonUIEntry) (OverleapGoalStep) (SkillAwakenAnyone) (WeaponEquipGrade)
  (WeaponLevelUpGrade) (SkillAutoActive) (StyleAutoActive) (PostUIEntry) (RankUIEntry) (CompanionActiveAnyone) (CompanionActive)
  (CompanionAwakenAnyone) (CompanionAwaken) (EquipmentAutoEquip) (EquipmentSpecialHoldStatusGetGrade) (SkillEquipGrade)
  (PurchasePackage) (GachaAnyone) (CompanionDungeonStart) (CompanionProfileLevel) (EquipmentCompose) (GameLogin) (QuestClear) (BuffOn)
  (CompanionPossession) (CharacterStatusLevel) (EnchantStatusLevel) (GuideQuestClear) (Update) (ArmorLevelUpAnyone) (ArmorEquipAnyone)
  (CompanionEquipCount) (DungeonClearStep) (NicknameChangeEntry) (CompanionAwakenStep) (Length));
}

namespace TableData::Quest {
ENUM(QuestListType, (None, 0) (QuestGuide) (QuestDaily) (QuestWeekly) (QuestRepeat) (Length));
ENUM(QuestStepType, (None, 0) (NoRepeat) (Repeat) (Length));
ENUM(QuestEmphasisType,
  (None, 0) (BottomStatusButton) (AttackStatusUpgradeButton) (MaxHealthPointStatusUpgradeButton) (MainMenuListBattle) (MainMenuTrial)
  (CharacterLevelUpgradeButton) (BottomEquipmentButton) (Disable1) (EqupmentWearButton_Weapon) (EquipmentUpgradeButton_Weapon)
  (MainTrialButton) (MainSkillAutoButton) (MainStyleAutoButton) (MainMenuOverLeapDungeon) (EquipmentComposeButton)
  (EquipmentAwakeButton) (EquipmentAutoButton) (EquipmentQuickUpgradeButton) (BottomSkillButton) (BottomCompanionButton) (Disable2)
  (SkillEquipButton_OneHandMeele) (SkillUpgradeButton) (SkillAwakeCategory) (SkillAwakeButton) (MainMenuListGeneral) (MainMenuPost)
  (MainMenuEquipmentDungeon) (MainMenuGrowDungeon) (StatusOverleapCategory) (StatusEnchantAttack) (StatusEnchantMaxHealthPoint)
  (OverleapInfomationButton) (OverleapButton) (StatusAwakeCategory) (AwakeButton) (AwakeApplyButton) (MainMenuBoss) (MainMenuRank)
  (CompanionFirstSlot) (CompanionActivateButton) (CompanionEquipButton) (CompanionEquipQuickSlot1) (CompanionUpgradeButton)
  (CompanionCategoryAwake) (CompanionAwakeButton) (MainMenuCompanionDungeon) (CompanionGiftButton) (CompanionFirstGiftButton)
  (CompanionCategoryProfile) (Disable3) (MainMenuListGacha) (GachaShopWeaponTap) (GachaShopArmorTap) (GachaShopSkillTap)
  (GachaShopArmorSelect1) (GachaShopArmorSelect2) (GachaShopArmorSelect_Hat) (GachaShopArmorSelect_Top) (GachaShopArmorSelect_Bottom)
  (GachaShopArmorSelect_Glove) (GachaShopArmorSelect_Shoes) (WeaponGacha10Button) (WeaponGacha30Button) (WeaponGachaADButton)
  (ArmorGacha10Button) (ArmorGacha30Button) (ArmorGachaADButton) (SkillGacha10Button) (SkillGacha30Button) (SkillGachaADButton)
  (SkillInventoryTapOneHandMeele) (SkillInventoryTapMagician) (EnemyKillHealingStatusUpgradeButton) (MainMenuShop)
  (ShopFreeRewardSecondSlot) (BuffFreeButton) (EqupmentWearButton_Armor) (EquipmentUpgradeButton_Armor) (SkillEquipButton_Magician)
  (SkillEquipButton) (EquipmentUpgradeButton) (WeaponInventorySlot_9) (SkillInventorySlot_OneHandMeele_3)
  (SkillAwakeButton_OneHandMeele_3) (WeaponInventorySlot_13) (MainMenuOption) (OptionCategoryAccount) (NicknameChangeBtn) (MainMenuRelicDungeon)
  (EquipmentRelicTab) (RelicDrawButton) (MainMenuJewelDungeon) (EquipmentJewelTab) (JewelUpgradeButton) (MainMenuPlayerVsPlayer)
  (MainMenuSeasonDungeon) (Length));
}

namespace TableData::QuestEvent {
ENUM(QuestEventType, (Basic, 0) (Simple));
ENUM(QuestState, (Continue, 0) (Complete) (TakeEnable));
}

namespace TableData::Event {
ENUM(EventType, (None, 0) (GamePass) (SurpriseShop) (QuestEventBasic) (QuestEventSimple));
ENUM(PeriodType, (None, 0) (Period) (Fix) (Condition));
}

namespace TableData::Dialog {
ENUM(TalkPositionType, (none, 0) (left) (right));
ENUM(FacialType,
  (basic, 0) (normal) (smile) (smile_burst) (smile_bigburst) (angry) (angry_extreme) (contempt) (surprise) (annoyed) (freak)
  (comic_crying) (cry) (unique1) (unique2) (unique3));
}

namespace TableData::Cheat {
ENUM(CheatCategory,
  (Account, 0) (Equipment) (Skill) (Preset) (Companion) (ManaStone) (Contents) (Status) (Currency) (Quest) (Ranking) (Shop));
ENUM(CheatConsoleTabType, (Legacy, 0) (Button));

// What the administrator's console can do. It travels to the server: never rename or renumber.
ENUM(ServerCheatKey,
  (UNKNOWN, 0) (HELP) (FUTURE) (SETCURRENCY) (SETTRIAL) (GETEQUIP) (SETEQUIPAMOUNT) (SETEQUIPLV) (GETSKILL) (SETSKILLAMOUNT)
  (SETSKILLLV) (RESETPRESET) (GETCOMPANION) (SETCOMPANIONAMOUNT) (SETCOMPANIONLV) (GENMANASTONE) (SETOVERLEAPLV) (SETAWAKEPOWER)
  (SETEQUIPAWAKE) (SETEQUIPMAX) (GETGIFT) (SETEQUIPDUNGEONSTAGE) (SETGROWDUNGEONSCORE) (GETRELIC) (SETRELICLV) (SETJEWELLV)
  (SETJEWELRANK) (SETSEASONDUNGEONSTAGE) (SETRELICDUNGEONSTAGE) (SETSKILLAWAKE) (SETSKILLMAX) (SETCOMPANIONAWAKE)
  (SETCOMPANIONLOVE) (SETCOMPANIONMAX) (SETJEWELDUNGEONSTAGE) (SETCONSTELLATIONLV) (SETADMISSIONTICKET) (NOW) (GETWEALTH)
  (SETSEASONBUFFMAXLEVEL) (SETBASICSTATUSLV) (SETOVERLEAPDUNGEONSTAGE) (SETCOMPANIONDUNGEONSTAGE) (SETPING) (PING)
  (SETEQUIPSPECIALHOLD) (SETEQUIPMAXLEVELHOLD) (SETFAKEPLAYER) (SETBOSSBATTLESTAGE) (SETBOSSBATTLESCORE) (GETPOST) (NEWQUEST)
  (CLEARQUEST) (GETRANKPLAYER) (SETRANK) (OPENSHOP) (CLOSESHOP) (CLEANSHOP) (BUYGACHA) (SETGACHALV) (SETDUNGEONID) (SETOFFLINE)
  (OPENPASS) (CLOSEPASS) (CLEANPASS) (CLEANADBUFF) (NEWPLAYER) (SKIPGUIDE) (RUNGACHA) (LOGIN) (UNLOCKSURPRISE) (LOCKSURPRISE)
  (CLOSESURPRISE) (SHOWGUIDE) (SETATTENDANCE) (NEWATTENDANCE) (OPENATTENDANCE) (CLOSEATTENDANCE) (PASSPURCHASE) (OPENHOTTIME)
  (CLOSEHOTTIME) (NEWQEB) (OPENQEB) (CLOSEQEB) (CLEARQEB) (NEWQES) (OPENQES) (CLOSEQES) (CLEARQES) (SAVEPLAYER) (LOADPLAYER)
  (LISTPLAYER) (SETPROFICIENCYLV) (GETSKIN) (NEWSKIN));
}

// Keys of the setting tables.
ENUM(SkillGrowSettingType,
  (SkillMaxLevel, 0) (SkillMaxAwaken) (SkillSentenceEffectBasic) (SkillLevelCostBasic) (SkillHoldStatusBasic)
  (SkillAwakenTransitionCondition) (MonsterSkillLevelDefault) (MonsterSkillAwakenDefault) (CompanionSkillAwakenDefault)
  (PetSkillAwakenDefault));
ENUM(CompanionSettingType,
  (CompanionMaxLevel, 0) (CompanionLevelGoodsBasic) (CompanionLevelStatusBasic) (CompanionMaxAwaken) (CompanionAwakenStatusBasic)
  (BasicDistance) (LimitDistance) (LimitDistance_BossBattle) (CompanionActivateCount));
ENUM(EquipmentSettingType,
  (EquipmentMaxLevel, 0) (EquipmentMaxAwaken) (EquipmentEquipStatusBasic) (EquipmentHoldStatusBasic) (EquipmentAwakenStatusBasic)
  (EquipmentLevelCostBasic) (EquipmentComposeAllLimitGrade));
ENUM(JewelSettingType,
  (JewelMaxLevel, 0) (JewelLevelStatusBasic) (JewelLevelCostBasic) (JewelMaxRank) (JewelRankStatusBasic) (JewelMaxRankLock));
ENUM(RelicSettingType,
  (RelicsPickUpMaxLevel, 0) (RelicsPickUpMaxCost) (RelicsPickUpCostType) (RelicsPickUplCostBasic) (RelicsHoldStatusBasic));
ENUM(OverleapSettingType,
  (OverleapMaxLevel, 0) (EnchantCostMin) (EnchantStatusBasic) (OverleapStatusBasic) (AwakenPowerCurrency) (AwakenPowerBasicCost)
  (AwakenPowerBasicLockCost) (AwakenPowerConfirmedCost) (AwakenPowerConfirmedLockCost) (AwakenPowerOptionBasic)
  (S_AwakenPowerOptionMaxLevel) (AwakenPowerOptionMaxLevel) (AwakenPowerWarningLimitGrade) (OverleapMaxLevelLock));
ENUM(ProficiencySettingType, (ProficiencyMaxLevel, 0) (ProficiencyLevelStatusBasic) (ProficiencyLevelCostBasic));
ENUM(ChatSettingsType,
  (RankColorList, 0) (NoticeTitleColor) (GeneralMessageBoxColor) (GuildMessageBoxColor) (ChannelJointLocalize) (ChannelChangeLocalize)
  (GuildChannelJointLocalize) (GuildChannelOutLocalize) (ChatDelayLocalize) (ChatChannelMin) (ChatBlockCount) (ChatInputLimitCount)
  (GuildChatKeepDay) (ChatViewCount) (ChatDelaySeconds));
ENUM(AccountSettingType,
  (account_nickname_length_min, 0) (account_nickname_length_max) (account_nickname_change_type) (account_nickname_change_price)
  (account_delete_input_text_key) (account_icon_google) (account_icon_apple) (StartSkill_OneHandMeele) (StartSkill_Magician)
  (account_offline_ad_reward) (review_start_guide_index) (update_account_time));

// LimitType and EventType exist twice, so they keep their namespace.
using TableData::ADBuff::AdBuffTableSettingType;
using TableData::Battle::AreaRotationType;
using TableData::Battle::AreaType;
using TableData::Battle::CompanionSkillType;
using TableData::Battle::ControlType;
using TableData::Battle::ControlVisual;
using TableData::Battle::DurationEffectType;
using TableData::Battle::EffectTargetType;
using TableData::Battle::SentenceFilter;
using TableData::Battle::SentencePosition;
using TableData::Battle::SkillType;
using TableData::Battle::StyleType;
using TableData::Battle::TargetType1;
using TableData::Battle::TargetType2;
using TableData::Battle::TurnType;
using TableData::Cheat::CheatCategory;
using TableData::Cheat::CheatConsoleTabType;
using TableData::Cheat::ServerCheatKey;
using TableData::Companion::CompanionProfileType;
using TableData::Condition::ConditionType;
using TableData::Constellation::ConstellationType;
using TableData::Dialog::FacialType;
using TableData::Dialog::TalkPositionType;
using TableData::Equipment::EquipmentCategory;
using TableData::Equipment::EquipmentType;
using TableData::Event::PeriodType;
using TableData::Gacha::GachaSettingType;
using TableData::Gacha::GachaType;
using TableData::Menu::MenuContentsType;
using TableData::Proficiency::ProficiencyType;
using TableData::PVP::PVPSettingType;
using TableData::Quest::QuestEmphasisType;
using TableData::Quest::QuestListType;
using TableData::Quest::QuestStepType;
using TableData::QuestEvent::QuestEventType;
using TableData::QuestEvent::QuestState;
using TableData::Rank::RankPointType;
using TableData::Rank::TableRankSettingType;
using TableData::Shop::PriceType;
using TableData::Shop::ShopType;
using TableData::Shop::ViewType;
using TableData::Skin::SkinType;
using TableData::Status::CalculateType;
using TableData::Status::MeasureType;
using TableData::Status::StatusType;
