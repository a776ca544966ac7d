#include "engine/draw/unpacker.hpp"

#include <gtest/gtest.h>
#include <zstd.h>

TEST(Unpacker, UnpacksInTurnAndTellsWhatIsDamaged) {
  const std::string drawing(100'000, 'x');
  std::string packed(ZSTD_compressBound(drawing.size()), 0);
  packed.resize(ZSTD_compress(packed.data(), packed.size(), drawing.data(), drawing.size(), 1));
  const std::string torn = packed.substr(0, packed.size() / 2);

  std::vector<unsigned char> pixels(3 * drawing.size());
  const auto part = [&](size_t _index) { return std::span(pixels).subspan(_index * drawing.size(), drawing.size()); };
  Unpacker unpacker;
  std::future<bool> first = unpacker.Unpack(packed, part(0)), second = unpacker.Unpack(torn, part(1)),
                    third = unpacker.Unpack(packed, part(2));
  EXPECT_TRUE(third.get());
  EXPECT_FALSE(second.get());
  EXPECT_TRUE(first.get());
  EXPECT_TRUE(std::ranges::equal(part(0), drawing));
  EXPECT_TRUE(std::ranges::equal(part(2), drawing));
}
