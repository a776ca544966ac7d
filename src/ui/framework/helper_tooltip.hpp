#pragma once
#include "balance/enums.hpp"
#include "ui/framework/tooltip_data.hpp"

// Lets an icon explain a reward, a price or a goal. What has no row or no explanation leaves the data as it was.
namespace Helper_Tooltip {
void SetTooltip(TooltipData_TitleDescription& _data, WealthType _wealthType, int32_t _id);
void SetTooltip(TooltipData_TitleDescription& _data, ProficiencyType _proficiencyType, int32_t _id);
}
