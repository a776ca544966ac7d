#include "engine/http/http_request.hpp"

#include "engine/http/local_server.hpp"

#include <gtest/gtest.h>

namespace {
const HttpReply& Finish(HttpRequest& _request) {
  while (!_request.IsDone()) HttpRequest::WaitForNews(0.1);
  return _request.Reply();
}
}

TEST(HttpRequest, GivesTheWholeAnswerOrSaysWhyNot) {
  LocalServer server([](const LocalServer::Request& _request) -> std::string {
    if (_request.path == "/whole") return LocalServer::Ok(std::string("a\0b", 3), "X-Kind: first\r\n");
    if (_request.path == "/missing") return "HTTP/1.1 404 Not Found\r\nContent-Length: 0\r\n\r\n";
    if (_request.path == "/cut") return "HTTP/1.1 200 OK\r\nContent-Length: 100\r\n\r\nonly this";
    return "";
  });
  struct Case {
    const char* path;
    int status;
    std::string body;
    bool succeeds;
  };
  for (const Case& expected : {Case{"/whole", 200, {"a\0b", 3}, true}, Case{"/missing", 404, "", false},
                               Case{"/cut", 0, "only this", false}, Case{"/hangup", 0, "", false}}) {
    HttpRequest request = HttpRequest::Get(server.Address() + expected.path);
    const HttpReply& reply = Finish(request);
    EXPECT_EQ(reply.status, expected.status) << expected.path;
    EXPECT_EQ(reply.body, expected.body) << expected.path;
    EXPECT_EQ(reply.Succeeded(), expected.succeeds) << expected.path;
    EXPECT_EQ(reply.error.empty(), expected.status != 0) << expected.path;
    EXPECT_EQ(reply.HasHeader("x-kind"), expected.succeeds) << expected.path;
  }
  HttpRequest tooLarge = HttpRequest::Get(server.Address() + "/whole", 2);
  EXPECT_FALSE(Finish(tooLarge).Succeeded());
  HttpRequest file = HttpRequest::Get("file:///etc/hostname");  // addresses come from replies
  EXPECT_FALSE(Finish(file).Succeeded());
  EXPECT_FALSE(HttpRequest::IsAnyUnderWay());
}

TEST(HttpRequest, SendsForms) {
  std::string got;
  LocalServer server([&](const LocalServer::Request& _request) {
    got = _request.text;
    return LocalServer::Ok("");
  });
  HttpRequest small = HttpRequest::Post(server.Address(), {{"name", "a&b=등"}, {"level", "3"}}, {{"X-Number", "7"}});
  EXPECT_TRUE(Finish(small).Succeeded());
  EXPECT_TRUE(got.ends_with("\r\n\r\nname=a%26b%3D%EB%93%B1&level=3")) << got;
  EXPECT_NE(got.find("X-Number: 7\r\n"), got.npos);

  const std::string replay(300, '%');
  HttpRequest large = HttpRequest::Post(server.Address(), {{"playdata", replay}});
  EXPECT_TRUE(Finish(large).Succeeded());
  EXPECT_NE(got.find("multipart/form-data"), got.npos);
  EXPECT_NE(got.find("name=\"playdata\"\r\n\r\n" + replay + "\r\n"), got.npos);
}

TEST(HttpRequest, EndsInTimeAndWhenNobodyWaitsAnyMore) {
  std::mutex answering;  // held back until the test lets it go
  std::unique_lock hold(answering);
  LocalServer server([&](const LocalServer::Request&) {
    const std::lock_guard lock(answering);
    return LocalServer::Ok("late");
  });
  HttpRequest slow = HttpRequest::Post(server.Address(), {}, {}, 0.05);
  EXPECT_EQ(Finish(slow).status, 0);
  {
    HttpRequest forgotten = HttpRequest::Get(server.Address());
    EXPECT_TRUE(HttpRequest::IsAnyUnderWay());
  }
  EXPECT_FALSE(HttpRequest::IsAnyUnderWay());

  HttpRequest broken = HttpRequest::Get(server.Address());
  HttpRequest::CutLine(true);
  HttpRequest unheard = HttpRequest::Get(server.Address());
  HttpRequest::CutLine(false);
  for (HttpRequest* request : {&broken, &unheard}) {
    EXPECT_TRUE(request->IsDone());
    EXPECT_FALSE(request->Reply().Succeeded());
  }
  hold.unlock();
}
