#include "balance/character_tables.hpp"
#include "balance/companion_tables.hpp"
#include "balance/condition_tables.hpp"
#include "balance/contents_tables.hpp"
#include "balance/dungeon_tables.hpp"
#include "balance/equipment_tables.hpp"
#include "balance/event_tables.hpp"
#include "balance/gacha_tables.hpp"
#include "balance/jewel_tables.hpp"
#include "balance/overleap_tables.hpp"
#include "balance/pass_tables.hpp"
#include "balance/quest_tables.hpp"
#include "balance/ranking_tables.hpp"
#include "balance/reward_tables.hpp"
#include "balance/shop_tables.hpp"
#include "balance/skill_tables.hpp"
#include "balance/skin_tables.hpp"
#include "balance/social_tables.hpp"
#include "balance/stage_tables.hpp"
#include "balance/status_tables.hpp"
#include "balance/table_group.hpp"
#include "balance/wealth_tables.hpp"

using namespace TableData;

// The first damaged table in this order is the one that a failed load names.
std::vector<AnyTableKey> TableGroup::Keys() {
  return {
    AccountCheatTable, AccountSettingTable, ADBuffSettingTable, ADBuffShopTable, AreaBaseTable, AttendanceCategoryTable,
    AttendanceDetailTable, BattleSettingTable, BattleStyleTable, DurationEffectTable, GroundEffectBaseTable, HitEffectListTable,
    MonsterCharacterTable, MonsterLevelTable, PlayerCharacterTable, ProjectileTable, SkillBaseTable, SkillDetailTable,
    SoundEffectListTable, ChapterRoadmapTable, ChapterRoadmapDetailTable, ChatEmoteTable, ChatSettingTable, CompanionAwakenTable,
    CompanionAwakenGrowTable, CompanionGiftTable, CompanionLevelGrowTable, CompanionLoveTable, CompanionProfileTable,
    CompanionSettingTable, CompanionTranscendenceTable, FriendshipLevelTable, OpenConditionChRoadmapTable,
    OpenConditionChRoadmapClearTable, OpenConditionCompanionPassTable, OpenConditionCompanionProfileTable,
    OpenConditionCompanionStoryTable, OpenConditionContentsUnlockTable, OpenConditionDailyQuestTable, OpenConditionDialogTable,
    OpenConditionEventPassTestTable, OpenConditionGuideQuestTable, OpenConditionMainStoryTable, OpenConditionMonsterKillPassTable,
    OpenConditionOpenCongratsDropEvTable, OpenConditionPlayerGrowthTable, OpenConditionPurchaseEventTable,
    OpenConditionQEBasicCategoryTable, OpenConditionQEBasicDetailTable, OpenConditionQESimpleDetailTable, OpenConditionRepeatQuestTable,
    OpenConditionShopCategoryTable, OpenConditionStagePass_1Table, OpenConditionStagePass_2Table, OpenConditionSurpriseShopTable,
    OpenConditionTypeTable, OpenConditionWeeklyQuestTable, OpenConditonProfileIconTable, OpenConditonProfileIllustTable,
    ConstellationBaseTable, ConstellationDetailTable, ContentTypeTable, MainMenuContentsTable, MenuContentsTypeTable,
    CompanionDialogDetailTable, DialogTable, DialogDetailTable, EquipmentAwakenTable, EquipmentAwakenStatusTable, EquipmentBasicTable,
    EquipmentEquipStatusTable, EquipmentGradeTable, EquipmentHoldStatusTable, EquipmentMaxLevelHoldStatusTable, EquipmentSettingTable,
    EquipmentSpecialHoldStatusTable, EquipmentTypeTable, EventListTable, MainViewEventListTable, BossBattleTable,
    BossBattleFieldSettingTable, CompanionDungeonTable, CompanionDungeonFieldSettingTable, CompanionDungeonRewardTable,
    EquipmentDungeonTable, EquipmentDungeonFieldSettingTable, GrowDungeonTable, GrowDungeonAchievementsTable,
    GrowDungeonFieldSettingTable, GrowDungeonLevelTable, JewelDungeonTable, JewelDungeonFieldSettingTable, MonsterSpawnGroupTable,
    OverleapDungeonTable, OverleapDungeonFieldSettingTable, PVPFieldSettingTable, RelicDungeonTable, RelicDungeonFieldSettingTable,
    SeasonDungeonTable, SeasonDungeonBuffTable, SeasonDungeonBuffLevelTable, SeasonDungeonClearTable, SeasonDungeonFieldSettingTable,
    SeasonDungeonSettingTable, StageTable, StageFieldSettingTable, TrialTable, TrialFieldSettingTable, ArmorGachaListTable,
    ArmorGachaRateTable, GachaBasicTable, GachaCostTable, GachaLevelTable, GachaSettingTable, SkillGachaListTable, SkillGachaRateTable,
    WeaponGachaListTable, WeaponGachaRateTable, PassBaseTable, PassDetailTable, PassGroupTable, PassSettingTable, HotTimeIconTable,
    JewelTable, JewelRankTable, JewelSettingTable, LinkedTable, ManaStoneTable, ManaStoneRandomOptionTable, ManaStoneSettingTable,
    AwakenPowerOptionTable, AwakenPowerOptionGradeTable, EnchantStatusTable, OverleapBasicTable, OverleapSettingTable,
    OverleapStatusTable, BasicStatusGrowthTable, CharacterStatusTable, DetailStatusGrowthTable, PCLevelTable, StatusTotalPowerTable,
    ProficiencyBasicTable, ProficiencySettingTable, ProfileTable, ProfileIllustTable, ProfileOptionSettingTable, PurchaseEventTable,
    PurchaseEventDetailTable, PVPDummyPlayerTable, PVPSettingTable, QuestDailyTable, QuestGuideTable, QuestMenuTable, QuestPointerTable,
    QuestRepeatTable, QuestWeeklyTable, QuestEventBasicTable, QuestEventBasicCategoryTable, QuestEventBasicDetailTable,
    QuestEventComplete_RTable, BossBattleGradeTable, BossBattleRankTable, PVPGradeTable, RankTable, RankSettingTable, RankTierBaseTable,
    RelicTable, RelicSettingTable, DropPoolTable, Reward_CompanionD_FirstClearTable, Reward_CompanionTranscendenceTable,
    Reward_EquipmentD_FirstClearTable, Reward_JewelD_FirstClearTable, Reward_OverleapD_FirstClearTable, Reward_ProficiencyGoodsTable,
    Reward_RelicD_FirstClearTable, RewardCompanionLevel_DTable, RewardGrowDungeonAchievementsTable, RewardListBasicStatusLevel_DTable,
    RewardListBossBattleGradeTable, RewardListBossBattleRankTable, RewardListCommonRerollTable, RewardListCompanionTable,
    RewardListEquipment_DTable, RewardListEquipmentLevel_DTable, RewardListFragmentTable, RewardListGuideQuestTable,
    RewardListJewelDustTable, RewardListLevelUpTable, RewardListMagicCrystalTable, RewardListQuestTable, RewardListRelicGachaTable,
    RewardListRoadMapTable, RewardListRoadMapClearTable, RewardListStageEquipmentTable, RewardListStageEquipmentLevelTable,
    RewardListStageExpTable, RewardListStageGoldTable, RewardListStageSkillLevelTable, RewardListTestTable, RewardListTrialClearTable,
    BossBattleShopTable, CashShopTable, CompanionShopTable, EventShopTable, MileageShopTable, NormalPackageShopTable, NormalShopTable,
    ShopCategoryTable, ShopSettingTable, SkinShopTable, SpecialShopTable, SkillAwakenTable, SkillGrowSettingTable, SkillHoldStatusTable,
    SkinBasicTable, SkinHoldStatusTable, SurpriseShopTable, AdmissionTicketDataTable, CurrencyDataTable, CurrencyShortcutTable,
    ElementBasicTable, GradeBasicTable, ItemBoxTable, StatusIncreaseBoosterTable, ToolItemTable, UnitClassBasicTable};
}
