#include "server/store/settings.hpp"

#include "base/json.hpp"

#include <gtest/gtest.h>

// What an operator writes by mistake stops the start, instead of breaking something later.
TEST(Settings, MakeSense) {
  const auto check = [](const char* _json) { FromJson<Server::Settings>(_json, true).Check(); };
  for (const char* right :
       {"{}", R"({"proxies":["10.0.0.1","fd00::/8"]})", R"({"port":8080,"utcoffset":5.5,"publicurl":"https://wicks.example"})",
        R"({"calendar":[{"kind":1,"id":4,"firstday":1,"lastday":31},{"kind":3,"weekdays":[0],"fromhour":0,"tohour":24}]})"})
    EXPECT_NO_THROW(check(right)) << right;
  for (const char* wrong :
       {R"({"port":70000})", R"({"utcoffset":1e30})", R"({"publicurl":"wicks.example"})", R"({"publicurl":"https://wicks.example/"})",
        R"({"areas":[]})", R"({"proxies":["10.0.0.0/33"]})", R"({"proxies":["proxy.example"]})", R"({"areas":[{"number":11}]})",
        R"({"areas":[{"number":2},{"number":2}]})", R"({"calendar":[{"kind":1,"id":4,"firstday":0,"lastday":3}]})",
        R"({"calendar":[{"kind":3,"weekdays":[5],"fromhour":22,"tohour":2}]})"})
    EXPECT_THROW(check(wrong), BadInput) << wrong;
}
