#include "engine/ui/ui_particle_controller.hpp"

REGISTER(Component, UIParticleController);
