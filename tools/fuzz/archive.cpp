#include "balance/archive.hpp"
#include "base/errors.hpp"

#include <cstdlib>

// Foreign bytes, and a real archive damaged at the places that the input names, are refused as BadInput or read.
extern "C" int LLVMFuzzerTestOneInput(const char* _bytes, size_t _size) {
  static const Archive::Files files{{"A.csv", "Key,Value\nstring,string\na,1\n"}, {"B.csv", std::string(3000, 'x')}};
  static const std::string whole = Archive::Pack(files, "secret");
  std::string damaged = whole;
  for (size_t i = 0; i + 2 < _size; i += 3) {
    const size_t place = static_cast<unsigned char>(_bytes[i]) * 256u + static_cast<unsigned char>(_bytes[i + 1]);
    damaged[place % damaged.size()] = _bytes[i + 2];
  }
  for (const std::string& bytes : {std::string(_bytes, _size), damaged, damaged.substr(0, _size * 8)}) {
    try {
      for (const auto& [name, content] : Archive::Unpack(bytes, "secret"))
        if (name.find('/') != name.npos) std::abort();
    } catch (const BadInput&) {}
  }
  return 0;
}
