#include "server/store/tally.hpp"

namespace Server {

std::string TallyKey(ConditionType _type, const std::vector<std::string>& _elements) {
  std::string key = ToText(_type);
  for (const std::string& element : _elements) key += (&element == &_elements.front() ? ":" : ",") + element;
  return key;
}

}
