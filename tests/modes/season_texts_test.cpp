#include "balance/index/table_manager.hpp"
#include "balance/shipped_tables.hpp"
#include "core/restart.hpp"
#include "engine/assets/localize_text.hpp"
#include "engine/scene/probe.hpp"

namespace {
class SeasonTexts : public SceneTest {
 protected:
  SeasonTexts() { TableManager::Initialize(ShippedTables()); }
  ~SeasonTexts() override { ReleaseManagers(); }
};

TEST_F(SeasonTexts, SayWhatABuffDoes) {
  EXPECT_EQ(LocalizeText("<%seasondungeonbuff:#13CA00/1/32%>").Write({}), "<color=#13CA00>7.5%</color>");
  EXPECT_EQ(LocalizeText("<%seasondungeonskill:#13CA00/1/1%>").Write({}), "<color=#13CA00>0%</color>");
  EXPECT_EQ(LocalizeText("<%seasondungeonskill:#13CA00/99/1%>").Write({}), "<color=#13CA00></color>");
}
}
