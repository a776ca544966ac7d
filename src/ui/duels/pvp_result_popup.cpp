#include "ui/duels/pvp_result_popup.hpp"

#include "balance/index/ranks.hpp"
#include "base/numbers.hpp"
#include "core/helper_sound.hpp"
#include "modes/pvp_data_manager.hpp"
#include "modes/pvp_manager.hpp"
#include "ui/common/illustration.hpp"
#include "ui/duels/pvp_matching_popup.hpp"
#include "ui/framework/gui_manager.hpp"

REGISTER(Component, PVPResultPopup);

void PVPResultPopup::Initialize(const DuelResult& _result) {
  m_result = _result;
  Play(_result.isWon ? ButtonSound::sfx_direct_reward : ButtonSound::sfx_ui_diassemble);
  m_winTitle->SetActive(_result.isWon);
  m_loseTitle->SetActive(!_result.isWon);
  m_scrollContent->TryListUpdate(static_cast<int32_t>(_result.rewards.size()));
  const auto [tier, step] = TableManager::Rank::GetCurrentScoreRankTierPvpType(_result.place, _result.points);
  const auto row = _result.place < 1 ? nullptr : TableManager::Rank::GetRankTier(tier, step);
  m_gradeIcon->SetActive(bool(row));
  m_emptyGradeIcon->SetActive(!row);
  if (row) m_gradeIcon->SetAtlas(AtlasType::UIICON, row->BigIcon);
  m_pointText->SetCustomText(GroupedText(_result.points));
  m_rankText->SetLocaleKey("ui_ranking_w_top", {std::to_string(_result.place)});
  ShowChange(*m_pointIncText, _result.points - _result.pointsBefore);
  ShowChange(*m_rankInc, _result.placeBefore - _result.place);

  m_illustParent->SetActive(_result.isWon);
  for (const Ref<UIParticleController>& particles : m_particles) particles->StopParticle();
  if (_result.isWon) {
    ShowFighter(m_illust, *m_illustParent);
    Start(Celebrate());
  }
  m_illustAnim->SetTrigger("In");
  ShowButtons();
}

Routine PVPResultPopup::Celebrate() {
  co_await Seconds(0.5);
  for (const Ref<UIParticleController>& particles : m_particles) particles->PlayParticle();
}

void PVPResultPopup::ShowChange(LocalizeString& _label, int32_t _change) {
  _label.SetActive(_change != 0);
  _label.SetCustomText(std::string(_change > 0 ? "(+" : "(") + std::to_string(_change) + ")");
  if (m_textColor.size() > 1) _label.SetColor(m_textColor[_change > 0 ? 1 : 0]);
}

void PVPResultPopup::ShowButtons() {
  const bool isAuto = PVPManager::Instance().isAutoRepeat, canGoOn = PVPDataManager::Instance().IsPossibleBattle();
  m_yellowButton->SetActive(!isAuto || canGoOn);
  m_yellowButton_Disable->SetActive(isAuto && !canGoOn);
  if (!isAuto) m_blueTimer->SetTimer();
  else (canGoOn ? m_yellowTimer : m_blueTimer)->SetTimer(3);
}

// Whoever comes back without another duel does not stay on a field where nothing happens.
void PVPResultPopup::OnLateFrame() {
  const bool isCounting = m_blueTimer->GetNode().IsActive() || m_yellowTimer->GetNode().IsActive();
  if (!isCounting && !IsLeaving() && GuiManager::Instance().GetCurrentGuiBase() == this) m_blueTimer->SetTimer();
}

// It stays until the next duel begins.
void PVPResultPopup::OnClick(bool _isNext) {
  if (IsLeaving()) return;
  Helper_Sound::Play_BtnSFX();
  m_blueTimer->GetNode().SetActive(false);
  m_yellowTimer->GetNode().SetActive(false);
  if (_isNext) return PvpMatchingPopup::FindSomebody(PVPManager::Instance().isAutoRepeat);
  Leave(m_result.onLeave);
}
