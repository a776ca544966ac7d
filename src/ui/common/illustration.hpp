#pragma once
#include "engine/scene/node.hpp"

// Puts a character's picture behind what the place holds, instead of the one before. A name that nobody drew leaves it empty.
void ShowIllustration(Ref<Node>& _shown, Node& _place, const std::string& _layout);

// … of one of those who fought, by chance; of the warden if he was alone.
void ShowFighter(Ref<Node>& _shown, Node& _place);
