#pragma once
#include "engine/ui/atlas_image.hpp"
#include "engine/ui/extension_button.hpp"
#include "engine/ui/scroll_content.hpp"
#include "engine/ui/ui_particle_controller.hpp"
#include "growth/companion_user_data.hpp"
#include "ui/growth/multiply_tabs.hpp"

// One stat of a companion that rises beyond his level.
class CompanionTranscendenceEntity : public Component {
 public:
  void Initialize(const CompanionUserData& _companion, const TableData_Companiontranscendence& _row, int32_t _step);

 private:
  void OnEnabled() override;
  void Refresh();
  void ShowButtons();
  void OnClickUpgrade();

  CompanionUserData m_companion{0};
  RowPtr<TableData_Companiontranscendence> m_row;
  int32_t m_step = 1;

  FIELDS(CompanionTranscendenceEntity, Component, (Ref<AtlasImage>, m_statusIcon) (Ref<LocalizeString>, m_nameText) (Ref<LocalizeString>, m_beforeText)
    (Ref<LocalizeString>, m_afterText) (Ref<AtlasImage>, m_arrowIcon) (Ref<Node>, m_unlockParent) (Ref<LocalizeString>, m_unlockDesc)
    (Ref<ExtensionButton>, m_upgradeBtn_enable) (Ref<Node>, m_upgradeBtn_disable) (Ref<Node>, m_maxBtn)
    (Ref<AtlasImage>, m_currencyIcon_enable) (Ref<AtlasImage>, m_currencyIcon_disable)
    (Ref<LocalizeString>, m_priceText_enable) (Ref<LocalizeString>, m_priceText_disable) (Opt<UIParticleController>, m_iconParticle));
  METHODS((OnClickUpgrade));
};

// Stats beyond the level, bought one by one.
class CompanionInformationView_Transcendence : public Component {
 public:
  void Initialize(const CompanionUserData& _companion);

 private:
  void OnEnabled() override;
  void OnItem(int32_t _index, CompanionTranscendenceEntity& _item);
  void OnMultiply(CharacterStatusMultiplyType _multiply);

  CompanionUserData m_companion{0};
  CharacterStatusMultiplyType m_multiply = CharacterStatusMultiplyType::One;

  FIELDS(CompanionInformationView_Transcendence, Component, (Ref<ScrollContentOf<CompanionTranscendenceEntity>>, m_scrollContent)
    (Ref<CharacterStatusMultiplyMenuBase>, m_multiplyTab));
};
