#pragma once
#include "engine/ui/localize_string.hpp"
#include "engine/ui/ui_particle_controller.hpp"
#include "ui/common/stat_text.hpp"

// A stat now and after the next step. The second value and its arrow show only when there is one.
class UIStatusDescriptionTextEntity : public Component {
 public:
  void Initialize(StatusType _status, const std::string& _value, const std::string& _aftValue);
  template <class Number>
  void Initialize(StatusType _status, const Number& _value, const Number& _aftValue) {
    Initialize(_status, StatText::Value(_status, _value), _aftValue > Number(0) ? StatText::Value(_status, _aftValue) : std::string());
  }
  void PlayParticle() { m_lineParticle->PlayParticle(); }

  FIELDS(UIStatusDescriptionTextEntity, Component, (Ref<LocalizeString>, m_statusName) (Ref<LocalizeString>, m_statusBefore) (Ref<LocalizeString>, m_statusAfter)
    (Ref<Element>, m_arrow) (Opt<UIParticleController>, m_lineParticle));
};
