#include "ui/presets/auto_switches.hpp"

void AutoSwitches::Initialize(ContentsType _battle, ContentsType _presets) {
  m_battle = _battle;
  m_presets = _presets;
  Load();
}

void AutoSwitches::Load() {
  m_auto = PresetDataManager::Instance().LoadCachePresetAuto(m_battle, m_presets);
  Show();
}

void AutoSwitches::Show() {
  m_firstStyleActive->SetActive(m_auto.startStyle == StyleType::OneHandMeele);
  m_secondStyleActive->SetActive(m_auto.startStyle == StyleType::Magician);
  m_skillAutoOn->SetActive(m_auto.skill);
  m_skillAutoOff->SetActive(!m_auto.skill);
  m_styleAutoOn->SetActive(m_auto.style);
  m_styleAutoOff->SetActive(!m_auto.style);
}

void AutoSwitches::OnClick_Style(bool _isFirst) {
  m_auto.startStyle = _isFirst ? StyleType::OneHandMeele : StyleType::Magician;
  Show();
}
void AutoSwitches::OnClick_SkillAuto() {
  m_auto.skill = !m_auto.skill;
  Show();
}
void AutoSwitches::OnClick_StyleAuto() {
  m_auto.style = !m_auto.style;
  Show();
}
