#include "app/options.hpp"

#include <algorithm>

bool TakeWord(std::vector<std::string>& _arguments, const std::string& _word) { return std::erase(_arguments, _word) > 0; }

std::string TakeValue(std::vector<std::string>& _arguments, const std::string& _word) {
  std::string value;
  for (auto found = _arguments.begin(); (found = std::find(found, _arguments.end(), _word)) != _arguments.end();) {
    if (found + 1 == _arguments.end() || found[1].empty()) throw UsageError(_word + " needs a value");
    value = found[1];
    found = _arguments.erase(found, found + 2);
  }
  return value;
}

Options Options::Parse(std::vector<std::string> _arguments) {
  Options options;
  options.data = TakeValue(_arguments, "--data");
  options.server = TakeValue(_arguments, "--join");
  while (options.server.ends_with('/')) options.server.pop_back();
  options.picksServer = TakeWord(_arguments, "--pick");
  if (!_arguments.empty()) throw UsageError("unknown argument " + _arguments.front() + "; --help tells what there is");
  return options;
}
