#pragma once
#include "base/form.hpp"

// The form in the body of an HTTP request, in either encoding: clients send long values in parts. Throws BadInput.
Form ReadBody(std::string_view _contentType, std::string_view _body);
