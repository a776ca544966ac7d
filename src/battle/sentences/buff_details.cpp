/*
 * Holds the effects that buffs can have, each registered under its class name. Most build on a
 * grant that is given at the start and taken back at a pause or at the end; the base's Dispose
 * calls the pause, so one undo serves both. Damage over time listens to the beat of its container
 * instead. Amounts that depend on stats are reckoned once, when the buff is made.
 */
#include "battle/objects/buff_detail_base.hpp"
#include "battle/units/unit_base.hpp"

using namespace UtilsBattle;

namespace {
// A state that holds while the buff is in use.
class BuffDetail_Grant : public BuffDetailBase {
 public:
  void StartBuffDetail() override {
    if (!std::exchange(m_isHeld, true)) Grant(1);
  }
  // A buff that waited all its life is disposed of without ever having started. The flag keeps it
  // from taking back a grant that it never gave.
  void PauseBuffDetail() override {
    if (std::exchange(m_isHeld, false)) Grant(-1);
  }

 protected:
  virtual void Grant(int32_t _count) = 0;

 private:
  bool m_isHeld = false;
};

class BuffDetail_Chill : public BuffDetail_Grant {
  void Grant(int32_t _count) override { Owner().AddChillCC_BuffStack(_count); }
};
class BuffDetail_Invincible : public BuffDetail_Grant {
  void Grant(int32_t _count) override { Owner().AddInvincible_BuffStack(_count); }
};
class BuffDetail_Invisible : public BuffDetail_Grant {
  void Grant(int32_t _count) override { Owner().AddInvisible_BuffStack(_count); }
};
class BuffDetail_Tenacity : public BuffDetail_Grant {
  void Grant(int32_t _count) override { Owner().AddTenacity_BuffStack(_count); }
};
BUFF_DETAIL(BuffDetail_Chill);
BUFF_DETAIL(BuffDetail_Invincible);
BUFF_DETAIL(BuffDetail_Invisible);
BUFF_DETAIL(BuffDetail_Tenacity);

class BuffDetail_Disable_Skill : public BuffDetail_Grant {
  void InitializeChild(const Params& _params) override { m_type = ParseEnum(_params, 0, SkillType::None); }
  void Grant(int32_t _count) override {
    UnitBase* unit = Owner().Unit();
    if (!unit) return;
    // A monster without current skills has only basic attacks left to lose, so DefaultSkill is
    // disabled there, whatever type the row names.
    const bool hasOnlyBasicAttacks = unit->IsMonster() && unit->SkillManager->GetCurrentSkillList().empty();
    unit->SkillManager->SetSkillDisable(hasOnlyBasicAttacks ? SkillType::DefaultSkill : m_type, _count > 0);
  }
  SkillType m_type = SkillType::None;
};
BUFF_DETAIL(BuffDetail_Disable_Skill);

class BuffDetail_Stun : public BuffDetail_Grant {
  void PauseBuffDetail() override {}  // one that waits goes on stunning
  // Calls the pause of the base class by name, because the one above does nothing. As the grant is
  // still held while the buff waits, starting it again adds no second stun.
  void Dispose() override { BuffDetail_Grant::PauseBuffDetail(); }
  void Grant(int32_t _count) override {
    UnitBase* unit = Owner().Unit();
    if (!unit) return;
    // The answer is kept, so that a stun which did not take hold is not removed later from a unit
    // that others may have stunned.
    if (_count > 0) m_isStunned = unit->StateManager.AddStun();
    else if (m_isStunned) unit->StateManager.RemoveStun();
  }
  bool m_isStunned = false;  // it may have been immune
};
BUFF_DETAIL(BuffDetail_Stun);

// Adds a block of stats, which is reckoned once.
class BuffDetail_Stat : public BuffDetail_Grant {
  void Grant(int32_t _count) override {
    if (_count > 0) Owner().AddStat(m_stat);
    else Owner().RemoveStat(m_stat);
  }

