#include "ui/ranks/time_left.hpp"

#include "core/time_manager.hpp"
#include "engine/assets/localize_manager.hpp"

bool ShowTimeLeft(LocalizeString& _label, DateTime _end) {
  const TimeManager& time = TimeManager::Instance();
  if (time.IsCalculateOverTime(_end)) return false;
  if (time.IsCalculateTime(_end)) {
    _label.SetLocaleKey("ui_ranking_w_calculate");
    return true;
  }
  const int32_t minutes = static_cast<int32_t>(_end.SecondsSince(time.GetServerNow()) / 60);
  const auto word = [](const char* _key) { return LocalizeManager::Instance().GetLocalizeStr(_key); };
  const std::string hours = minutes >= 60 ? std::to_string(minutes / 60) + word("ui_common_w_hours") + " " : "";
  _label.SetCustomText(hours + std::to_string(minutes % 60) + word("ui_common_w_min"));
  return true;
}
