#pragma once
#include "battle/units/unit_skill_manager.hpp"

// A world boss follows a pattern: from a certain time on the next skill waits to be used, and until then no other one is.
class BossUnitSkillManager : public UnitSkillManager {
 public:
  BossUnitSkillManager(UnitBase& _owner, std::string_view _pattern);  // "seconds,skill||…"; empty for none

  bool CheckSkillEnableWithSkillBaseID(int32_t _id) override;
  void EndSkill(UnitSkillBase& _skill) override;
  void Update() override;

 private:
  struct Step {
    float time;
    int32_t skillID;
  };
  std::vector<Step> m_steps;
  size_t m_next = 0;
  float m_playTime = 0;
  int32_t m_waitingSkillID = 0;
};
