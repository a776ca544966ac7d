#pragma once
#include "base/errors.hpp"
#include "base/list.hpp"
#include "base/object.hpp"
#include "base/vector2.hpp"

#include <concepts>
#include <cstddef>
#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

// Descriptions of types at run time. One reader walks them for all records, so that a new record costs a table of names
// and offsets, not another copy of every reader.
struct TypeInfo;

struct FieldInfo {
  const char* name;
  const TypeInfo& (*type)();
  size_t offset;
  void* In(void* _record) const { return static_cast<char*>(_record) + offset; }
  const void* In(const void* _record) const { return static_cast<const char*>(_record) + offset; }
};

struct EnumInfo {
  struct Member {
    std::string_view name;
    int32_t value;
  };
  EnumInfo(std::vector<Member> _members);
  std::string_view NameOf(int32_t _value) const;  // empty for a value without a name
  std::optional<int32_t> ValueOf(std::string_view _name, bool _anyCase = false) const;
  std::vector<Member> members;  // in the order of their values
};

// What lists, maps and boxes (std::optional, std::shared_ptr: at most one element) have in common. Keys travel as text.
struct ContainerInfo {
  const TypeInfo& (*element)();
  bool (*isAbsent)(const void* container);
  void (*clear)(void* container);  // lists and maps
  void (*visit)(const void* container, const std::function<void(const std::string& key, const void* element)>& see);
  void* (*add)(void* container, std::string_view key);  // null for a key that is none
};

struct TypeInfo {
  enum Kind { Bool, Int32, UInt32, Int64, Float, Double, Text, Enum, Custom, Record, List, Map, Box, Part };
  Kind kind;
  std::string name;
  std::vector<FieldInfo> fields = {};  // records and components: those of the base first
  const EnumInfo* members = nullptr;   // enums
  size_t count = 0;                    // of values side by side, for types that are read from several places
  ContainerInfo container = {};
  std::string (*toText)(const void*) = nullptr;  // types with a text form of their own
  std::string (*toJson)(const void*) = nullptr;  // where JSON writes another text than forms and cells
  bool (*fromText)(std::string_view, void*) = nullptr;
  bool (*bind)(void* part, Object* candidate) = nullptr;  // parts: takes the candidate if it has the right class
  Object* (*partOf)(const void* part) = nullptr;          // parts: what they refer to, or null
  bool isRequired = false;

  const FieldInfo* Find(std::string_view _field, bool _anyCase = false) const;
};

bool EqualInAnyCase(std::string_view _a, std::string_view _b);
TypeInfo DescribeRecord(const char* _name, const TypeInfo& _base, std::vector<FieldInfo> _fields);

// The text of a value as cells, forms, layouts and the console write it.
std::string ToText(const TypeInfo& _type, const void* _value);
bool FromText(std::string_view _text, const TypeInfo& _type, void* _value);  // false leaves the value as it was

template <class T>
struct Describe;  // lists, maps, boxes and parts; others may be added beside their type

template <class T>
concept HasTextForm = requires(const T& _record) {
  { T::Parse(std::string_view()) } -> std::same_as<T>;  // one that a base brings along makes only the base
  _record.Format();
};
template <class T>
TypeInfo WithTextForm(TypeInfo _type) {
  _type.toText = [](const void* _record) { return static_cast<const T*>(_record)->Format(); };
  _type.fromText = [](std::string_view _text, void* _record) {
    try {
      *static_cast<T*>(_record) = T::Parse(_text);
      return true;
    } catch (const BadInput&) {
      return false;
    }
  };
  return _type;
}

template <class T>
const TypeInfo& TypeOf() {
  if constexpr (std::is_enum_v<T>) {
    static const TypeInfo type{.kind = TypeInfo::Enum, .name = ReadableName(typeid(T)), .members = &MembersOf(T{})};
    return type;
  } else if constexpr (requires { typename T::Self; }) {
    static_assert(std::is_same_v<typename T::Self, T>, "this class lacks its own RECORD or FIELDS");
    if constexpr (HasTextForm<T>) {
      static const TypeInfo type = WithTextForm<T>(T::DescribeSelf());
      return type;
    } else {
      return T::DescribeSelf();
    }
  } else {
    static const TypeInfo type = Describe<T>::Make();
    return type;
  }
}
template <>
const TypeInfo& TypeOf<bool>();
template <>
const TypeInfo& TypeOf<int32_t>();
template <>
const TypeInfo& TypeOf<uint32_t>();
template <>
const TypeInfo& TypeOf<int64_t>();
template <>
const TypeInfo& TypeOf<float>();
template <>
const TypeInfo& TypeOf<double>();
template <>
const TypeInfo& TypeOf<std::string>();

