#include "net/protocol/social_requests.hpp"
#include "server/test_server.hpp"

// An open letter box does not close by itself, so its letters can be had a little longer than they last.
TEST(Mail, LettersThatAreOverGoWithTheNextLook) {
  TestServer server;
  TestClient client(server);
  client.SignIn("somebody with letters");
  client.Load();
  client.Say("GETPOST;Currency,Gold,5");
  const auto letters = client.Ask(Post_Enter).generalPost;
  ASSERT_EQ(letters.size(), 2u);

  server.Wait(30 * 86400 + 60);
  client.SignIn("somebody with letters");
  ReqPostReceive receive;
  receive.postids = std::to_string(letters[0].postid);
  EXPECT_FALSE(client.Ask(Post_Receive, receive).gain.commons.empty());
  EXPECT_TRUE(client.Ask(Post_Enter).generalPost.empty()) << "the other one cannot be had any more";
}
