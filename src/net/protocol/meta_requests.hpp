/*
 * Declares the operations around rewards and purchases, each as a request record, a reply record
 * and the OPERATION that binds them to a path. Enter requests add no fields and fetch the state of
 * a screen; the taking and buying ones then change it and bring back the changed part. The first
 * argument of OPERATION is the caller's name and may differ from the path: QuestEvent_Enter goes
 * to /QuestEventBasic/Enter, GamePass_Enter to /Gamepass/Enter. Where a request needs several ids
 * they go as text in one string.
 */
#pragma once
#include "net/protocol/meta_states.hpp"
#include "net/protocol/operation.hpp"

// Quests, shops, summons, passes and events. Replies without a "gain" gave nothing.
namespace Share::Define {

RECORD(ReqQuestEnter, IRequestCommonV2);
RECORD(ResQuestEnter, IResponseCommonV2, (List<SQuest>, quests));
OPERATION(Quest_Enter, Quest, Enter, ReqQuestEnter, ResQuestEnter);
// The id is a text even for a single quest, unlike the numeric ids of the quest events below.
RECORD(ReqQuestTake, IRequestCommonV2, (std::string, questid));
// The gain is optional, so test it before reading. The quests come back as a list even when one
// was taken.
RECORD(ResQuestTake, IResponseCommonV2, (std::optional<SProperty>, gain) (List<SQuest>, quests));
OPERATION(Quest_Take, Quest, Take, ReqQuestTake, ResQuestTake);
// Names a kind of list and no quests, so the server picks what can be taken.
RECORD(ReqQuestTakeAll, IRequestCommonV2, (QuestListType, type));
RECORD(ResQuestTakeAll, IResponseCommonV2, (std::optional<SProperty>, gain) (List<SQuest>, quests));
OPERATION(Quest_TakeAll, Quest, TakeAll, ReqQuestTakeAll, ResQuestTakeAll);

RECORD(ReqQuesteventbasicEnter, IRequestCommonV2);
RECORD(ResQuesteventbasicEnter, IResponseCommonV2, (SQuesteventbasicData, questeventbasic));
OPERATION(QuestEvent_Enter, QuestEventBasic, Enter, ReqQuesteventbasicEnter, ResQuesteventbasicEnter);
// Three numbers lead to one reward: the event, the category in it and the detail in that.
// TakeComplete leaves out the detail, as it is for the category as a whole.
RECORD(ReqQuesteventbasicTake, IRequestCommonV2, (int32_t, eventid) (int32_t, categoryindex) (int32_t, detailindex));
RECORD(ResQuesteventbasicTake, IResponseCommonV2, (std::optional<SProperty>, gain) (SQuesteventbasicDetailScore, score));
OPERATION(QuestEvent_Take, QuestEventBasic, Take, ReqQuesteventbasicTake, ResQuesteventbasicTake);
RECORD(ReqQuesteventbasicTakeComplete, IRequestCommonV2, (int32_t, eventid) (int32_t, categoryindex));
// Brings no score, so the caller has to note by itself that the category was taken.
RECORD(ResQuesteventbasicTakeComplete, IResponseCommonV2, (std::optional<SProperty>, gain));
OPERATION(QuestEvent_TakeComplete, QuestEventBasic, TakeComplete, ReqQuesteventbasicTakeComplete, ResQuesteventbasicTakeComplete);

RECORD(ReqShopEnter, IRequestCommonV2);
RECORD(ResShopEnter, IResponseCommonV2, (List<SGoods>, limitproducts) (List<SEventShop>, eventshop));
OPERATION(Shop_Enter, Shop, Enter, ReqShopEnter, ResShopEnter);
RECORD(ReqShopCheck, IRequestCommonV2, (int32_t, tableid) (std::string, args));
// Adds nothing to the common reply, so the result alone is the answer to the check.
RECORD(ResShopCheck, IResponseCommonV2);
OPERATION(Shop_Check, Shop, Check, ReqShopCheck, ResShopCheck);
RECORD(ReqShopPurchaseCurrency, IRequestCommonV2, (int32_t, tableid) (int32_t, count));
// Paying with currency changes the balance, so it comes back here. The replies for ads and free
// goods leave it out.
RECORD(ResShopPurchaseCurrency, IResponseCommonV2,
  (List<NewAlertType>, newalerts) (std::optional<SProperty>, gain) (Currencies, currency) (List<SGoods>, addlimitproducts));
OPERATION(Shop_PurchaseCurrency, Shop, PurchaseCurrency, ReqShopPurchaseCurrency, ResShopPurchaseCurrency);
// This pair and the next build on IRequestCommon and IResponseCommonV1, while the rest here use
// the V2 records. Do not copy them as a pattern for a new operation without checking the bases.
RECORD(ReqShopPurchaseAd, IRequestCommon, (int32_t, tableid));
RECORD(ResShopPurchaseAd, IResponseCommonV1,
  (List<NewAlertType>, newalerts) (std::optional<SProperty>, gain) (List<SGoods>, addlimitproducts));
OPERATION(Shop_PurchaseAd, Shop, PurchaseAd, ReqShopPurchaseAd, ResShopPurchaseAd);
RECORD(ReqShopPurchaseFree, IRequestCommon, (int32_t, tableid));
RECORD(ResShopPurchaseFree, IResponseCommonV1,
  (List<NewAlertType>, newalerts) (std::optional<SProperty>, gain) (List<SGoods>, addlimitproducts));
OPERATION(Shop_PurchaseFree, Shop, PurchaseFree, ReqShopPurchaseFree, ResShopPurchaseFree);

// The currency tells what the player pays with. The pickup is one text:
// SHelper_Encode::PickupArmorGacha writes equipment types as their numbers, such as "2;4".
RECORD(ReqGachaBuy, IRequestCommonV2, (GachaType, type) (CurrencyType, currency) (int32_t, count) (std::string, pickup));
RECORD(ResGachaBuy, IResponseCommonV2, (Currencies, currency) (std::optional<SProperty>, gain) (SGacha, gacha));
OPERATION(Gacha_Buy, Gacha, Buy, ReqGachaBuy, ResGachaBuy);
// Names only the kind of summon. The SGacha in the reply replaces the state the client held for
// it.
RECORD(ReqGachaTakeReward, IRequestCommonV2, (GachaType, type));
RECORD(ResGachaTakeReward, IResponseCommonV2, (std::optional<SProperty>, gain) (SGacha, gacha));
OPERATION(Gacha_TakeReward, Gacha, TakeReward, ReqGachaTakeReward, ResGachaTakeReward);

RECORD(ReqGamepassEnter, IRequestCommonV2);
RECORD(ResGamepassEnter, IResponseCommonV2, (SGamepassData, gamepass));
OPERATION(GamePass_Enter, Gamepass, Enter, ReqGamepassEnter, ResGamepassEnter);
// An ad pays for one step, so there is one detail id and one score in the reply.
RECORD(ReqGamepassTakeAd, IRequestCommonV2, (int32_t, passid) (int32_t, detailid));
RECORD(ResGamepassTakeAd, IResponseCommonV2, (std::optional<SProperty>, gain) (SPassScore, passscore));
OPERATION(GamePass_TakeAd, Gamepass, TakeAd, ReqGamepassTakeAd, ResGamepassTakeAd);
// Several steps can be taken at once, so the ids are a text and the scores a list. TakePay has the
// same form on a path of its own, so take care not to mix the two.
RECORD(ReqGamepassTakeFree, IRequestCommonV2, (int32_t, passid) (std::string, detailids));
RECORD(ResGamepassTakeFree, IResponseCommonV2, (std::optional<SProperty>, gain) (List<SPassScore>, passscores));
OPERATION(GamePass_TakeFree, Gamepass, TakeFree, ReqGamepassTakeFree, ResGamepassTakeFree);
RECORD(ReqGamepassTakePay, IRequestCommonV2, (int32_t, passid) (std::string, detailids));
RECORD(ResGamepassTakePay, IResponseCommonV2, (std::optional<SProperty>, gain) (List<SPassScore>, passscores));
OPERATION(GamePass_TakePay, Gamepass, TakePay, ReqGamepassTakePay, ResGamepassTakePay);
// Sends no steps: the server chooses them, and the scores in the reply show which ones changed.
RECORD(ReqGamepassTakeAllFree, IRequestCommonV2, (int32_t, passid));
RECORD(ResGamepassTakeAllFree, IResponseCommonV2, (std::optional<SProperty>, gain) (List<SPassScore>, passscores));
OPERATION(GamePass_TakeAllFree, Gamepass, TakeAllFree, ReqGamepassTakeAllFree, ResGamepassTakeAllFree);
RECORD(ReqGamepassTakeAllPay, IRequestCommonV2, (int32_t, passid));
RECORD(ResGamepassTakeAllPay, IResponseCommonV2, (std::optional<SProperty>, gain) (List<SPassScore>, passscores));
OPERATION(GamePass_TakeAllPay, Gamepass, TakeAllPay, ReqGamepassTakeAllPay, ResGamepassTakeAllPay);

RECORD(ReqADBuffShopPurchaseAd, IRequestCommonV2, (int32_t, adbuffshopid));
// An ad here gives boosts and no goods, so there is no gain to show.
RECORD(ResADBuffShopPurchaseAd, IResponseCommonV2, (List<SStatusIncreaseBoost>, statusboosts));
OPERATION(ADBuffShop_PurchaseAd, ADBuffShop, PurchaseAd, ReqADBuffShopPurchaseAd, ResADBuffShopPurchaseAd);

RECORD(ReqEventCoupon, IRequestCommonV2, (std::string, serial));
// Has no gain, but the alerts can point to the POSTBOX. The coupon's own errors are those
// IsCouponError knows.
RECORD(ResEventCoupon, IResponseCommonV2, (List<NewAlertType>, newalerts));
OPERATION(Event_Coupon, Event, Coupon, ReqEventCoupon, ResEventCoupon);

RECORD(ReqSurpriseShopEnter, IRequestCommonV2);
RECORD(ResSurpriseShopEnter, IResponseCommonV2, (SSurpriseShopData, surpriseshop));
OPERATION(SurpriseShop_Enter, SurpriseShop, Enter, ReqSurpriseShopEnter, ResSurpriseShopEnter);
// Asks for several items in one text, and the reply lists the items that opened.
RECORD(ReqSurpriseShopUnlock, IRequestCommonV2, (std::string, tableids));
RECORD(ResSurpriseShopUnlock, IResponseCommonV2, (List<SSurpriseShopItem>, surpriseopenitems));
OPERATION(SurpriseShop_Unlock, SurpriseShop, Unlock, ReqSurpriseShopUnlock, ResSurpriseShopUnlock);
RECORD(ReqSurpriseShopPurchaseFree, IRequestCommonV2, (int32_t, tableid));
// Brings just the one item that changed, unlike Enter, which brings the whole SSurpriseShopData.
RECORD(ResSurpriseShopPurchaseFree, IResponseCommonV2,
  (SSurpriseShopItem, surpriseopenitem) (List<NewAlertType>, newalerts) (std::optional<SProperty>, gain));
OPERATION(SurpriseShop_PurchaseFree, SurpriseShop, PurchaseFree, ReqSurpriseShopPurchaseFree, ResSurpriseShopPurchaseFree);

RECORD(ReqHottimeEnter, IRequestCommonV2);
RECORD(ResHottimeEnter, IResponseCommonV2, (List<SHottime>, hottimes));
OPERATION(Hottime_Enter, Hottime, Enter, ReqHottimeEnter, ResHottimeEnter);

RECORD(ReqPurchaseEventEnter, IRequestCommonV2);
RECORD(ResPurchaseEventEnter, IResponseCommonV2, (SPurchaseEvent, purchaseevent));
OPERATION(PurchaseEvent_Enter, PurchaseEvent, Enter, ReqPurchaseEventEnter, ResPurchaseEventEnter);
// Has no fields of its own, so the server decides from its own state what is due. TakeAccumulate
// works the same way, and both replies bring the whole SPurchaseEvent to replace the old one.
RECORD(ReqPurchaseEventTakeFirst, IRequestCommonV2);
RECORD(ResPurchaseEventTakeFirst, IResponseCommonV2, (SPurchaseEvent, purchaseevent) (std::optional<SProperty>, gain));
OPERATION(PurchaseEvent_TakeFirst, PurchaseEvent, TakeFirst, ReqPurchaseEventTakeFirst, ResPurchaseEventTakeFirst);
RECORD(ReqPurchaseEventTakeAccumulate, IRequestCommonV2);
RECORD(ResPurchaseEventTakeAccumulate, IResponseCommonV2, (SPurchaseEvent, purchaseevent) (std::optional<SProperty>, gain));
OPERATION(PurchaseEvent_TakeAccumulate, PurchaseEvent, TakeAccumulate, ReqPurchaseEventTakeAccumulate, ResPurchaseEventTakeAccumulate);

RECORD(ReqAttendanceUnlock, IRequestCommonV2, (int32_t, attendanceid) (int32_t, count));
// Brings the currency along with the score of the one attendance that was unlocked.
RECORD(ResAttendanceUnlock, IResponseCommonV2, (Currencies, currency) (SAttendanceScore, attendancescore));
OPERATION(Attendance_Unlock, Attendance, Unlock, ReqAttendanceUnlock, ResAttendanceUnlock);
RECORD(ReqAttendanceTakeReward, IRequestCommonV2, (std::string, attendanceids));
// Like the coupon, this gives alerts instead of a gain. Several attendances can be taken at once,
// so the scores are a list.
RECORD(ResAttendanceTakeReward, IResponseCommonV2, (List<SAttendanceScore>, attendancescores) (List<NewAlertType>, newalerts));
OPERATION(Attendance_TakeReward, Attendance, TakeReward, ReqAttendanceTakeReward, ResAttendanceTakeReward);

}  // namespace Share::Define
