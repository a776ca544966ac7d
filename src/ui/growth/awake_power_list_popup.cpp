#include "ui/growth/awake_power_list_popup.hpp"

#include "base/numbers.hpp"
#include "ui/framework/extension_atlas.hpp"

REGISTER(Component, AwakePowerListEntity);
REGISTER(Component, AwakePowerListPopup);

void AwakePowerListEntity::Initialize() {
  const auto& options = TableManager::Overleap::GetAwakenPowerOptionListWithGrade(m_gradeType);
  ExtensionAtlas::SetGradeIcon(*m_gradeIcon, m_gradeType, false, true);
  m_percent->SetCustomText(ShortText(TableManager::Overleap::GetAwakenPowerOptionGradePercent(m_gradeType) * 100, 2) + "%");
  while (m_awakenEntityList.size() < options.size())
    m_awakenEntityList.emplace_back(&m_awakePowerEntity->Copy<AwakenPowerEntity>(m_entityParent->GetNode()));
  for (size_t i = 0; i < options.size(); i++) m_awakenEntityList[i]->Initialize_PercentList(options[i]);
  m_parent->SetHeight(m_entityParent->GetSize().y);
}

void AwakePowerListPopup::Initialize_Linked(const List<int32_t>&) {
  for (const Ref<AwakePowerListEntity>& grade : m_listEntity) grade->Initialize();
}
