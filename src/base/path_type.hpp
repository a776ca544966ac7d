#pragma once
#include "base/record.hpp"

// The folder that an asset belongs to; also that of its object pool. One bundle holds everything of a folder, but for drawings.
ENUM(PathType, (none, 0) (arts_animator) (arts_effects_effectsbattle) (arts_effects_effectsmaterials) (arts_effects_effectsui) (arts_skeleton)
  (data_synctool) (fonts) (prefabs_battle) (prefabs_tile) (prefabs_ui_common) (prefabs_ui_contents) (prefabs_ui_popup) (scenes)
  (scriptableobjects) (shaders) (sounds_bgm) (sounds_sfx) (sounds_voice) (skeleton_unit) (spriteatlas));

std::string BundleOf(PathType _type);  // sounds_bgm is in sounds/bgm.pu

// Drawings are spread over many bundles, so that a new one costs players little: all parts of a figure or a battlefield lie in
// one. Each bundle has a list of its drawings.
std::string BundleOfDrawing(std::string_view _name);  // "comp_1001/head" is in spriteatlas/17.pu
const std::vector<std::string>& BundlesOfDrawings();
bool IsBundle(std::string_view _file);  // one that some part of the game asks for

// Where its files lie as people edit them, and how they end. Empty for what does not come from files as they are.
struct ContentFolder {
  const char* folder = "";  // below content
  const char* ending = "";
};
ContentFolder SourceOf(PathType _type);
