#pragma once
#include "base/record.hpp"

// What a player chooses for speed or looks of the battle.
namespace Battle {
ENUM(GraphicQualityType, (High, 0) (Middle) (Low) (Lower));
ENUM(BattleFrameTarget, (Frame_60, 60) (Frame_45, 45) (Frame_30, 30));
}
using Battle::BattleFrameTarget;
using Battle::GraphicQualityType;
