#include "app/window_memory.hpp"

#include "base/json.hpp"
#include "base/paths.hpp"
#include "base/settings.hpp"

namespace {
std::filesystem::path File() { return Paths::Config() / "window.json"; }
}

WindowMemory::WindowMemory(Window& _window) : m_window(_window) {
  Guard(*this, "reading", [this] { m_place = ReadSettings<WindowPlace>(File()); });
  if (m_place.width > 0 && m_place.height > 0) m_window.SetPlace(m_place);
  else m_place = m_window.GetPlace();
}

WindowMemory::~WindowMemory() {
  Guard(*this, "writing", [this] {
    const WindowPlace now = m_window.GetPlace();
    const bool isMaximized = now.state == WindowState::Maximized || now.state == WindowState::FullThenMaximized;
    if (!isMaximized) m_place = now;  // else the size to come back to stays
    m_place.state = now.state;
    WriteFile(File(), ToJson(m_place));
  });
}
