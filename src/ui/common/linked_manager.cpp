#include "ui/common/linked_manager.hpp"

#include "balance/index/contents.hpp"
#include "progress/quest_user_data.hpp"
#include "ui/framework/gui_manager.hpp"

void LinkedManager::Linked(LinkType _type) {
  if (const RowPtr<TableData_Linked> row = TableManager::Linked::FindLinkedWithType(_type)) Linked(row->ID);
}

void LinkedManager::Linked(int32_t _id) {
  const RowPtr<TableData_Linked> row = TableManager::Linked::FindLinkedWithID(_id);
  if (!row || !GuiManager::IsKnown(row->UiName)) return;
  GuiManager& gui = GuiManager::Instance();
  if (!QuestUserData(row->OpenKey).IsPossibleClear()) return gui.ShowToast(row->ConditionLocalize, 2);
  gui.HideGuiBaseAll(false);
  Screens::Get().Open("MainInterfacePopup", GuiLayer::Layer2);
  if (row->LinkType != LinkType::Main) LinkDirect(row->UiName, row->SubIndex);
}

void LinkedManager::LinkDirect(const std::string& _name, const List<int32_t>& _subIndex) {
  GuiManager::Instance().Linked(_name, GuiLayer::Layer3).Initialize_Linked(_subIndex);
}
