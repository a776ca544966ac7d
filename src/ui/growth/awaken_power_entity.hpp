#pragma once
#include "balance/index/overleap.hpp"
#include "base/action.hpp"
#include "engine/ui/atlas_image.hpp"
#include "engine/ui/localize_string.hpp"
#include "net/protocol/growth_states.hpp"

// One place for an awakened power: its option, or why there is none.
class AwakenPowerEntity : public Component {
 public:
  void Initialize(int32_t _preset, int32_t _index, const std::optional<SRandOptionWithLock>& _data, Action<> _onChangeLock);
  void Initialize_Empty();
  void Initialize_DungeonPreset(int32_t _preset, int32_t _index, const std::optional<SRandOptionWithLock>& _data);  // only to be seen
  void Initialize_PercentList(const TableData_Awakenpoweroption& _data);                                            // what it could be

 private:
  void Initialize_Lock();
  void ShowOption(const TableData_Awakenpoweroption& _row, int32_t _level);
  void OnClick_Lock(bool _enable);

  int32_t m_preset = 0, m_index = 0;
  Action<> m_onChangeLock;

  FIELDS(AwakenPowerEntity, Component, (Ref<LocalizeString>, m_gradeText) (Ref<AtlasImage>, m_gradeIcon) (Ref<LocalizeString>, m_defaultDescription)
    (Ref<LocalizeString>, m_awakenDescription) (Ref<Node>, m_nullDescParent) (Ref<Node>, m_lockBtnParent) (Ref<Node>, m_unlockBtnParent)
    (Ref<Node>, m_lockDescParent) (Ref<LocalizeString>, m_lockDescription) (Ref<LocalizeString>, m_powerValue));
  METHODS((OnClick_Lock));
};
