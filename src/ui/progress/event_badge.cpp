#include "ui/progress/event_badge.hpp"

#include "base/numbers.hpp"
#include "ui/progress/red_dot.hpp"

void EventBadge::Show(Node& _place, const std::string& _kind, const List<std::string>& _params) {
  if (m_badge) m_badge->Destroy();
  std::unique_ptr<Component> badge = Registry<Component>::Make(_kind);
  _place.SetActive(badge != nullptr);
  if (!badge) return;
  m_badge = &_place.Add(std::move(badge));
  const Ref<RedDotOf<int32_t>> ofEvent = _place.Get<RedDotOf<int32_t>>();
  if (ofEvent && !_params.empty()) ofEvent->Set(ParseNumber<int32_t>(_params[0]).value_or(0));
}
