#include "engine/ui/method_call.hpp"

namespace {
template <class T>
bool CallWith(Component& _owner, const MethodInfo& _method, const std::string& _text) {
  if (_method.argument != &TypeOf<T>()) return false;
  const std::optional<T> value = FromText<T>(_text);
  if (!value) LogError(_owner.GetType().name + "." + _method.name + " cannot take " + _text);
  else Guard(_owner, _method.name, [&] { _method.call(_owner, &*value); });
  return true;
}

void Call(Component& _owner, const MethodInfo& _method, const std::string& _text) {
  if (!_method.argument) return Guard(_owner, _method.name, [&] { _method.call(_owner, nullptr); });
  if (CallWith<bool>(_owner, _method, _text) || CallWith<int32_t>(_owner, _method, _text) || CallWith<float>(_owner, _method, _text) ||
      CallWith<std::string>(_owner, _method, _text))
    return;
  int32_t member = 0;  // enums are all of this size
  if (_method.argument->kind != TypeInfo::Enum || !FromText(_text, *_method.argument, &member))
    return LogError(_owner.GetType().name + "." + _method.name + " cannot take " + _text);
  Guard(_owner, _method.name, [&] { _method.call(_owner, &member); });
}
}

void CallNearest(Node& _from, const std::string& _call) {
  const size_t bracket = _call.find('(');
  const std::string name = _call.substr(0, bracket);
  const std::string argument = bracket == std::string::npos ? "" : _call.substr(bracket + 1, _call.rfind(')') - bracket - 1);
  for (Node* node = &_from; node; node = node->Parent())
    for (const Ref<Component>& component : node->GetAll<Component>())
      if (const MethodInfo* method = component->FindMethod(name)) return Call(*component, *method, argument);
  LogError("no class above " + _from.Name() + " has a method " + name);
}
