#pragma once
#include "balance/enums.hpp"
#include "balance/table.hpp"

// Chat, talk, account, profiles and the administrator's commands.
namespace TableData {
RECORD(TableData_Accountcheat, Record,
  (ServerCheatKey, Key) (CheatCategory, Category) (int32_t, ArgCount) (List<std::string>, ArgDesc) (std::string, Desc));
RECORD(TableData_Chatemote, Record, (int32_t, ID) (std::string, Name) (std::string, IconSprite) (std::string, Command));
RECORD(TableData_Dialogdetail, Record,
  (int32_t, GroupID) (int32_t, Sequence) (std::string, ChracterIDLeft) (bool, IsReverseLeft) (FacialType, FacialTypeLeft)
  (std::string, CharacterIDRight) (bool, IsReverseRight) (FacialType, FacialTypeRight) (TalkPositionType, TalkPosition)
  (std::string, Dialog));
RECORD(TableData_Dialog, Record, (int32_t, GroupID) (List<std::string>, StartCondition) (bool, Skip));
RECORD(TableData_Profile, Record, (int32_t, ID) (std::string, Name) (std::string, SpriteName) (std::string, ConditionKey));
RECORD(TableData_Profileillust, Record,
  (int32_t, ID) (std::string, Name) (std::string, PrefabName) (std::string, SelectEntityPrefabName) (std::string, ConditionKey));

// Files and their rows.
TABLE(AccountCheat, TableData_Accountcheat);
TABLE(AccountSetting, TableData_KeySetting);
TABLE(ChatEmote, TableData_Chatemote);
TABLE(ChatSetting, TableData_Setting);
TABLE(CompanionDialogDetail, TableData_Dialogdetail);
TABLE(Dialog, TableData_Dialog);
TABLE(DialogDetail, TableData_Dialogdetail);
TABLE(Profile, TableData_Profile);
TABLE(ProfileIllust, TableData_Profileillust);
TABLE(ProfileOptionSetting, TableData_Setting);
}

using TableData::TableData_Accountcheat;
using TableData::TableData_Chatemote;
using TableData::TableData_Dialog;
using TableData::TableData_Dialogdetail;
using TableData::TableData_Profile;
using TableData::TableData_Profileillust;
