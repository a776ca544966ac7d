#include "net/protocol/meta_requests.hpp"
#include "net/protocol/social_requests.hpp"
#include "server/goals/openings.hpp"
#include "server/test_server.hpp"

namespace {

class QuestEventsTest : public testing::Test {
 protected:
  void Begin(DateTime _time) {
    server.settings.clock = _time;
    server.Start();
    Load();
  }
  SQuesteventbasicData Load() {
    client.SignIn("somebody");
    const ResAccountFirst first = client.Load();
    player = first.player.playerid;
    return first.questeventbasic;
  }
  void Reach(const std::vector<std::string>& _counted, int32_t _stage = 0) {
    server.Change(player, [&](Server::PlayerState& _state) {
      for (const std::string& name : _counted) _state.tally[name] += 200000;
      _state.stage.clearstageid = _stage;
    });
  }
  ResQuesteventbasicTake Ask(int32_t _event, int32_t _tab, int32_t _task) {
    ReqQuesteventbasicTake request;
    request.eventid = _event;
    request.categoryindex = _tab;
    request.detailindex = _task;
    return client.Ask(QuestEvent_Take, request);
  }
  // What came of it: "paid", "not yet" or the code of the refusal.
  std::string Take(int32_t _event, int32_t _tab, int32_t _task) { return Outcome(Ask(_event, _tab, _task)); }
  std::string TakeLast(int32_t _event, int32_t _tab) {
    ReqQuesteventbasicTakeComplete request;
    request.eventid = _event;
    request.categoryindex = _tab;
    return Outcome(client.Ask(QuestEvent_TakeComplete, request));
  }
  template <class Reply>
  static std::string Outcome(const Reply& _reply) {
    return _reply.result ? ToText(ErrorCode(_reply.result)) : _reply.gain ? "paid" : "not yet";
  }
  std::vector<std::string> Leftovers() {
    std::vector<std::string> rewards;
    for (const SPost& post : client.Ask(Post_Enter).generalPost)
      if (post.title == "post_t_9")
        for (const WealthValue& reward : post.rewards.commons) rewards.push_back(reward.Format());
    return rewards;
  }

  TestServer server;
  TestClient client{server};
  int64_t player = 0;
};

const std::vector<std::string> FirstTab = {"MonsterKill", "PlayerCharacterStatusLevelUpAnyone", "EquipmentLevelUpAnyone", "GachaAnyone"};

TEST_F(QuestEventsTest, TasksPayOnceAndTheirTabPaysAtTheEnd) {
  Begin({2026, 12, 2, 9});
  const SQuesteventbasicData data = client.Ask(QuestEvent_Enter).questeventbasic;
  EXPECT_EQ(data.openeventids, (List<int32_t>{1}));
  EXPECT_EQ(data.categorys.size(), 3u);  // locked ones, too
  EXPECT_EQ(data.completes.size(), 3u);
  EXPECT_EQ(data.scores.size(), 5u);  // only of the open one

  EXPECT_EQ(Take(1, 1, 1), "paid");  // to come is enough
  EXPECT_EQ(Take(1, 1, 1), "ALREADY_REWARD");
  EXPECT_EQ(Take(1, 1, 2), "not yet");
  EXPECT_EQ(Take(1, 1, 9), "WRONG_ID");
  EXPECT_EQ(Take(1, 2, 1), "NOT_YET_UNLOCK");
  EXPECT_EQ(Take(2, -1, 1), "WRONG_REQUEST");
  Reach(FirstTab);
  for (const int32_t task : {2, 3, 4}) EXPECT_EQ(Take(1, 1, task), "paid");
  EXPECT_EQ(TakeLast(1, 1), "NOT_YET_COMPLETED");
  const ResQuesteventbasicTake last = Ask(1, 1, 5);
  EXPECT_EQ(last.score.detailindex, 5);
  EXPECT_EQ(last.score.step, 1);
  EXPECT_EQ(TakeLast(1, 1), "paid");
  EXPECT_EQ(TakeLast(1, 1), "ALREADY_REWARD");

  Reach({}, 10);
  EXPECT_EQ(client.Ask(QuestEvent_Enter).questeventbasic.scores.size(), 10u);
  EXPECT_EQ(Take(1, 2, 2), "paid");  // counts from the beginning, although its tab was locked
}

TEST_F(QuestEventsTest, AnHourAfterTheEndWhatWasReachedComesByMail) {
  Begin({2026, 12, 14, 23, 30});
  Reach(FirstTab);
  server.Wait(3600);
  EXPECT_TRUE(Load().openeventids.empty());
  EXPECT_EQ(Take(1, 1, 1), "paid");  // in a window that was still open
  EXPECT_TRUE(Leftovers().empty());
  server.Wait(3600);
  Load();
  EXPECT_EQ(Take(1, 1, 2), "WRONG_REQUEST");
  EXPECT_EQ(Leftovers().size(), 5u);  // four tasks, and the reward for all of them
  Load();
  EXPECT_EQ(Leftovers().size(), 5u);
}

TEST_F(QuestEventsTest, WhatIsDoneAfterTheEndDoesNotCount) {
  Begin({2026, 12, 14, 23, 30});
  Reach({"MonsterKill"});
  server.Wait(3600);
  Load();  // the sign-in of a new day is counted, too
  Reach(FirstTab);
  EXPECT_EQ(Take(1, 1, 3), "not yet");
  server.Wait(3600);
  Load();
  EXPECT_EQ(Leftovers().size(), 2u);  // for having come, and for the kills
}

TEST_F(QuestEventsTest, AdministratorsReachTasksAndBeginAnew) {
  Begin({2026, 12, 2, 9});
  client.Say("CLEARQEB;1");
  EXPECT_EQ(Take(1, 1, 5), "paid");
  client.Say("NEWQEB;1");
  EXPECT_EQ(Take(1, 1, 5), "not yet");
}

TEST_F(QuestEventsTest, EachRunBeginsAnewAlsoAfterAYear) {
  Begin({2026, 12, 16, 9});
  Reach({"MonsterKill"});
  EXPECT_EQ(Take(2, -1, 1), "paid");
  EXPECT_EQ(Take(2, -1, 2), "paid");
  server.Wait(366 * 86400.0);
  const SQuesteventbasicData data = Load();
  EXPECT_EQ(data.openeventids, (List<int32_t>{2}));
  for (const SQuesteventbasicDetailScore& task : data.scores) {
    EXPECT_EQ(task.step, 0);
    EXPECT_EQ(task.amount,
              task.uniqueid == "QES_2_1" || task.uniqueid == "QES_2_3" || task.uniqueid == "QES_2_5" || task.uniqueid == "QES_2_7");
  }
  EXPECT_EQ(Take(2, -1, 1), "paid");
  EXPECT_EQ(Take(2, -1, 2), "not yet");
}

}