 protected:
  BattleObjectStat m_stat;
};
BUFF_DETAIL(BuffDetail_Stat);

class BuffDetail_StatChange : public BuffDetail_Stat {  // by so much
  void InitializeChild(const Params& _params) override {
    const StatusType type = ParseEnum(_params, 0, StatusType::None);
    // The base of 1 leaves the whole amount to the effect power, which is set as its multiplier.
    m_stat.SetStatWithStringValue(type, "1");
    m_stat.SetMultStatValue(type, m_effectPower);
  }
};
BUFF_DETAIL(BuffDetail_StatChange);

class BuffDetail_StatChange_Ratio : public BuffDetail_Stat {  // by a share of one that somebody has
  void InitializeChild(const Params& _params) override {
    // The words say whose stat is read, which one, and which one changes. It is read from
    // DefaultStat here and not again, so later changes to the source do not alter the block.
    // Without a caster only the multiplier is set.
    const BattleObjectBase* source = ParseEnum(_params, 0, OwnerType::Self) == OwnerType::Caster ? Caster() : &Owner();
    const StatusType type = ParseEnum(_params, 2, StatusType::None);
    if (source) m_stat.SetStatWithStringValue(type, source->DefaultStat.GetStatToString(ParseEnum(_params, 1, StatusType::None)));
    m_stat.SetMultStatValue(type, m_effectPower);
  }
};
BUFF_DETAIL(BuffDetail_StatChange_Ratio);

// Hurts again and again, in the beat that all of its kind share. Its time does not run before the first beat.
class BuffDetail_Dot_Attack : public BuffDetailBase {
 public:
  void StartBuffDetail() override {
    // Stops the countdown until Tick lets it go. With a clock of 1 and a duration of 3, up to
    // about a second may pass before the 3 seconds begin to run.
    m_buff->IsCooltimePause = true;
    // All buffs in a container share one row, so each of them writes the same clock time.
    m_buff->Container.DotClockTime = m_clockTime;
    m_buff->Container.OnDotUpdate.Add(this, &BuffDetail_Dot_Attack::Tick);
  }
  void PauseBuffDetail() override { m_buff->Container.OnDotUpdate.Remove(this, &BuffDetail_Dot_Attack::Tick); }

 protected:
  void InitializeChild(const Params& _params) override {
    m_clockTime = ParseFloat(_params, 0);
    const StatusType type = ParseEnum(_params, 1, StatusType::Attack);
    BattleObjectBase* caster = Caster();
    m_damage = {.owner = caster, .skillType = m_buff->Skill.skillType, .skillID = m_buff->Skill.skillID};
    if (!caster) return;
    // The damage is fixed by the caster's stats at this moment: an attack of 200 at a power of 0.5
    // makes 100 for each beat. Later changes to his stats, or his leaving, do not alter the
    // amount.
    const BattleObjectStat& stat = caster->TotalStat();
    if (type == StatusType::Attack) m_damage.fixedDamage = Mult(stat.Attack, m_effectPower);
    else if (type == StatusType::MaxHealthPoint) m_damage.fixedDamage = Mult(stat.MaxHealthPoint, m_effectPower);
  }
  virtual void Tick() {
    m_buff->IsCooltimePause = false;
    // The first caster of the kind is passed as the one behind the beat, while m_damage still
    // names this buff's own caster.
    Owner().ReceiveDotDamage(FirstCaster(), m_damage);
  }

 private:
  float m_clockTime = 0;
  DamageInfo m_damage;
};
BUFF_DETAIL(BuffDetail_Dot_Attack);

class BuffDetail_Dot_Attack_Delay : public BuffDetail_Dot_Attack {
  void InitializeChild(const Params& _params) override {
    BuffDetail_Dot_Attack::InitializeChild(_params);
    m_delay = ParseFloat(_params, 2);
  }
  // The container updates buffs before it raises the beat, so a delay that ends in this step
  // already lets that beat through. It runs down only while the buff is in use.
  void UpdateBuffDetail() override {
    if (m_delay > 0) m_delay -= ConstantsBattle::DeltaTime;
  }
  void Tick() override {
    // A beat that is held back does not reach the base's Tick, so the countdown stays stopped too:
    // the duration starts with the first beat after the delay.
    if (m_delay <= 0) BuffDetail_Dot_Attack::Tick();
  }
  float m_delay = 0;
};
BUFF_DETAIL(BuffDetail_Dot_Attack_Delay);

class BuffDetail_Dot_Attack_DurationEffect : public BuffDetail_Dot_Attack {  // and brings another buff each time
  void InitializeChild(const Params& _params) override {
    BuffDetail_Dot_Attack::InitializeChild(_params);
    m_buffID = ParseInt(_params, 2);
    m_duration = ParseFloat(_params, 3);
  }
  void Tick() override {
    BuffDetail_Dot_Attack::Tick();
    // Uses this buff's skill, so the new buff has the same level when its container ranks it.
    Owner().Buffs.AddBuff(Caster(), m_buffID, m_duration, m_buff->Skill);
  }
  int32_t m_buffID = 0;
  float m_duration = 0;
};
BUFF_DETAIL(BuffDetail_Dot_Attack_DurationEffect);

// The next time that a skill wants this detail, it gets another one. That uses the buff up.
class BuffDetail_ChangeSkillDetail : public BuffDetail_Grant {
  void InitializeChild(const Params& _params) override {
    m_changed = ParseInt(_params, 0);
    m_change = ParseInt(_params, 1);
  }
  void Grant(int32_t _count) override {
    // This object is the key under which the change is entered and taken out again. Using the
    // change calls Remove on the buff, whose disposal leads back here with -1 and clears the
    // entry.
    if (_count > 0) Owner().AddChangeSkillDetail(*this, m_changed, m_change, Action<>(m_buff, &BuffBase::Remove));
    else Owner().RemoveChangeSkillDetail(*this);
  }
  int32_t m_changed = 0, m_change = 0;
};
BUFF_DETAIL(BuffDetail_ChangeSkillDetail);
}
