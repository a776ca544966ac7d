#include "ui/dungeons/sweep_popup.hpp"

#include "core/helper_sound.hpp"
#include "net/services/analytics_log_manager.hpp"

REGISTER(Component, SweepPopup);

void SweepPopup::Initialize(Dungeon& _dungeon, int32_t _floor) {
  m_dungeon = &_dungeon;
  m_stageNumber = _floor;
  m_ticketCount = CurrencyDataManager::Instance().GetAdmissionTicket(_dungeon.Ticket());
  m_sweepSlot->Initialize({WealthType::AdmissionTicket, static_cast<int32_t>(_dungeon.Ticket()), m_ticketCount});
  m_sweepButton->SetInteractable(m_ticketCount >= 1);
  m_sweepText->SetColor(m_ticketCount >= 1 ? "#FFFFFF" : "#5C5A5A");
  SetCount(1);
}

void SweepPopup::SetCount(int32_t _count) {
  m_sweepCount = std::clamp(_count, 1, std::max(m_ticketCount, 1));
  m_sweepCountString->SetCustomText(std::to_string(m_sweepCount));
}
void SweepPopup::Choose(int32_t _count) {
  Helper_Sound::Play_ButtonTapSFX();
  SetCount(_count);
}

void SweepPopup::OnClick_Sweep() {
  m_dungeon->Sweep(m_stageNumber, m_sweepCount);
  AnalyticsLogManager::Instance().Use_D(m_dungeon->Type());
  OnExit();
}
