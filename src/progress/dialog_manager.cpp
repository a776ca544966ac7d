#include "progress/dialog_manager.hpp"

#include "balance/index/social.hpp"
#include "core/screens.hpp"
#include "net/network_manager.hpp"
#include "net/protocol/social_requests.hpp"
#include "progress/quest_user_data.hpp"

bool DialogManager::IsCondition(int32_t _groupId) const {
  const RowPtr<TableData_Dialog> row = TableManager::Dialog::FindDialogWithID(_groupId);
  return row && std::ranges::all_of(row->StartCondition, [](const std::string& _key) { return QuestUserData(_key).IsPossibleClear(); });
}

void DialogManager::OpenPopup(int32_t _groupId) const {
  const RowPtr<TableData_Dialog> row = TableManager::Dialog::FindDialogWithID(_groupId);
  if (row && !IsFinished(_groupId)) Screens::Get().Open("DialogPopup", GuiLayer::Layer3, {_groupId, row->Skip});
}

void DialogManager::OpenNext() const {
  if (m_rests) return;
  for (const TableData_Dialog& row : TableManager::Dialog::GetDialogList())
    if (!IsFinished(row.GroupID) && IsCondition(row.GroupID)) return OpenPopup(row.GroupID);
}

void DialogManager::Send_Dialog_Finish(int32_t _groupId, Action<bool> _done) {
  ReqDialogFinish request;
  request.groupid = _groupId;
  const auto finish = [this, _done](const ResDialogFinish& _reply) {
    m_finished = _reply.groupids;
    _done(true);
  };
  NetworkManager::Instance().Send(Dialog_Finish, NetworkWait::Shown, request, {this, finish}, {this, [_done](ErrorCode) { _done(false); }});
}
