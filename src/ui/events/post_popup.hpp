#pragma once
#include "engine/ui/scroll_content.hpp"
#include "net/protocol/meta_states.hpp"
#include "ui/events/post_entity.hpp"
#include "ui/framework/button_base.hpp"
#include "ui/framework/gui_base.hpp"

ENUM(PostCategoryType, (General, 0) (Purchase));
TABS(PostCategoryTabButtonBase, PostCategoryTabButtonMenuBase, PostCategoryType);

// The letter box: mail on one page, parcels on the other. What can still be taken comes first.
class PostPopup : public GuiBase {
 public:
  void Initialize(PostCategoryType _category);
  void Initialize_Linked(const List<int32_t>& _subIndex) override;  // asks the server for the mail

 private:
  void OnEnter() override;
  void OnLeave() override;
  void OnMail(bool _hasCome);
  void Refresh();
  void OnItem(int32_t _index, PostEntity& _item);
  void OnClickReceive();

  PostCategoryType m_categoryType = PostCategoryType::General;
  std::vector<SPost> m_posts;  // of this page, as they are shown

  FIELDS(PostPopup, GuiBase, (Ref<PostCategoryTabButtonMenuBase>, m_tapBase) (Ref<ScrollContentOf<PostEntity>>, m_scrollContent) (Ref<Node>, m_notValidPost)
    (Ref<LocalizeString>, m_possibleReceiveCount) (Ref<Node>, m_receiveAllBtn_Enable) (Ref<Node>, m_receiveAllBtn_Disable));
  METHODS((OnClickReceive));
};
