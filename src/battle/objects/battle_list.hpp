#pragma once
#include "battle/objects/battle_object_base.hpp"

// All objects of one kind that are in the battle, in the order in which they came. The battle knows them as objects; whoever
// looks on gets them as what they are.
template <class Kind>
class BattleList {
 public:
  void Add(std::unique_ptr<Kind> _object) {
    m_kinds.push_back(_object.get());
    m_objects.push_back(std::move(_object));
  }
  std::unique_ptr<BattleObjectBase> Take(const BattleObjectBase& _object) {  // null if it has left already
    const auto place = std::ranges::find(m_objects, &_object, &std::unique_ptr<BattleObjectBase>::get);
    if (place == m_objects.end()) return nullptr;
    std::unique_ptr<BattleObjectBase> taken = std::move(*place);
    m_kinds.erase(m_kinds.begin() + (place - m_objects.begin()));
    m_objects.erase(place);
    return taken;
  }
  void Clear() {
    m_kinds.clear();
    m_objects.clear();
  }
  const std::vector<std::unique_ptr<BattleObjectBase>>& Objects() const { return m_objects; }
  const std::vector<Kind*>& Kinds() const { return m_kinds; }

 private:
  std::vector<std::unique_ptr<BattleObjectBase>> m_objects;
  std::vector<Kind*> m_kinds;
};
