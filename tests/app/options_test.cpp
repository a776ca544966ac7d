#include "app/options.hpp"

#include <gtest/gtest.h>

namespace {
TEST(Options, AreReadOrExplained) {
  std::vector<std::string> words{"--join", "there", "--script", "a", "--pick", "--data", "b"};
  EXPECT_EQ(TakeValue(words, "--script"), "a");
  EXPECT_EQ(TakeValue(words, "--script"), "");
  const Options options = Options::Parse(words);
  EXPECT_TRUE(options.picksServer);
  EXPECT_EQ(options.server, "there");
  EXPECT_EQ(options.data, "b");
  const std::pair<std::vector<std::string>, const char*> cases[] = {
      {{"--fullscreen"}, "unknown argument --fullscreen; --help tells what there is"},
      {{"--pick", "--data"}, "--data needs a value"},
      {{"--data", ""}, "--data needs a value"}};
  for (const auto& [arguments, message] : cases) {
    try {
      Options::Parse(arguments);
      ADD_FAILURE() << message;
    } catch (const UsageError& error) {
      EXPECT_STREQ(error.what(), message);
    }
  }
}
}
