#include "ui/events/purchase_event_popup.hpp"

#include "ui/common/linked_manager.hpp"
#include "ui/progress/red_dot.hpp"

namespace {

using TableData::PurchaseEvent::EventType;

struct PurchaseEventRewardSlot_First : PurchaseEventRewardSlot {
  FIELDS(PurchaseEventRewardSlot_First, PurchaseEventRewardSlot);
};
struct PurchaseEventRewardSlot_Accumulate : PurchaseEventRewardSlot {
  FIELDS(PurchaseEventRewardSlot_Accumulate, PurchaseEventRewardSlot);
};
struct PurchaseEventPopup_First : PurchaseEventPopup {
  EventType Type() const override { return EventType::First; }
  FIELDS(PurchaseEventPopup_First, PurchaseEventPopup);
};
struct PurchaseEventPopup_Accumulate : PurchaseEventPopup {
  EventType Type() const override { return EventType::Accumulate; }
  FIELDS(PurchaseEventPopup_Accumulate, PurchaseEventPopup);
};

REGISTER(Component, PurchaseEventRewardSlot_First);
REGISTER(Component, PurchaseEventRewardSlot_Accumulate);
REGISTER(Component, PurchaseEventPopup_First);
REGISTER(Component, PurchaseEventPopup_Accumulate);
REGISTER(Component, PurchaseEventButton);

bool HasPresent(int32_t _place) {
  const std::vector<PurchaseTrack> tracks = PurchaseEventManager::Instance().Tracks();
  return static_cast<size_t>(_place) < tracks.size() && tracks[static_cast<size_t>(_place)].HasPresent();
}
RED_DOT_AT(RedDotPurchaseEvent, int32_t, m_Index, PURCHASEEVENT, HasPresent(value));

}

void PurchaseEventRewardSlot::Initialize(const TableData_Purchaseeventdetail& _row, const PurchaseTrack& _track) {
  const bool isTaken = _row.EventCount <= _track.taken, isOpen = _row.EventCount <= _track.due;
  const bool canTake = isOpen && !isTaken, isLast = _row.EventCount == _track.row->MaxCount;
  if (!_row.Reward.empty()) m_slotBase->InitializeWealthValue(_row.Reward[0]);
  for (const Opt<LocalizeString>* text : {&m_TitleText, &m_BottomText}) (*text)->SetParam({std::to_string(_row.EventCount)});
  m_BackgroundNormal->SetActive(!isLast);
  m_BackgroundLast->SetActive(isLast);
  m_CanvasGroup->SetOpacity(isOpen ? 1 : 0.5f);
  m_Dim->SetActive(isTaken);
  m_Check->SetActive(isTaken);
  for (const Ref<Node>* part : {&m_RedDot, &m_Outline, &m_Button}) (*part)->SetActive(canTake);
}

void PurchaseEventPopup::OnEnter() { Listen(PurchaseEventManager::OnRefreshEvent, &PurchaseEventPopup::Initialize); }

void PurchaseEventPopup::Initialize() {
  const std::optional<PurchaseTrack> track = PurchaseEventManager::Instance().Find(Type());
  if (!track) return OnExit();
  m_BackgroundImage->SetAtlas(AtlasType::UICONTENTS, track->row->BGResource);
  m_TitleText->SetLocaleKey(track->row->Name);
  m_DescText->SetLocaleKey(track->row->Decs);
  m_AccumulateCountText->SetParam({std::to_string(track->due)});
  m_GoToShopButton->SetActive(!track->IsPurchaseComplete());
  const auto& rows = TableManager::PurchaseEvent::FindAllPurchaseEventDetails(Type());
  for (size_t i = 0; i < m_RewardSlotList.size(); i++) {
    m_RewardSlotList[i]->GetNode().SetActive(i < rows.size());
    if (i < rows.size()) m_RewardSlotList[i]->Initialize(rows[i], *track);
  }
}

void PurchaseEventPopup::OnClickGoToShop() {
  if (const auto row = TableManager::PurchaseEvent::FindPurchaseEvent(Type())) LinkedManager::Linked(row->LInked);
}

std::optional<PurchaseTrack> PurchaseEventButton::Track() const {
  const std::vector<PurchaseTrack> tracks = PurchaseEventManager::Instance().Tracks();
  const auto place = static_cast<size_t>(m_Index);
  return place < tracks.size() && !tracks[place].IsTakeCompleteAll() ? std::optional(tracks[place]) : std::nullopt;
}

void PurchaseEventButton::Initialize() {
  const std::optional<PurchaseTrack> track = Track();
  GetNode().SetActive(track.has_value());
  if (!track) return;
  m_IconAnimation->SetAnimation(track->row->Icon);
  m_IconText->SetLocaleKey(track->row->IconName);
}

void PurchaseEventButton::OnClick() {
  if (const std::optional<PurchaseTrack> track = Track()) PurchaseEventManager::Instance().ShowPopup(track->row->EventType);
}
