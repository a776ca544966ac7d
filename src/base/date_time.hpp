#pragma once
#include "base/type_info.hpp"

constexpr double OneDay = 86400;  // seconds

// A moment on some clock, without a zone: the game knows only one clock, the server's, besides that of the computer.
// Years 1 to 9999, in microseconds. Arithmetic that would leave them stops at their border.
class DateTime {
 public:
  constexpr DateTime() = default;  // the first moment of the year 1
  DateTime(int _year, int _month, int _day, int _hour = 0, int _minute = 0, int _second = 0);
  static DateTime Now();  // the computer's clock, local time
  static DateTime UtcNow();

  // Reads 2026-12-23T18:00:00 (also with a blank, without seconds or without the time) and 12/23/2026 18:00:00.
  static std::optional<DateTime> Parse(std::string_view _text);
  // Whatever else stands in a pattern stays: "[hh:mm:ss]" gives [06:00:00], "yyyy-MM-dd HH : mm" 2026-12-23 18 : 00.
  std::string Format(std::string_view _pattern) const;
  std::string ToString() const { return Format("yyyy-MM-dd HH:mm:ss"); }
  std::string ToJsonText() const { return Format("yyyy-MM-ddTHH:mm:ss"); }
  std::string ToFormText() const { return Format("MM/dd/yyyy HH:mm:ss"); }

  int Year() const;
  int Month() const;
  int Day() const;
  int Hour() const;
  int Minute() const;
  int Second() const;
  int DayOfWeek() const;  // 0 is Sunday
  DateTime Date() const;  // its midnight
  DateTime AddSeconds(double _seconds) const;
  DateTime AddDays(int _days) const { return AddSeconds(_days * OneDay); }
  double SecondsSince(DateTime _earlier) const { return static_cast<double>(m_micros - _earlier.m_micros) / 1e6; }
  int DaysSince(DateTime _earlier) const;  // how many midnights lie between them
  auto operator<=>(const DateTime&) const = default;

 private:
  int64_t m_micros = 0;
};

template <>
struct Describe<DateTime> {
  static TypeInfo Make();
};

// A span of time as tables write it, "1.12:00:00" for a day and a half, in seconds.
std::optional<double> ParseTimeSpan(std::string_view _text);

// What a clock or countdown shows, in whole seconds: 01:05, with hours 00:01:05. The first number grows as it must.
std::string ClockText(double _seconds, bool _withHours = false);
