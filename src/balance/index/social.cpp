#include "balance/index/social.hpp"

#include "balance/cells.hpp"
#include "balance/index/index_step.hpp"
#include "balance/index/settings.hpp"
#include "base/numbers.hpp"

namespace {
struct SocialIndex {
  explicit SocialIndex(TableGroup& _tables)
      : chatSettings(_tables[TableData::ChatSettingTable]),
        dialogs(_tables[TableData::DialogTable], &TableData_Dialog::GroupID),
        lines(_tables[TableData::DialogDetailTable], &TableData_Dialogdetail::GroupID),
        accountSettings(_tables[TableData::AccountSettingTable]),
        cheats(_tables[TableData::AccountCheatTable], &TableData_Accountcheat::Key),
        cheatsByCategory(_tables[TableData::AccountCheatTable], &TableData_Accountcheat::Category),
        profiles(_tables[TableData::ProfileTable], &TableData_Profile::ID),
        illusts(_tables[TableData::ProfileIllustTable], &TableData_Profileillust::ID) {
    const RowIndex<TableData_Dialogdetail> unique(_tables[TableData::DialogDetailTable], &TableData_Dialogdetail::GroupID,
                                                  &TableData_Dialogdetail::Sequence);
    for (const TableData_Chatemote& row : _tables[TableData::ChatEmoteTable])
      if (!emotes.emplace(row.Command, &row).second) throw BadInput("two emotes " + row.Command);
    const std::string& colors = chatSettings.Text(ChatSettingsType::RankColorList);
    if (colors.empty()) throw BadInput("the chat setting RankColorList is missing");
    for (std::string_view piece : Cells::Split(colors, Cells::SEPARATOR_1)) {
      const std::vector<std::string_view> parts = Cells::Split(piece, Cells::SEPARATOR_2);
      const std::optional<int32_t> from = parts.size() > 1 ? ParseNumber<int32_t>(parts[0]) : std::nullopt;
      if (!from) throw BadInput("no rank and color: " + std::string(piece));
      rankColors.emplace_back(*from, parts[1]);
    }
  }

  Settings<ChatSettingsType> chatSettings;
  std::unordered_map<std::string, const TableData_Chatemote*> emotes;
  std::vector<std::pair<int32_t, std::string>> rankColors;  // from this rank on
  RowIndex<TableData_Dialog> dialogs;
  RowGroups<TableData_Dialogdetail> lines;
  Settings<AccountSettingType> accountSettings;
  RowIndex<TableData_Accountcheat> cheats;
  RowGroups<TableData_Accountcheat> cheatsByCategory;
  RowIndex<TableData_Profile> profiles;
  RowIndex<TableData_Profileillust> illusts;
};
const IndexStep<SocialIndex> index("social");
const std::string White = "FFFFFFFF";
}

namespace TableManager {
const std::string& Chat::GetColorRank(int32_t _rank) {
  const auto& colors = index->rankColors;
  for (auto color = colors.rbegin(); color != colors.rend(); ++color)
    if (color->first <= _rank) return color->second;
  return White;
}
const RowList<TableData_Chatemote>& Chat::GetEmoteList() { return Tables()[TableData::ChatEmoteTable]; }
RowPtr<TableData_Chatemote> Chat::GetEmoteCommand(const std::string& _command) {
  const auto found = index->emotes.find(_command);
  return found == index->emotes.end() ? nullptr : found->second;
}
const std::string& Chat::GetSettingsValue(ChatSettingsType _settingType) { return index->chatSettings.Text(_settingType); }
int32_t Chat::GetSettingsValueInt(ChatSettingsType _settingType) { return index->chatSettings.Int(_settingType); }

const RowList<TableData_Dialog>& Dialog::GetDialogList() { return Tables()[TableData::DialogTable]; }
RowPtr<TableData_Dialog> Dialog::FindDialogWithID(int32_t _id) { return index->dialogs.Find(_id); }
const RowList<TableData_Dialogdetail>& DialogDetail::FindDialogDetailListWithID(int32_t _id) { return index->lines.Find(_id); }

const std::string& AccountSetting::GetAccountSettingValue(AccountSettingType _settingType) {
  return index->accountSettings.Text(_settingType);
}
int32_t AccountSetting::GetAccountSettingValueInteger(AccountSettingType _settingType) { return index->accountSettings.Int(_settingType); }
float AccountSetting::GetAccountSettingValueFloat(AccountSettingType _settingType) { return index->accountSettings.Float(_settingType); }
const RowList<TableData_Accountcheat>& AccountSetting::GetAccountCheatList() { return Tables()[TableData::AccountCheatTable]; }
const RowList<TableData_Accountcheat>& AccountSetting::GetAccountCheatList(CheatCategory _category) {
  return index->cheatsByCategory.Find(_category);
}
RowPtr<TableData_Accountcheat> AccountSetting::GetAccountCheatWithCheatType(ServerCheatKey _type) { return index->cheats.Find(_type); }

const RowList<TableData_Profile>& ProfileOption::GetProfileList() { return Tables()[TableData::ProfileTable]; }
RowPtr<TableData_Profile> ProfileOption::GetProfileWithID(int32_t _id) { return index->profiles.Find(_id); }
const RowList<TableData_Profileillust>& ProfileOption::GetProfileIllustList() { return Tables()[TableData::ProfileIllustTable]; }
RowPtr<TableData_Profileillust> ProfileOption::GetProfileIllustWithID(int32_t _id) { return index->illusts.Find(_id); }
}
