#pragma once
#include <string>
#include <string_view>

// Digests as lower-case hexadecimal digits.
std::string Md5(std::string_view _bytes);
std::string Sha256(std::string_view _bytes);

std::string ToHex(std::string_view _bytes);
