#include "base/name_rules.hpp"

#include "base/unicode.hpp"

#include <algorithm>

ForbiddenWords::ForbiddenWords(std::vector<std::string> _words) : m_words(std::move(_words)) { std::erase(m_words, std::string()); }

bool ForbiddenWords::AreIn(std::string_view _text) const {
  return std::any_of(m_words.begin(), m_words.end(), [&](const std::string& _word) { return _text.find(_word) != _text.npos; });
}

std::string ForbiddenWords::Mask(std::string_view _text) const {
  std::string masked;
  while (!_text.empty()) {
    const auto word = std::find_if(m_words.begin(), m_words.end(), [&](const std::string& _word) { return _text.starts_with(_word); });
    if (word == m_words.end()) {
      masked += _text.front();
      _text.remove_prefix(1);
    } else {
      masked.append(Unicode::Length(*word), '*');
      _text.remove_prefix(word->size());
    }
  }
  return masked;
}

NameFault FindNameFault(std::string_view _name, size_t _shortest, size_t _longest, const ForbiddenWords& _words) {
  const size_t length = Unicode::Length(_name);
  if (length < _shortest) return NameFault::TooShort;
  if (length > _longest) return NameFault::TooLong;
  return _words.AreIn(_name) || Unicode::WithoutHidden(_name) != _name || Unicode::IsBlank(_name) ? NameFault::Forbidden : NameFault::None;
}
