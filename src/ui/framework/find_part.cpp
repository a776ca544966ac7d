#include "ui/framework/find_part.hpp"

#include "engine/ui/scroll_content.hpp"
#include "ui/framework/gui_manager.hpp"

#include <sstream>

namespace {
Node* NodeOf(Object* _object) {
  if (auto* component = dynamic_cast<Component*>(_object)) return &component->GetNode();
  return dynamic_cast<Node*>(_object);
}

Node* EntryOf(Node& _list, int32_t _index) {
  const Ref<ScrollContent> list = _list.Get<ScrollContent>();
  if (!list) return nullptr;
  if (!list->GetInstanceObject(_index)) list->SelectedItemIndex(_index);
  return list->GetInstanceObject(_index).Get();
}

Node* PartOf(Node& _owner, const std::string& _name, int32_t _index) {
  for (const Ref<Component>& component : _owner.GetAll<Component>()) {
    const FieldInfo* field = component->GetType().Find(_name);
    if (!field) continue;
    const TypeInfo& type = field->type();
    const void* value = field->In(component.Get());
    if (type.partOf) {
      Node* part = NodeOf(type.partOf(value));
      return part && _index >= 0 ? EntryOf(*part, _index) : part;
    }
    if (type.kind != TypeInfo::List || !type.container.element().partOf) return nullptr;
    Node* found = nullptr;
    int32_t place = 0;
    type.container.visit(value, [&](const std::string&, const void* _part) {
      if (place++ == std::max(_index, 0)) found = NodeOf(type.container.element().partOf(_part));
    });
    return found;
  }
  return nullptr;
}
}

Node& FindPart(const std::string& _path) {
  std::istringstream names(_path);
  std::string name;
  std::getline(names, name, '.');
  const Ref<GuiBase> screen = GuiManager::Instance().Find(name);
  if (!screen) throw BadInput(name + " is not open");
  Node* node = &screen->GetNode();
  while (std::getline(names, name, '.')) {
    const size_t bracket = name.find('[');
    const int32_t index =
        bracket == name.npos ? -1 : FromText<int32_t>(name.substr(bracket + 1, name.find(']') - bracket - 1)).value_or(-1);
    node = PartOf(*node, name.substr(0, bracket), index);
    if (!node) throw BadInput(_path + ": nothing is called " + name);
  }
  return *node;
}
