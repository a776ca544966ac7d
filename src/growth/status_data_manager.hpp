#pragma once
#include "base/action.hpp"
#include "base/event.hpp"
#include "core/singleton_data.hpp"
#include "growth/rules/growth_state.hpp"

// The hero's level and the stats that he trains for gold. Texts end in Measure.
class StatusDataManager : public SingletonData<StatusDataManager> {
 public:
  static inline Event<> OnChangeLevelEvent;
  static inline Event<> OnChangeExperienceEvent;
  static inline Event<StatusType> OnChangeStatusEvent;

  int32_t GetLevel() const;
  float GetExperiencePercent() const;  // 100 for each level that the experience would pay, up to 10,000 levels
  float GetExperiencePercentOne() const { return GetExperiencePercent() / 100; }
  bool IsPossibleLevelUpgrade() const { return GetExperiencePercent() >= 100; }
  void AddExperience(const BigInteger& _amount);
  void Send_PlayerLevelUpgrade(Action<> _callback);

  int32_t GetStatusLevel(StatusType _eType) const;
  bool IsMaxStatusLevel(StatusType _eType) const;
  BigInteger GetStatusPrice(StatusType _eType, int32_t _nOffset) const;  // of so many levels, or those that are left
  std::string GetStatusPriceMeasure(StatusType _eType, int32_t _nOffset) const;
  bool IsPossibleStatusUpgrade(StatusType _eType, int32_t _nOffset) const;  // open, and so many levels are paid
  bool IsPossibleStatusUpgrade() const;                                     // of any stat
  void Send_StatusLevelUpgrade(StatusType _status, int32_t _nOffset, Action<> _callback);

  bool IsNumberMeasure(StatusType _eType) const;
  std::string GetStatusRealizeValueBigIntegerMeasure(StatusType _eType, int32_t _nOffset) const;  // what training brings
  std::string GetStatusRealizeValueDoubleMeasure(StatusType _eType, int32_t _nOffset) const;
  BigInteger GetStatusRealizeValueBigIntegerTotal(StatusType _eType) const;  // what all growth brings
  double GetStatusRealizeValueDoubleTotal(StatusType _eType) const;
  std::string GetStatusRealizeValueBigIntegerTotalMeasure(StatusType _eType) const;
  std::string GetStatusRealizeValueDoubleTotalMeasure(StatusType _eType) const;
  std::string GetStatusMaxValueMeasure(StatusType _eType) const;
  std::string GetAttackStatusRealizeValueBigIntegerTotalMeasure() const;
  std::string GetHealthStatusRealizeValueBigIntegerTotalMeasure() const;
  std::string GetEnemyKillingHealthStatusRealizeValueBigIntegerTotalMeasure() const;
  std::string GetTotalPowerMeasure() const;
  int32_t GetSkillLevelStatusTotal(StyleType _style, SkillType _skill) const;  // levels that all skills of a kind get on top
};
