#pragma once
#include <string>
#include <string_view>
#include <vector>

// Words that nobody may use in names and chat: written exactly so, also within other words.
class ForbiddenWords {
 public:
  ForbiddenWords() = default;
  explicit ForbiddenWords(std::vector<std::string> _words);  // empty ones do not count
  bool AreIn(std::string_view _text) const;
  std::string Mask(std::string_view _text) const;  // with a star for each letter; where several words begin, the first of the list

 private:
  std::vector<std::string> m_words;
};

// What game and server say alike about a name that somebody wishes for.
enum class NameFault { None, TooShort, TooLong, Forbidden };
NameFault FindNameFault(std::string_view _name, size_t _shortest, size_t _longest, const ForbiddenWords& _words);
