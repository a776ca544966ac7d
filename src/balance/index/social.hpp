#pragma once
#include "balance/index/row_index.hpp"
#include "balance/social_tables.hpp"

namespace TableManager::Chat {
const std::string& GetColorRank(int32_t _rank);  // FFFFFFFF for a rank without a color of its own
const RowList<TableData_Chatemote>& GetEmoteList();
RowPtr<TableData_Chatemote> GetEmoteCommand(const std::string& _command);
const std::string& GetSettingsValue(ChatSettingsType _settingType);
int32_t GetSettingsValueInt(ChatSettingsType _settingType);
}

namespace TableManager::Dialog {
const RowList<TableData_Dialog>& GetDialogList();
RowPtr<TableData_Dialog> FindDialogWithID(int32_t _id);
}

namespace TableManager::DialogDetail {
const RowList<TableData_Dialogdetail>& FindDialogDetailListWithID(int32_t _id);  // its lines
}

namespace TableManager::AccountSetting {
const std::string& GetAccountSettingValue(AccountSettingType _settingType);
int32_t GetAccountSettingValueInteger(AccountSettingType _settingType);
float GetAccountSettingValueFloat(AccountSettingType _settingType);
template <class T>
T GetAccountSettingValueEnum(AccountSettingType _settingType) {  // the first member where the text names none
  return FromText<T>(GetAccountSettingValue(_settingType)).value_or(T{});
}
const RowList<TableData_Accountcheat>& GetAccountCheatList();
const RowList<TableData_Accountcheat>& GetAccountCheatList(CheatCategory _category);
RowPtr<TableData_Accountcheat> GetAccountCheatWithCheatType(ServerCheatKey _type);
}

namespace TableManager::ProfileOption {
const RowList<TableData_Profile>& GetProfileList();
RowPtr<TableData_Profile> GetProfileWithID(int32_t _id);
const RowList<TableData_Profileillust>& GetProfileIllustList();
RowPtr<TableData_Profileillust> GetProfileIllustWithID(int32_t _id);
}
