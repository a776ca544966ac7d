#include "engine/ui/skeleton_graphic.hpp"

REGISTER(Component, SkeletonGraphic);
