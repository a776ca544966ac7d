#include "base/form_body.hpp"

#include <charconv>

namespace {

// The text up to the mark; what follows the mark stays in _rest.
std::string_view TakeUntil(std::string_view& _rest, std::string_view _mark) {
  const size_t end = _rest.find(_mark);
  if (end == _rest.npos) throw BadInput("a form that breaks off");
  const std::string_view taken = _rest.substr(0, end);
  _rest.remove_prefix(end + _mark.size());
  return taken;
}

std::string Unescape(std::string_view _text) {
  std::string plain;
  for (size_t at = 0; at < _text.size(); at++) {
    unsigned char code = 0;
    const std::string_view digits = _text.substr(at + 1, 2);
    if (_text[at] != '%') plain += _text[at] == '+' ? ' ' : _text[at];
    else if (digits.size() < 2 || std::from_chars(digits.begin(), digits.end(), code, 16).ptr != digits.end())
      throw BadInput("a bad escape");
    else plain += char(code), at += 2;
  }
  return plain;
}

Form ReadPairs(std::string_view _body) {  // name=value&name=value
  Form form;
  while (!_body.empty()) {
    std::string_view pair = _body.substr(0, _body.find('&'));
    _body.remove_prefix(std::min(_body.size(), pair.size() + 1));
    const std::string_view name = TakeUntil(pair, "=");
    form.emplace_back(Unescape(name), Unescape(pair));
  }
  return form;
}

Form ReadParts(std::string_view _body, const std::string& _boundary) {
  Form form;
  TakeUntil(_body, _boundary);
  while (!_body.starts_with("--")) {  // the last boundary ends with two more
    std::string_view head = TakeUntil(_body, "\r\n\r\n");
    TakeUntil(head, " name=\"");
    const std::string_view name = TakeUntil(head, "\"");
    form.emplace_back(name, TakeUntil(_body, "\r\n" + _boundary));
  }
  return form;
}

}

Form ReadBody(std::string_view _contentType, std::string_view _body) {
  if (!_contentType.starts_with("multipart/form-data")) return ReadPairs(_body);
  TakeUntil(_contentType, "boundary=");
  return ReadParts(_body, "--" + std::string(_contentType));
}
