/*
 * Holds what skill details do to those whom their area reaches, as variations on one shared
 * attack. They step in at different depths: StartSkillDetailChild settles when the area is tested,
 * GoCollisionEffect deals with the group that was found, and CollisionEffect with one of its
 * members. Kinds that hit repeatedly keep one HitCounts for each start, held by the scheduled
 * actions themselves, so that a new start counts afresh.
 */
#include "battle/abilities/skill_detail_attack_base.hpp"
#include "battle/objects/battle_base.hpp"
#include "battle/units/unit_base.hpp"

using namespace UtilsBattle;

// What details do to whoever is in their area.
namespace {
class SkillDetail_Attack : public SkillDetail_AttackBase {};
SKILL_DETAIL(SkillDetail_Attack);

class SkillDetail_Heal : public SkillDetail_AttackBase {
  DamageType GetDamageType() const override { return DamageType::Heal; }
};
SKILL_DETAIL(SkillDetail_Heal);

class SkillDetail_DurationEffect : public SkillDetail_AttackBase {  // only its buffs
  void GoCollisionEffect() override {}
};
SKILL_DETAIL(SkillDetail_DurationEffect);

// Who is in the area now is hit later, wherever he is by then.
class SkillDetail_Attack_Delay : public SkillDetail_AttackBase {
  void InitializeChild(const Params& _params) override {
    SkillDetail_AttackBase::InitializeChild(_params);
    // The first two words belong to the base class, so this kind's own begin at index 2.
    m_delay = ParseFloat(_params, 2);
  }
  void GoCollisionEffect() override {
    if (m_hits.empty()) return;
    // Takes a copy, because m_hits may hold others by the time the delay is over. The copies are
    // Refs, so whoever has left by then is passed over, as are the dead.
    AddNewDelayUpdate(m_delay, Action<>(this, [this, hits = BattleObjectRefs(m_hits.begin(), m_hits.end())] {
                        for (const Ref<BattleObjectBase>& hit : hits)
                          if (hit && !hit->IsDeath()) CollisionEffect(*hit);
                      }));
  }
  float m_delay = 0;
};
SKILL_DETAIL(SkillDetail_Attack_Delay);

// Hits again and again; nobody more than EffectCount times.
class SkillDetail_Attack_Multiple : public SkillDetail_AttackBase {
  void InitializeChild(const Params& _params) override {
    SkillDetail_AttackBase::InitializeChild(_params);
    m_cycle = ParseFloat(_params, 2);
    m_duration = ParseFloat(_params, 3);
    // With an EffectCount of 2, somebody who stays inside for five ticks is hit by two of them. At
    // 0 there is no limit.
    m_attackRange.maxCollisionCount = m_row->EffectCount;
  }
  void StartSkillDetailChild() override {
    m_hits.clear();
    // The action owns the counts, so they last as long as its ticks do, and two starts that
    // overlap do not add up each other's hits.
    AddNewUpdateTick({m_duration, m_cycle, Action<>(this, [this, hits = std::make_shared<HitCounts>()] { Hit(hits); })});
  }
  void Hit(const std::shared_ptr<HitCounts>& _hits) {
    // m_attackRange is shared by all runs of this detail, so each tick puts its own counts in
    // before the area is tested.
    m_attackRange.hits = _hits;
    SkillDetail_AttackBase::StartSkillDetailChild();
    SetOwnerTurn();
  }
  float m_cycle = 0, m_duration = 0;
};
SKILL_DETAIL(SkillDetail_Attack_Multiple);

// Hits at certain times and places, counted from where it began.
class SkillDetail_Attack_Multiple_Time_Position : public SkillDetail_AttackBase {
  void InitializeChild(const Params& _params) override {
    SkillDetail_AttackBase::InitializeChild(_params);
    if (_params.size() > 2) m_times = SplitWithDelimiter_ReturnFloat(_params[2], ",");
    std::vector<float> places;
    if (_params.size() > 3) places = SplitWithDelimiter_ReturnFloat(_params[3], ",");
    // Places are pairs of x and y: the times "0,0.5" with the places "1,0,3,0" hit at {1, 0} and
    // then at {3, 0}.
    if (places.size() != m_times.size() * 2)
      m_owner->GetBattle().NameFault("skill detail " + std::to_string(m_row->ID) + ": as many places are needed as there are times");
    // Cuts off what is too much and fills what is missing with 0, so that the pairs below stay
    // within bounds.
    places.resize(m_times.size() * 2);
    for (size_t i = 0; i < m_times.size(); i++) m_places.push_back({places[2 * i], places[2 * i + 1]});
    m_attackRange.maxCollisionCount = m_row->EffectCount;
  }
  void StartSkillDetailChild() override {
    SetSentencePosition();
    // One count for all the times, so EffectCount limits the hits of the whole series and not
    // those of one place.
    const auto hits = std::make_shared<HitCounts>();
    for (size_t i = 0; i < m_times.size(); i++) {
      // Reckoned at the start and carried along, because each hit overwrites m_sentencePosition
      // and the next would otherwise be counted from there.
      const Vector2 place = GetSentencePosition() + m_places[i];
      const float time = m_times[i] + ConstantsBattle::DeltaTime;  // 0 is the next step
      // Duration and cycle are equal, so each entry hits once.
      AddNewUpdateTick({time, time, Action<>(this, [this, hits, place] {
                          m_attackRange.hits = hits;
                          m_sentencePosition = place;
                          CollisionProcess();
                        })});
    }
  }
  std::vector<float> m_times;
  std::vector<Vector2> m_places;
};
SKILL_DETAIL(SkillDetail_Attack_Multiple_Time_Position);

ENUM(CooltimeChangeTargetType, (All, 0) (Random));
ENUM(CooltimeChangeValueType, (Add, 0) (Add_Percent));

// Makes skills that cool down wait shorter or longer.
class SkillDetail_ChangeCooltime : public SkillDetail_AttackBase {
  void InitializeChild(const Params& _params) override {
    // Gets no words, since the first ones have another meaning here than in the base class.
    SkillDetail_AttackBase::InitializeChild({});
    m_isRandom = ParseEnum(_params, 0, CooltimeChangeTargetType::All) == CooltimeChangeTargetType::Random;
    m_isShare = ParseEnum(_params, 1, CooltimeChangeValueType::Add) == CooltimeChangeValueType::Add_Percent;
    m_value = ParseFloat(_params, 2);
  }
  void CollisionEffect(BattleObjectBase& _hit) override {
    if (!_hit.Unit()) return;
    std::vector<UnitSkillBase*> skills = _hit.Unit()->SkillManager->GetCurrentSkillList();
    // Skills that are ready drop out first, so a random pick falls on one that is still waiting.
    std::erase_if(skills, [](const UnitSkillBase* _skill) { return _skill->CurrentCooltime() <= 0; });
    if (skills.empty()) return;
    if (m_isRandom) {
      const int32_t count = static_cast<int32_t>(skills.size());
      // The upper bound is held at count - 1, so a draw equal to count still picks the last skill.
      skills = {skills[static_cast<size_t>(std::min(GetBattle().random.GetRandom(0, count), count - 1))]};
    }
    // Negative values shorten the wait. As a share, -0.25 of a full cooldown of 8 takes off 2
    // seconds; as a plain amount, -3 takes off 3.
    for (UnitSkillBase* skill : skills)
      skill->SetCurrentCooltime(skill->CurrentCooltime() + (m_isShare ? m_value * skill->CooltimeMax() : m_value));
  }
  bool m_isRandom = false, m_isShare = false;
  float m_value = 0;
};
SKILL_DETAIL(SkillDetail_ChangeCooltime);

// Moves everybody so far along a line.
class SkillDetail_Pull_Direction : public SkillDetail_AttackBase {
  void InitializeChild(const Params& _params) override {
    SkillDetail_AttackBase::InitializeChild({});
    m_from = ParseEnum(_params, 0, OwnerType::Caster);
    m_to = ParseEnum(_params, 1, OwnerType::Caster);
    m_distance = ParseFloat(_params, 2);
    m_speed = ParseFloat(_params, 3);
  }
  Vector2 PositionOf(OwnerType _type) const {
    if (_type == OwnerType::Hit || _type == OwnerType::Target) return m_targetPosition;
    const BattleObjectBase* caster = m_owner->Owner();
    // Without a caster, the object that carries the skill stands in for him.
    return _type == OwnerType::Caster && caster ? caster->CenterPosition() : m_owner->CenterPosition();
  }
  void GoCollisionEffect() override {
    // Set before the base goes through the hits, as each of them uses it. All move by the same way
    // and keep their places among each other: from {0, 0} towards {3, 4}, a distance of 10 gives
    // {6, 8}.
    m_way = GetNormalizedDirection(PositionOf(m_from), UseInputPosition() ? InputPosition() : PositionOf(m_to)) * m_distance;
    SkillDetail_AttackBase::GoCollisionEffect();
  }
  void CollisionEffect(BattleObjectBase& _hit) override { _hit.SetRush(_hit.CenterPosition() + m_way, m_speed, m_owner, false); }
  OwnerType m_from = OwnerType::Caster, m_to = OwnerType::Caster;
  float m_distance = 0, m_speed = 0;
  Vector2 m_way;
};
SKILL_DETAIL(SkillDetail_Pull_Direction);

// Moves everybody next to somebody.
class SkillDetail_Pull_Position : public SkillDetail_AttackBase {
  void InitializeChild(const Params& _params) override {
    SkillDetail_AttackBase::InitializeChild({});
    m_towards = ParseEnum(_params, 0, OwnerType::Caster);
    m_ratio = ParseFloat(_params, 1);
    m_speed = ParseFloat(_params, 2);
    m_distanceLimit = ParseFloat(_params, 3, NoLimit);
  }
  void CollisionEffect(BattleObjectBase& _hit) override {
    // Stays the skill's own object for the remaining owner types. A target or caster who is gone
    // gives null, and then nobody is moved.
    const BattleObjectBase* towards = m_owner;
    if (m_towards == OwnerType::Hit || m_towards == OwnerType::Target) towards = m_owner->LatestTarget.Get();
    else if (m_towards == OwnerType::Caster) towards = m_owner->Owner();
    if (!towards) return;
    const Vector2 center = _hit.CenterPosition();
    // Reckoned for each one hit from his own position, unlike the shared way of
    // SkillDetail_Pull_Direction.
    Vector2 goal = UseInputPosition() ? InputPosition() : NextTo(*towards, towards->CenterPosition(), center, m_ratio);
    // Shortens the way but keeps its direction: with a limit of 3, a goal 5 away is moved to 3
    // away on the same line.
    if (m_distanceLimit < NoLimit && GetDistance(goal, center) > m_distanceLimit)
      goal = center + GetNormalizedDirection(center, goal) * m_distanceLimit;
    _hit.SetRush(goal, m_speed, m_owner, false);
  }
  static constexpr float NoLimit = 9999;
  OwnerType m_towards = OwnerType::Caster;
  float m_ratio = 0, m_speed = 0, m_distanceLimit = NoLimit;
};
SKILL_DETAIL(SkillDetail_Pull_Position);
}
