#pragma once
#include "drawings.hpp"

#include <functional>

using Page = std::vector<const Drawing*>;

// Gives every drawing its place, set after set, so that what is shown together lies on few pages.
std::vector<Page> PlaceDrawings(std::vector<DrawingSet>& _sets);

std::string DigestPage(const Page& _page);  // differs when the page would look different
std::string DrawPage(const Page& _page);    // packed as SpritePage says; throws BadInput for a damaged drawing
