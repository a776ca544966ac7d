#include "ui/events/hottime_popup.hpp"

#include "balance/index/contents.hpp"
#include "balance/index/passes.hpp"
#include "core/screens.hpp"
#include "core/time_manager.hpp"
#include "engine/assets/localize_manager.hpp"
#include "meta/hottime_manager.hpp"

REGISTER_ITEM(HottimeEntity);
REGISTER(Component, HottimePopup);

namespace {
std::string Text(const char* _key) { return LocalizeManager::Instance().GetLocalizeStr(_key); }

std::string TimeLeft(int64_t _seconds) {
  std::string text;
  if (_seconds >= 3600) text += std::to_string(_seconds / 3600) + Text("ui_common_w_hours") + " ";
  if (_seconds >= 60) text += std::to_string(_seconds / 60 % 60) + Text("ui_common_w_min") + " ";
  return text + std::to_string(_seconds % 60) + Text("ui_common_w_sec");
}
}

void HottimeEntity::Initialize(const SHottime& _data) {
  m_userData = _data;
  const auto content = TableManager::Contents::GetContents(_data.contents);
  m_desc->SetLocaleKey("ui_hottime_s_reward_desc", {content ? Text(content->ContentsName.c_str()) : "", std::to_string(_data.incrvalue)});
  m_endEvent = false;
  ShowState(true);
  OnFrame();
}

void HottimeEntity::ShowState(bool _isRunning) {
  const auto row = TableManager::Hottime::GetHotTimeIconWithContentsType(m_userData.contents);
  const std::string icon = !row ? "" : _isRunning ? row->EnableIcon : row->DisableIcon;
  m_icon->GetNode().SetActive(!icon.empty());
  if (!icon.empty()) m_icon->SetAtlas(AtlasType::UIICON, icon);
  m_remainParent->SetActive(_isRunning);
}

void HottimeEntity::OnFrame() {
  if (m_endEvent) return;
  const double left = m_userData.endtime.SecondsSince(TimeManager::Instance().GetServerNow());
  m_endEvent = left <= 0;
  if (m_endEvent) ShowState(false);
  else m_remain->SetCustomText(TimeLeft(static_cast<int64_t>(left)));
}

void HottimePopup::OnEnter() {
  Listen(m_scrollContent->eventItemUpdate, &HottimePopup::OnItem);
  Listen(HottimeManager::OnRefreshHottimeEvent, &HottimePopup::Initialize);
}

void HottimePopup::Initialize() {
  const List<SHottime>& running = HottimeManager::Instance().GetHottimeList();
  m_scrollContent->TryListUpdate(static_cast<int32_t>(running.size()));
  if (!running.empty()) return;
  Screens::Get().Toast(Text("ui_common_w_timeover"), 1);
  OnExit();
}

void HottimePopup::OnItem(int32_t _index, HottimeEntity& _item) {
  _item.Initialize(HottimeManager::Instance().GetHottimeList()[static_cast<size_t>(_index)]);
}
