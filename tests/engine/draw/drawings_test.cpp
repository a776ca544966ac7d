#include "base/bundle.hpp"
#include "base/paths.hpp"
#include "base/sprite.hpp"

#include <gtest/gtest.h>
#include <zstd.h>

TEST(Drawings, HaveAsManyPixelsAsTheGameExpects) {
  const Bundle bundle(Paths::Packed() / "bundles/spriteatlas.pu");
  const auto sprites = ReadSprites(bundle.All().at("atlas.txt"));
  EXPECT_GT(sprites.size(), 1000u);
  for (const auto& [name, sprite] : sprites) {
    const std::string_view packed = bundle.All().at(name);
    const int width = SpritePixels::Side(sprite.width, sprite.scale), height = SpritePixels::Side(sprite.height, sprite.scale);
    EXPECT_EQ(ZSTD_getFrameContentSize(packed.data(), packed.size()), SpritePixels::Bytes(width, height)) << name;
  }
}
