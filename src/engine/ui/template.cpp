#include "engine/ui/template.hpp"

#include "engine/ui/layouts.hpp"

REGISTER(Component, Template);

Node& Template::Copy(Node& _parent) { return Layouts::Get().Make(m_copy, _parent); }
