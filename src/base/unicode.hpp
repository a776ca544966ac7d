#pragma once
#include <string>
#include <string_view>

// Texts are UTF-8 everywhere. Rules that count or cut letters do it in units of UTF-16, where most letters are one and
// emoji are two.
namespace Unicode {
constexpr char32_t Damaged = 0xFFFD;  // stands for bytes that are no letter

char32_t Take(std::string_view& _text);  // its first letter, which it loses; never ask an empty text
void Append(std::string& _text, char32_t _letter);
std::u32string Letters(std::string_view _text);
std::string Text(std::u32string_view _letters);

constexpr size_t Units(char32_t _letter) { return _letter > 0xFFFF ? 2 : 1; }
size_t Length(std::string_view _text);                               // in units
std::string_view Cut(std::string_view _text, size_t _longest);       // to so many units, never inside a letter
std::string_view CutBytes(std::string_view _text, size_t _longest);  // the same in bytes, at once

// Control characters, and marks that turn the direction of whatever stands beside them: nobody sees them, and one player's
// would garble the lines of all others.
bool IsHidden(char32_t _letter);
std::string WithoutHidden(std::string_view _text);

bool IsBlank(std::string_view _text);  // nothing to be seen: blanks of every width, also those that have none
}

std::string LowerCase(std::string_view _text);  // of A to Z alone: for keys and names of commands
