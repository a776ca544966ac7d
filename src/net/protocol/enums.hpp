/*
 * Holds the shared vocabulary of requests, replies and hub messages, and the checks that sort a
 * reply's result. A value without a number is one more than the value before it, so a new entry in
 * the middle would shift those behind it up to the next explicit number. Add new ones at the end.
 * ProtocolType has both PlayerVsPlayer and Playervsplayer: they differ in case alone but are two
 * values with two paths, so take care which one an operation uses.
 */
#pragma once
#include "base/record.hpp"

// The words of the protocol. Names and numbers travel between client and server: never rename or renumber.
namespace Share::Define {

// Every request is posted to /ProtocolType/ProtocolSubType.
ENUM(ProtocolType,
  (None, 0) (Account) (Admin) (AwakePower) (Attendance) (Balance) (Companion) (Constellation) (Character) (ChatBlock) (Equip)
  (EquipDungeon) (Gate) (GrowDungeon) (Jewel) (ManaStone) (Player) (PlayerVsPlayer) (Post) (Preset) (Proficiency) (Quest)
  (QuestEventBasic) (RankBoard) (Relic) (SeasonDungeon) (RelicDungeon) (JewelDungeon) (OverleapDungeon) (CompanionDungeon) (Skill)
  (Stage) (Trial) (Dialog) (BossBattle) (Shop) (Gacha) (Gamepass) (ADBuffShop) (Event) (SurpriseShop) (Hottime) (Playervsplayer)
  (PurchaseEvent));
// The explicit numbers keep gaps open: UpdateAttend is 56 and Check 59, so 57 and 58 have no name,
// nor has 60 before PurchaseCurrency at 61. From there the count runs on, which makes PurchaseAd
// 62 and Buy 64. Do not close the gaps.
ENUM(ProtocolSubType,
  (None, 0) (AchievementReward) (Activate) (AutoCompose) (AwakenUp) (Begin) (Compose) (Console) (Data) (Disassemble)
  (EnchantActivate) (EnchantUp) (Enter) (Equip) (FakePlayer) (Favorite) (Finish) (First) (Gacha) (Gift) (Init) (LevelReset)
  (LevelUp) (Localize) (Lock) (Login) (MaxLevelHoldActivate) (Options) (OverleapUp) (Preset) (Profile) (Receive) (RankUp)
  (RenewBasic) (RenewConfirmed) (Reroll) (Save) (Show) (Select) (Set) (SetLanguage) (SetNickname) (SetOptions) (SetProfileid)
  (SetPower) (SetSkinId) (SetIllustid) (SetBattleVer) (SpecialHoldUp) (StatusUnlock) (StatusUp) (Sweep) (Sync) (Take) (TakeAll)
  (Unset) (UpdateAttend) (Check, 59) (PurchaseCurrency, 61) (PurchaseAd) (PurchaseFree) (Buy) (TakeReward) (TakeOffline)
  (TakeOfflineAd) (TakeAd) (TakeAllFree) (TakeAllPay) (Coupon) (TakeFree) (TakePay) (Unlock) (TakeComplete) (EnterGame)
  (TranscendenceUnlock) (TranscendenceUp) (Choice) (Ticketcharge) (TakeFirst) (TakeAccumulate));

// The result of every reply. Its box shows the text "ERROR_" and the name.
ENUM(ErrorCode,
  (SUCCESS, 0) (FAILED) (HTTPERROR) (SYSTEM_ERROR) (DB_ERROR) (RELOGIN) (EXPIRED_TOKEN) (WRONG_GAMETOKEN) (NO_PLAYER)
  (SERVER_EXCEPTION) (HTTP_PARAMETER_FORMAT) (NO_AUTH) (REMOVED_ACCOUNT) (LOW_CLIENT_VERSION) (HIGH_CLIENT_VERSION) (MAINTENANCE)
  (WRONG_ID) (NOT_ADMIN_ACCOUNT) (ALREADY_REQUEST) (NOT_ENOUGH_CURRENCY) (NOT_ENOUGH_GOLD) (NOT_ENOUGH_EXP) (NOT_ENOUGH_CASH)
  (NOT_ENOUGH_PAIDCASH) (NOT_ENOUGH_FREECASH) (BALANCE_TABLE_ERROR) (NOT_YET_UNLOCK) (NOT_YET_OPENED) (OUT_OF_MAXLEVEL)
  (OUT_OF_GRADE) (NOT_ENOUGH_EQUIP) (OUT_OF_MAXAWAKEN) (NOT_ENOUGH_SKILL) (NOT_YET_MAXAWAKEN) (NOT_ENOUGH_COMPANION)
  (WRONG_REQUEST) (NOT_ENOUGH_COMPANIONGIFT) (OUT_OF_CHAT_MESSAGE) (OUT_OF_CHAT_CHANNEL) (OUT_OF_GUILD_ID) (OUT_OF_MAXBLACKLIST)
  (NOT_ENOUGH_BASICSTATUSLEVEL) (NOT_ENOUGH_COMPANIONLEVELGOODS) (NOT_ENOUGH_SEASONDUNGEONBUFF) (NOT_ENOUGH_SKILLLEVEL)
  (NOT_ENOUGH_EQUIPMENTLEVEL) (NOT_YET_MAXENCHANT) (OUT_OF_INDEX) (ALREADY_CONFIRMED) (NOT_ENOUGH_FRAGMENT)
  (NOT_ENOUGH_COMMONREROLL) (ALREADY_REWARD) (NOT_ENOUGH_RELICGACHA) (NOT_YET_MAXLEVEL) (NOT_YET_SEASON_PERIOD) (OUT_OF_STAGEID)
  (NOT_ENOUGH_SEASONDUNGEONTICKET) (NOT_ENOUGH_EQUIPMENTDUNGEONTICKET) (NOT_ENOUGH_GROWDUNGEONTICKET)
  (NOT_ENOUGH_RELICDUNGEONTICKET) (NOT_ENOUGH_JEWELDUNGEONTICKET) (NOT_ENOUGH_OVERLEAPDUNGEONTICKET)
  (NOT_ENOUGH_PLAYERVSPLAYERTICKET) (NOT_ENOUGH_ADMISSIONTICKET) (LOSE_GAME) (OUT_OF_MAXRANK) (NOT_ENOUGH_JEWELDUST)
  (NOT_ENOUGH_MAGICCRYSTAL) (OUT_OF_MAXSPECIALHOLD) (IS_SHORT_NICKNAME) (IS_LONG_NICKNAME) (NO_ACCOUNT) (WRONG_PASSWORD)
  (DUPLICATED_ID) (NOT_YET_COMPLETED) (NOT_ENOUGH_AD) (NOT_ENOUGH_WEAPONSUMMONTICKET) (NOT_ENOUGH_ARMORSUMMONTICKET)
  (NOT_ENOUGH_SKILLSUMMONTICKET) (NOT_ENOUGH_MILEAGE) (NOT_ENOUGH_BOSSBATTLETOKEN) (NOT_ENOUGH_JEWELPOWERDUST)
  (NOT_ENOUGH_JEWELLIFEDUST) (NOT_ENOUGH_JEWELHOPEDUST) (NOT_ENOUGH_JEWELFIREDUST) (NOT_ENOUGH_JEWELWATERDUST)
  (NOT_ENOUGH_JEWELEARTHDUST) (NOT_ENOUGH_JEWELAIRDUST) (NOT_ENOUGH_JEWELBLESSDUST) (NOT_ENOUGH_JEWELBRAVEDUST) (NO_PURCHASE_TIME)
  (NO_PURCHASE_OVER_COUNT) (NO_PURCHASE_LOCK) (NO_PURCHASE_DATA) (WRONG_GACHA_PICKUP) (NOT_YET_OPENED_BOSSBATTLE) (WRONG_AREA)
  (NO_COUPON_SERIAL) (NO_COUPON_EXPIRED) (NO_COUPON_USED) (INVALID_COST, 103) (NEED_RELOGIN_BY_ADMIN) (NEED_RELOGIN_BY_MAINTENANCE)
  (DETECT_HACK) (NOT_ENOUGH_COMPANIONTRANSCENDENCE) (NOT_ENOUGH_PROFICIENCYGOODS) (NOT_ENOUGH_PLAYERVSPLAYERGOODS)
  (NOT_ENOUGH_CONSTELLATIONGOODS));

// Length is no language but the end mark. With None at 0 and BR at 15 it stands at 16, so a loop
// over the languages runs from 1 to below Length. A new language goes right before it and moves
// only the mark.
ENUM(LanguageCode, (None, 0) (KR) (EN) (JP) (CNS) (CNT) (FR) (DE) (RU) (TH) (VI) (AR) (ES) (IN) (IT) (BR) (Length));
// NONE holds the 0, so the stores count from 1 to 4.
ENUM(BillingType, (NONE, 0) (GOOGLE) (APPLE) (ONESTORE) (GALAXYSTORE));
// There is no value for "not set" here: 0 already means DEVICE.
ENUM(IdProviderType, (DEVICE, 0) (PLATFORM));
// Tells in the chat hub's enter and send requests which kind of channel is meant.
ENUM(ChatChannelType, (None, 0) (Country) (Guild));
// Comes with ResGamehubChange to tell what has changed on the server. Postbox is 0, so a zero is a
// real change and not an empty value.
ENUM(ServerChangeType, (Postbox, 0) (Shop) (Gamepass) (Hottime) (Questeventbasic) (Textnotice));
// NONE is -1, unlike in the other enums here, and POSTBOX is 0. Testing an alert against zero
// would therefore take POSTBOX for nothing.
ENUM(NewAlertType, (NONE, -1) (POSTBOX));
// The number stands in the item field of SCommonPresetIndexData, and the value is the key of
// presetindex in SJoinContentsPreset. Skill is 0, so zero is a valid kind.
ENUM(PresetItemType, (Skill, 0) (Companion) (ManaStone) (AwakePower));
ENUM(CharacterId, (None, 0) (Hero));
// End is the end mark, one past the last community, and names none itself.
ENUM(CommunityType, (None, 0) (Facebook) (Discord) (NaverCafe) (Twitter) (Lobi) (End));

constexpr int32_t PROTOCOL_VERSION = 1;

// True for 0, 15 and 64 alone. A caller that must tell a win from a lost game, or notice
// maintenance, has to look at the number itself.
bool IsSuccess(int32_t _result);      // maintenance and a lost game count as answers, too
// Covers the three codes 97 to 99. The test is a range, so these names must stay next to each
// other.
bool IsCouponError(int32_t _result);  // told by the coupon screen itself
// The codes stand as bare numbers in a table in enums.cpp, so a new ErrorCode is not close-only
// until its number is added there.
bool IsCloseOnly(int32_t _result);    // the box only closes: the player lacks something; after all others the game restarts
}

// The names of the protocol carry marks of their own and clash with nothing, so they need no namespace in front.
using namespace Share::Define;
