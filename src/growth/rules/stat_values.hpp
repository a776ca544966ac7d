#pragma once
#include "balance/index/stat_list.hpp"
#include "base/big_integer.hpp"

// What single things bring at a level or a step: screens show it before and after an upgrade, totals are made of it.
// Stats that are measured in whole numbers have the forms that end in BigInteger, all others those in Double.
namespace CalculateManager {

namespace Status {
BigInteger GetCurrentStatusRealizeValueBigInteger(StatusType _eType, int64_t _level);
double GetCurrentStatusRealizeValueDouble(StatusType _eType, int64_t _level);
}

namespace Skill {
double GetSkillHoldStatusRatio(int64_t _awake, int32_t _offset);
double GetSkillHoldStatusRatioDifference(int64_t _awake, int32_t _offset);  // what awakening has added to it
double GetSkillEffectRatio(int64_t _level, int32_t _offset);
}

namespace Relic {
double GetRelicsHoldStatusRatio(int32_t _tableid, int64_t _lv, int32_t _offset);
BigInteger GetRelicValueBigInteger(int32_t _tableid, int64_t _lv, int32_t _offset);
double GetRelicValueDouble(int32_t _tableid, int64_t _lv, int32_t _offset);
}

namespace Jewel {
BigInteger GetJewelValueBigInteger(int32_t _tableid, int64_t _level, int64_t _rank, int64_t _offset_level, int64_t _offset_rank);
double GetJewelValueDouble(int32_t _tableid, int64_t _level, int64_t _rank, int64_t _offset_level, int64_t _offset_rank);
}

namespace Equipment {
double GetEquipmentEquipStatusRatio(int64_t _level, int64_t _offset);
double GetEquipmentHoldStatusRatio(int64_t _level, int64_t _offset);
double GetEquipmentAwakenStatusRatio(int64_t _awaken, int64_t _offset);
}

namespace Overleap {
BigInteger GetOverleapStatusValueBigInteger(StatusType _status, int32_t _overleap_level, int32_t _offset_level);
double GetOverleapStatusValueDouble(StatusType _status, int32_t _overleap_level, int32_t _offset_level);
BigInteger GetEnchantStatusValueBigInteger(StatusType _status, int64_t _status_total_level, int32_t _offset_level);
double GetEnchantStatusValueDouble(StatusType _status, int64_t _status_total_level, int32_t _offset_level);
}

namespace AwakePower {
BigInteger GetAwakePowerStatusValueBigInteger(int32_t _tableid, int64_t _level, int64_t _offset);
double GetAwakePowerStatusValueDouble(int32_t _tableid, int64_t _level, int64_t _offset);
}

namespace Companion {
double GetLevelStatusBasicRatio(int64_t _level, int32_t _offset);
double GetAwakenStatusBasicRatio(int64_t _awake, int32_t _offset);
}

}
