/*
 * Gives a detail its buff, its rounded power and its row's split words before InitializeChild,
 * which may use all three. Casters are looked up anew at each call, so one may become null.
 */
#include "battle/objects/buff_detail_base.hpp"

using namespace UtilsBattle;

void BuffDetailBase::Initialize(BuffBase& _buff, float _effectPower, std::string_view _params) {
  m_buff = &_buff;
  m_effectPower = RoundDotThree(_effectPower);
  InitializeChild(SplitWithDelimiter_ReturnString(_params));
}

namespace {
BattleObjectBase* OwnerOf(BattleObjectBase* _caster) { return _caster ? _caster->Owner() : nullptr; }
}
BattleObjectBase* BuffDetailBase::Caster() const { return OwnerOf(m_buff->Caster.Get()); }
BattleObjectBase* BuffDetailBase::FirstCaster() const { return OwnerOf(m_buff->Container.Caster.Get()); }
