#pragma once
#include "base/big_integer.hpp"
#include "engine/scene/opt.hpp"
#include "engine/ui/atlas_image.hpp"
#include "engine/ui/gauge.hpp"
#include "engine/ui/localize_string.hpp"

class UnitBase;
class UnitBase_EnemyMonster;

// One monster of a dungeon. Its place fades when it is gone, until another one takes it.
class MonsterStatus : public Component {
 public:
  void Initialize(const UnitBase_EnemyMonster& _monster, const BigInteger& _maxHp);
  void SetHp(const BigInteger& _hp);
  void UnActive();
  bool IsSet() const { return m_isSet; }
  int32_t UniqueId() const { return m_uniqueId; }

 private:
  bool m_isSet = false;
  int32_t m_uniqueId = -1;
  BigInteger m_maxHp;

  FIELDS(MonsterStatus, Component, (Ref<Element>, m_stateCanvasGroup) (Ref<AtlasImage>, m_monsterSpawnSlot) (Ref<Gauge>, m_hpSlider) (Ref<LocalizeString>, m_hpText)
    (Ref<LocalizeString>, m_nameText) (Ref<LocalizeString>, m_lvText));
};

// Who is left to fight in dungeons where that matters, and how much health he has.
class MonsterStatusView : public Component {
 public:
  void Initialize();  // another fight begins

 private:
  void OnEnabled() override;
  void SetStatus(UnitBase* _unit);
  void UnActive(UnitBase* _unit);
  MonsterStatus& GetFreePlace();

  FIELDS(MonsterStatusView, Component, (Ref<Node>, m_monsterStatusGrid) (List<Ref<MonsterStatus>>, m_monsterStatusList));
};
