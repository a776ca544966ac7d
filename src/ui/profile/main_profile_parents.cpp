#include "ui/profile/main_profile_parents.hpp"

#include "balance/index/contents.hpp"
#include "balance/index/stages.hpp"
#include "base/biginteger_manager.hpp"
#include "base/markup.hpp"
#include "growth/helper_calculate.hpp"
#include "net/account_data_manager.hpp"
#include "ui/framework/gui_manager.hpp"
#include "ui/profile/profile_slot_change_popup.hpp"

REGISTER(Component, UIMainProfileRankEntity);
REGISTER(Component, UIMainProfileLeftParent);
REGISTER(Component, UIMainProfileRightParent);

void UIMainProfileRankEntity::Initialize(ContentsType _contents, int32_t _rank) {
  m_title->SetLocaleKey(TableManager::Contents::GetContents(_contents)->ContentsName);
  if (_contents != ContentsType::Stage) return m_context->SetLocaleKey("ui_mainprofile_w_rank_current", {std::to_string(_rank)});
  const auto stage = TableManager::Stage::FindStageWithID(_rank);
  m_context->SetCustomText(stage ? std::to_string(stage->Chapter) + "-" + std::to_string(stage->Number) : "");
}

void UIMainProfileLeftParent::Initialize(const SProfile& _profile) {
  const SProfilePlayer& player = _profile.player;
  const bool isOwn = player.playerid == AccountDataManager::Instance().UniqueID();
  m_profileSlot->Initialize(PlayerProfileData(player));
  m_level->SetCustomText("Lv " + std::to_string(player.lv));
  m_nickname->SetCustomText(Literal(player.nickname));
  // One's own power may have grown since the server reckoned it.
  m_power->SetCustomText(
      BigintegerManager::BigIntegerToStringSuffix(isOwn ? CalculateManager::TotalPower::GetTotalPowerAll() : player.power.ToBigInteger()));
  m_profileChangeBtn->SetActive(isOwn);
  for (size_t i = 0; i < m_companionList.size(); i++)
    if (i < _profile.companions.size()) m_companionList[i]->Initialize(_profile.companions[i]);
    else m_companionList[i]->Release();
  ShowRanks(_profile);
}

void UIMainProfileLeftParent::ShowRanks(const SProfile& _profile) {
  std::vector<std::pair<ContentsType, int32_t>> ranks(_profile.rankpositions.begin(), _profile.rankpositions.end());
  std::ranges::stable_sort(ranks, {}, [](const auto& _rank) { return TableManager::Contents::GetContents(_rank.first)->RankOrderIndex; });
  for (size_t i = 0; i < m_rankEntityList.size(); i++) {
    m_rankEntityList[i]->GetNode().SetActive(i < ranks.size());
    if (i < ranks.size()) m_rankEntityList[i]->Initialize(ranks[i].first, ranks[i].second);
  }
}

void UIMainProfileLeftParent::OnClick_Profile() { GuiManager::Instance().Show<ProfileSlotChangePopup>(GuiLayer::Layer3)->Initialize(); }

void UIMainProfileRightParent::Initialize(const SProfile& _profile) {
  m_profileData = _profile;
  OnSelectSkillPreset(0);
}

void UIMainProfileRightParent::OnSelectSkillPreset(int32_t _index) {
  m_selectIndex = _index;
  PresetNumberButton::InitializeAll(m_skillPresetButton, _index, {this, &UIMainProfileRightParent::OnSelectSkillPreset});
  ShowSkills(m_firstStyleSkills, 1);
  ShowSkills(m_secondStyleSkills, 2);
}

void UIMainProfileRightParent::ShowSkills(const Slots& _slots, int32_t _style) {
  List<int32_t> ids;
  for (const SSkillPresetData& preset : m_profileData.skillpresets)
    for (const SSkillPresetDataItem& item : preset.items)
      if (preset.slot == m_selectIndex && item.style == _style && ids.empty()) ids = item.tableids;
  for (size_t i = 0; i < _slots.size(); i++) {
    SkillSlotBase& slot = *_slots[i];
    const int32_t id = i < ids.size() ? ids[i] : 0;
    slot.InitializeTable(id);
    const auto skill = std::ranges::find(m_profileData.skills, id, &SSkillMini::tableid);
    if (skill == m_profileData.skills.end()) continue;
    slot.SetLevelText(skill->lv);
    slot.SetGradeStar(skill->awaken);
  }
}
