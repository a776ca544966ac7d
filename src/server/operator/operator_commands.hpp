#pragma once
#include "server/operator/console.hpp"

#include <span>

namespace Server {

// What whoever runs a server does from the command line, also beside the running one. Each is a function and a line in the list
// in operator_commands.cpp.
struct OperatorCommand {
  std::string_view name;  // "--ban"
  const char* values;     // "ID DAYS REASON"
  const char* does;
  std::string (*run)(Services&, Arguments&);  // returns what it did; throws BadInput

  static std::span<const OperatorCommand> All();
};

}
