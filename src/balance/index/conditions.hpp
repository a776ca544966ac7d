/*
 * Declares the searches for goals by key and for condition types; an unknown key yields an empty
 * RowPtr.
 */
#pragma once
#include "balance/condition_tables.hpp"
#include "balance/index/row_index.hpp"

namespace TableManager::Condition {
const RowList<TableData_Openconditiontype>& GetOpenConditionTypeList();
RowPtr<TableData_Openconditiontype> GetOpenConditionType(ConditionType _eType);
RowPtr<TableData_OpenCondition> GetOpenCondition(const std::string& _key);  // whichever of the 26 tables has it
}
