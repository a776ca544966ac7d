#pragma once
#include "base/record.hpp"

// The folder that an asset belongs to; also that of its object pool. One bundle holds everything of a folder.
ENUM(PathType, (none, 0) (arts_animator) (arts_effects_effectsbattle) (arts_effects_effectsmaterials) (arts_effects_effectsui) (arts_skeleton)
  (data_synctool) (fonts) (prefabs_battle) (prefabs_tile) (prefabs_ui_common) (prefabs_ui_contents) (prefabs_ui_popup) (scenes)
  (scriptableobjects) (shaders) (sounds_bgm) (sounds_sfx) (sounds_voice) (skeleton_unit) (spriteatlas));

std::string BundleOf(PathType _type);  // sounds_bgm is in sounds/bgm.pu

// Where its files lie as people edit them, and how they end. Empty for what does not come from files as they are.
struct ContentFolder {
  const char* folder = "";  // below content
  const char* ending = "";
};
ContentFolder SourceOf(PathType _type);