template <class T>
std::string ToText(const T& _value) {
  return ToText(TypeOf<T>(), &_value);
}
template <class T>
std::optional<T> FromText(std::string_view _text) {
  T value{};
  return FromText(_text, TypeOf<T>(), &value) ? std::optional<T>(std::move(value)) : std::nullopt;
}

template <class T>
struct Describe<List<T>> {
  static TypeInfo Make() {
    TypeInfo type{.kind = TypeInfo::List, .name = "list"};
    type.container.element = &TypeOf<T>;
    type.container.isAbsent = [](const void* _list) { return static_cast<const List<T>*>(_list)->IsAbsent(); };
    type.container.clear = [](void* _list) { static_cast<List<T>*>(_list)->clear(); };
    type.container.visit = [](const void* _list, const auto& _see) {
      for (const T& item : *static_cast<const List<T>*>(_list)) _see({}, &item);
    };
    type.container.add = [](void* _list, std::string_view) -> void* { return &static_cast<List<T>*>(_list)->Edit().emplace_back(); };
    return type;
  }
};

template <class Map>
struct DescribeMap {
  using K = typename Map::key_type;
  using V = typename Map::mapped_type;
  static TypeInfo Make() {
    TypeInfo type{.kind = TypeInfo::Map, .name = "map"};
    type.container.element = &TypeOf<V>;
    type.container.isAbsent = [](const void*) { return false; };
    type.container.clear = [](void* _map) { static_cast<Map*>(_map)->clear(); };
    type.container.visit = [](const void* _map, const auto& _see) {
      for (const auto& [key, value] : *static_cast<const Map*>(_map)) _see(ToText(key), &value);
    };
    type.container.add = [](void* _map, std::string_view _key) -> void* {
      std::optional<K> key = FromText<K>(_key);
      return key ? &(*static_cast<Map*>(_map))[*key] : nullptr;
    };
    return type;
  }
};
template <class K, class V>
struct Describe<std::map<K, V>> : DescribeMap<std::map<K, V>> {};

template <class Box, class T>
struct DescribeBox {
  static TypeInfo Make() {
    TypeInfo type{.kind = TypeInfo::Box, .name = "box"};
    type.container.element = &TypeOf<T>;
    type.container.isAbsent = [](const void* _box) { return !*static_cast<const Box*>(_box); };
    type.container.visit = [](const void* _box, const auto& _see) {
      if (auto& box = *static_cast<const Box*>(_box)) _see({}, &*box);
    };
    type.container.add = [](void* _box, std::string_view) -> void* {
      if constexpr (std::is_same_v<Box, std::optional<T>>) return &static_cast<Box*>(_box)->emplace();
      else return (*static_cast<Box*>(_box) = std::make_shared<T>()).get();
    };
    return type;
  }
};
template <class T>
struct Describe<std::optional<T>> : DescribeBox<std::optional<T>, T> {};
template <class T>
struct Describe<std::shared_ptr<T>> : DescribeBox<std::shared_ptr<T>, T> {};

template <class T>
TypeInfo DescribePart(bool _isRequired) {
  TypeInfo type{.kind = TypeInfo::Part, .name = "part", .isRequired = _isRequired};
  type.container.isAbsent = [](const void* _part) { return !*static_cast<const T*>(_part); };
  type.bind = [](void* _part, Object* _candidate) {
    auto* target = dynamic_cast<typename T::Target*>(_candidate);
    if (target) *static_cast<T*>(_part) = T(target);
    return target != nullptr;
  };
  type.partOf = [](const void* _part) -> Object* { return static_cast<const T*>(_part)->Get(); };
  return type;
}
template <class T>
struct Describe<Ref<T>> {
  static TypeInfo Make() { return DescribePart<Ref<T>>(true); }
};

// Its text: two numbers with a comma or a blank between them; one alone leaves the second 0.
template <>
struct Describe<Vector2> {
  static TypeInfo Make();
};
