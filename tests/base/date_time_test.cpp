#include "base/date_time.hpp"
#include "base/json.hpp"
#include "base/record.hpp"

#include <gtest/gtest.h>

namespace {
RECORD(Moment, Record, (DateTime, at));

TEST(DateTimes, AreReadInEveryForm) {
  const DateTime evening(2026, 12, 23, 18, 5);
  for (const char* text : {"2026-12-23T18:05:00", "2026-12-23 18:05", "12/23/2026 18:05:00", "2026-12-23T18:05:00.000Z"})
    EXPECT_EQ(DateTime::Parse(text), evening) << text;
  for (const char* text : {"", "2026-13-01", "2026-02-30", "2026-12-23 25:00", "2026-12-23x", "soon"})
    EXPECT_FALSE(DateTime::Parse(text)) << text;
  EXPECT_EQ(ToJson(Moment{{}, evening}), R"({"at":"2026-12-23T18:05:00"})");
  EXPECT_EQ(ToText(evening), "12/23/2026 18:05:00");
}

TEST(DateTimes, Calculate) {
  const DateTime newYear = DateTime(2026, 12, 31, 23, 59, 30).AddSeconds(45);
  EXPECT_EQ(newYear, DateTime(2027, 1, 1, 0, 0, 15));
  EXPECT_EQ(newYear.DayOfWeek(), 5);
  EXPECT_EQ(newYear.Date().SecondsSince(DateTime(2026, 12, 31)), 86400);
  EXPECT_EQ(DateTime().AddSeconds(-1), DateTime(1, 1, 1));
  EXPECT_EQ(DateTime(9999, 12, 31).AddSeconds(1e300).Year(), 9999);
}

TEST(DateTimes, SpansAsTablesWriteThem) {
  const std::pair<const char*, double> cases[] = {
      {"1.12:00:00", 129600}, {"00:30:00", 1800}, {"-01:00", -3600}, {"2", 172800}, {"00:00:01.5", 1.5}};
  for (auto [text, seconds] : cases) EXPECT_EQ(ParseTimeSpan(text), seconds) << text;
  for (const char* text : {"", "x", "1:2x", "25:00:00"}) EXPECT_FALSE(ParseTimeSpan(text)) << text;
}

TEST(DateTimes, AsPlayersReadThem) {
  EXPECT_EQ(DateTime(2026, 12, 3, 0, 5, 9).Format("[hh:mm:ss]"), "[12:05:09]");
  EXPECT_EQ(DateTime(2026, 12, 3, 18, 5, 9).Format("yyyy-MM-dd hh:mm:ss"), "2026-12-03 06:05:09");
  EXPECT_EQ(DateTime(2026, 12, 3, 18, 5, 9).Format("HH : mm"), "18 : 05");
  EXPECT_EQ(ClockText(65.9), "01:05");
  EXPECT_EQ(ClockText(6000), "100:00");
  EXPECT_EQ(ClockText(3600 * 101 + 65, true), "101:01:05");
  EXPECT_EQ(ClockText(-0.2), "00:00");
}
}
