#include "growth/rules/rule.hpp"

#include <cstdio>
#include <cstdlib>

namespace Growth {

std::map<std::string_view, Rule>& Rules::Entries() {
  static std::map<std::string_view, Rule> entries;
  return entries;
}

bool Rules::Add(std::string_view _path, const Rule& _rule) {
  if (Entries().emplace(_path, _rule).second) return true;
  std::fprintf(stderr, "two rules for %s\n", std::string(_path).c_str());
  std::abort();
}

}
