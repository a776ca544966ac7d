#pragma once
#include "base/type_info.hpp"

#include <list>
#include <tuple>
#include <unordered_map>

// Hashes whatever serves as a key: numbers, enums, texts, pairs and tuples of them.
struct KeyHash {
  template <class T>
  size_t operator()(const T& _key) const {
    if constexpr (requires { std::tuple_size<T>::value; }) {
      size_t hash = 0;
      std::apply([&](const auto&... _part) { ((hash = hash * 1000003 ^ (*this)(_part)), ...); }, _key);
      return hash;
    } else {
      return std::hash<T>()(_key);
    }
  }
};

// A map that is walked in the order in which its entries came in, since that order shows in draws, sums and lists.
// Entries keep their address until they are erased.
template <class K, class V>
class OrderedMap {
 public:
  using key_type = K;
  using mapped_type = V;
  using value_type = std::pair<const K, V>;

  OrderedMap() = default;
  OrderedMap(std::initializer_list<value_type> _entries) {
    for (const value_type& entry : _entries) Add(entry.first, entry.second);
  }
  OrderedMap(const OrderedMap& _other) { *this = _other; }
  OrderedMap(OrderedMap&&) noexcept = default;
  OrderedMap& operator=(const OrderedMap& _other) {
    if (this == &_other) return *this;
    clear();
    m_places.reserve(_other.size());
    for (const auto& [key, value] : _other) Add(key, value);
    return *this;
  }
  OrderedMap& operator=(OrderedMap&&) noexcept = default;

  size_t size() const { return m_entries.size(); }
  bool empty() const { return m_entries.empty(); }
  auto begin() { return m_entries.begin(); }
  auto end() { return m_entries.end(); }
  auto begin() const { return m_entries.begin(); }
  auto end() const { return m_entries.end(); }

  bool contains(const K& _key) const { return m_places.contains(_key); }
  V* Find(const K& _key) {  // null for a key without an entry
    auto place = m_places.find(_key);
    return place == m_places.end() ? nullptr : &place->second->second;
  }
  const V* Find(const K& _key) const { return const_cast<OrderedMap*>(this)->Find(_key); }
  V& At(const K& _key) {  // throws std::out_of_range for a key without an entry
    if (V* value = Find(_key)) return *value;
    throw std::out_of_range("no entry " + KeyText(_key));
  }
  const V& At(const K& _key) const { return const_cast<OrderedMap*>(this)->At(_key); }

  V& operator[](const K& _key) {
    V* value = Find(_key);
    return value ? *value : Append(_key, V{});
  }
  V& Add(const K& _key, V _value) {  // throws std::invalid_argument for a key that is there already
    if (contains(_key)) throw std::invalid_argument("two entries " + KeyText(_key));
    return Append(_key, std::move(_value));
  }
  bool TryAdd(const K& _key, V _value) {  // false leaves the first entry as it was
    if (contains(_key)) return false;
    Append(_key, std::move(_value));
    return true;
  }
  bool erase(const K& _key) {
    auto place = m_places.find(_key);
    if (place == m_places.end()) return false;
    m_entries.erase(place->second);
    m_places.erase(place);
    return true;
  }
  void clear() {
    m_places.clear();
    m_entries.clear();
  }
  bool operator==(const OrderedMap& _other) const { return m_entries == _other.m_entries; }

 private:
  V& Append(const K& _key, V _value) {
    m_entries.emplace_back(_key, std::move(_value));
    m_places.emplace(_key, std::prev(m_entries.end()));
    return m_entries.back().second;
  }
  static std::string KeyText(const K& _key) {
    if constexpr (requires { std::tuple_size<K>::value; })
      return std::apply([](const auto&... _part) { return ((ToText(_part) + " ") + ...); }, _key);
    else if constexpr (requires { ToText(_key); }) return ToText(_key);
    else return "with this key";
  }

  std::list<value_type> m_entries;
  std::unordered_map<K, typename std::list<value_type>::iterator, KeyHash> m_places;
};

template <class K, class V>
struct Describe<OrderedMap<K, V>> : DescribeMap<OrderedMap<K, V>> {};
