#include "base/bundle.hpp"
#include "base/path_type.hpp"
#include "base/paths.hpp"
#include "base/sprite.hpp"

#include <gtest/gtest.h>
#include <zstd.h>

TEST(Drawings, HaveAsManyPixelsAsTheGameExpects) {
  size_t count = 0;
  for (const std::string& file : BundlesOfDrawings()) {
    const Bundle bundle(Paths::Packed() / "bundles" / file);
    for (const auto& [name, sprite] : ReadSprites(bundle.All().at("atlas.txt"))) {
      const std::string_view packed = bundle.All().at(name);
      const int width = SpritePixels::Side(sprite.width, sprite.scale), height = SpritePixels::Side(sprite.height, sprite.scale);
      const size_t all = SpritePixels::Bytes(width, height), smaller = SpritePixels::Bytes(width, height, 1);
      EXPECT_EQ(ZSTD_getFrameContentSize(packed.data(), packed.size()), all - smaller) << name;
      const std::string_view rest = packed.substr(ZSTD_findFrameCompressedSize(packed.data(), packed.size()));
      EXPECT_EQ(ZSTD_getFrameContentSize(rest.data(), rest.size()), smaller) << name;
      count++;
    }
  }
  EXPECT_GT(count, 1000u);
}
