#include "battle/battle_manager.hpp"
#include "engine/ui/skeleton_graphic.hpp"
#include "meta/post_data_manager.hpp"
#include "ui/framework/gui_manager.hpp"

// A letter flies to the menu when new mail has come: to the entry of the letter box if that can be seen, else to its category.
class MenuPostSkeletonEvent : public Component {
  void OnEnabled() override {
    s_enabled.push_back(this);
    m_postSkeletonAnim->SetActive(false);
    Listen(PostDataManager::OnNewPostEvent, &MenuPostSkeletonEvent::OnPost);
    ListenAlways(m_postSkeletonAnim->GetSkeleton().animation.CompleteEvent, &MenuPostSkeletonEvent::OnComplete);
  }
  void OnDisabled() override { std::erase(s_enabled, this); }
  void OnPost() {
    const auto order = [](const MenuPostSkeletonEvent* _each) { return _each->m_order; };
    if (*std::ranges::max_element(s_enabled, {}, order) != this) return;
    StopRoutines();
    Start(Fly());
  }
  Routine Fly() {
    while (GuiManager::Instance().IsShowGui() || !BattleManager::Instance().IsStageMode()) co_await NextFrame();
    m_postSkeletonAnim->SetActive(true);
    m_postSkeletonAnim->SetData("new_mail", "", false);
  }
  void OnComplete() { m_postSkeletonAnim->SetActive(false); }

  static inline std::vector<MenuPostSkeletonEvent*> s_enabled;

  FIELDS(MenuPostSkeletonEvent, Component, (Ref<SkeletonGraphic>, m_postSkeletonAnim) (int32_t, m_order));
};
REGISTER(Component, MenuPostSkeletonEvent);
