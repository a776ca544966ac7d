#include "server/web/bundles.hpp"

#include "base/file.hpp"
#include "base/paths.hpp"

#include <gtest/gtest.h>

// A broken download goes on where it ended; nothing but bundles is given out.
TEST(Bundles, GoOutWholeOrFromAnyByteOn) {
  const std::string list = ReadFile(Paths::Packed() / "bundles" / "manifest.txt"), size = std::to_string(list.size());
  struct Case {
    std::string path, range;
    int status;
    size_t begin;
    std::string says;
  };
  for (const Case& each :
       {Case{"bundles/manifest.txt", "", 200, 0, ""}, Case{"bundles/manifest.txt", "bytes=0-", 200, 0, ""},
        Case{"bundles/manifest.txt", "bytes=7-", 206, 7, "bytes 7-" + std::to_string(list.size() - 1) + "/" + size},
        Case{"bundles/manifest.txt", "bytes=" + size + "-", 416, 0, "bytes */" + size},
        Case{"bundles/manifest.txt", "bytes=-7", 200, 0, ""}, Case{"bundles/manifest.txt", "bytes=7-9", 200, 0, ""},
        Case{"bundles/none.pu", "", 404, 0, ""}, Case{"bundles/../digests.txt", "", 404, 0, ""}, Case{"bundles", "", 404, 0, ""}}) {
    Server::WebRequest request;
    request.path = each.path;
    request.range = each.range;
    const Server::WebAnswer answer = Server::ServeBundle(request);
    EXPECT_EQ(answer.status, each.status) << each.path << " " << each.range;
    EXPECT_EQ(answer.range, each.says) << each.range;
    if (!answer.file) continue;
    std::string rest(answer.fileBytes, '\0');
    answer.file->read(rest.data(), static_cast<std::streamsize>(rest.size()));
    EXPECT_EQ(rest, list.substr(each.begin)) << each.range;
  }
}
