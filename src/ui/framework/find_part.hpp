#pragma once
#include "engine/scene/node.hpp"

// A part of an open screen by the names of fields, as scripts and tests write it: "JewelPopup.m_closeButton",
// "QuestPopup.m_list[2].m_button". A list of entries counts those, also outside of the view. Throws BadInput with the name that
// leads nowhere.
Node& FindPart(const std::string& _path);
