#include "ui/companions/companion_information_parent.hpp"

REGISTER(Component, CompanionInfoCategoryButtonBase);
REGISTER(Component, CompanionInfoCategoryButtonMenuBase);
REGISTER(Component, CompanionInformationParent);

using Category = CompanionInformationCategory;

void CompanionInfoCategoryButtonBase::OnClick() {
  if (m_unlock && m_unlock->IsLockContents()) return m_unlock->OnClickUnlock();
  ButtonBase::OnClick();
}

void CompanionInformationParent::OnEnabled() { Listen(ButtonBase<Category>::OnClickEvent, &CompanionInformationParent::SetView); }

void CompanionInformationParent::Initialize(const CompanionUserData& _companion) {
  m_companion = _companion;
  const bool hasJoined = _companion.Use();
  for (const Category tab : {Category::Awaken, Category::Profile, Category::Transcendence})
    m_buttonTab->GetButton(tab)->GetNode().SetActive(hasJoined);
  for (const Ref<Node>& node : {m_awakenDisable, m_profileDisable, m_transcendenceDisable}) node->SetActive(!hasJoined);
  m_reddotAwaken->Set(_companion);
  const Category category = hasJoined ? m_category : Category::Information;
  m_buttonTab->InitializeTab(category);
  SetView(category);
}

void CompanionInformationParent::SetView(Category _category) {
  m_category = _category;
  const auto show = [&](Category _of, auto& _view) {
    _view.GetNode().SetActive(_category == _of);
    if (_category == _of) _view.Initialize(m_companion);
  };
  show(Category::Information, *m_viewInformation);
  show(Category::Awaken, *m_viewAwake);
  show(Category::Profile, *m_viewProfile);
  show(Category::Transcendence, *m_viewTranscendence);
}
