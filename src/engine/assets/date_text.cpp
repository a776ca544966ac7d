#include "engine/assets/date_text.hpp"

#include "engine/assets/localize_manager.hpp"

std::string DateText(const DateTime& _moment) {
  TextArguments parts;
  for (const char* part : {"yyyy", "MM", "dd", "HH", "mm"}) parts.push_back(_moment.Format(part));
  return LocalizeManager::Instance().GetLocalizeStr("ui_common_s_date", parts);
}
