#pragma once
#include "base/object.hpp"
#include "battle/basics/enums.hpp"
#include "battle/objects/collider_object.hpp"

class BattleObjectBase;

// How often one attack has hit whom.
class HitCounts {
 public:
  int32_t Count(int32_t _uniqueID) const {
    const auto hit = std::ranges::find(m_hits, _uniqueID, &std::pair<int32_t, int32_t>::first);
    return hit == m_hits.end() ? 0 : hit->second;
  }
  void Add(int32_t _uniqueID) {
    const auto hit = std::ranges::find(m_hits, _uniqueID, &std::pair<int32_t, int32_t>::first);
    if (hit == m_hits.end()) m_hits.emplace_back(_uniqueID, 1);
    else hit->second++;
  }

 private:
  std::vector<std::pair<int32_t, int32_t>> m_hits;
};

// Whom a skill looks for, and where.
struct SkillRangeTargetInfo {
  ColliderObject collider = {};
  TargetType1 targetType1 = TargetType1::Self;  // which side
  TargetType2 targetType2 = TargetType2::None;  // which one of them
  int32_t maxCollisionCount = 0;                // above 0: nobody who has been hit so often
  std::shared_ptr<HitCounts> hits = {};
  float limitDistance = 0;  // above 0: nobody who is farther than this from
  Ref<BattleObjectBase> limitDistanceCenterObject = {};
};
