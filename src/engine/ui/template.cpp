#include "engine/ui/template.hpp"

#include "engine/ui/layouts.hpp"

REGISTER(Component, Template);

Node& Template::Copy(Node& _parent) { return Layouts::Get().Make(m_copy, _parent); }

void Template::Clear(Node& _parent) {
  for (const Ref<Node>& old : _parent.Children())
    if (&*old != &GetNode()) old->Destroy();
}
