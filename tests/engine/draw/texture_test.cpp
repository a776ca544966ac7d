#include "engine/draw/texture.hpp"

#include <gtest/gtest.h>

// Half of the pixels that one stands for lie before its place, so at the edge there are fewer.
TEST(TextureTest, GetsSmallerByAveraging) {
  Texture picture(8, 2);
  for (int x = 0; x < 8; x++)
    for (int y = 0; y < 2; y++) std::fill_n(picture.At(x, y), 4, static_cast<uint8_t>(10 * x));
  const Texture small = Utils::ResizeTexture(picture, 2, 1);
  EXPECT_EQ(*small.At(0, 0), 5);   // of 0 and 10
  EXPECT_EQ(*small.At(1, 0), 35);  // of 20 to 50
}
