#include "ui/battle/damage_numbers.hpp"

#include "base/any_random.hpp"
#include "base/biginteger_manager.hpp"

#include <cmath>

namespace {
constexpr float Life = 0.6f, Fade = 0.1f;
constexpr float RoomTime = 0.07f;  // in which those that stand in the way have gone up
constexpr float Pace = 0.7f;       // units a second, the same for all: so they stay as far from each other as they began
constexpr float Highest = 1.8f;    // farther up nobody knows whose it was

const char* SignOf(DamageMarkerFontType _font) {
  return _font == DamageMarkerFontType::White ? "-" : _font == DamageMarkerFontType::Heal ? "+" : "";
}
}

float DamageNumbers::Number::Height() const {
  const bool isByCompanion = font == DamageMarkerFontType::Damage_Purple || font == DamageMarkerFontType::Critical_Pink;
  return (IsCritical() ? 0.67f : 0.43f) * (isByCompanion ? 0.8f : 1);  // there are three of them: the hero's own stand out
}
float DamageNumbers::Number::Risen() const { return age * Pace; }
bool DamageNumbers::Number::IsInColumnOf(const Number& _other) const {
  constexpr float space = 0.1f;
  return std::abs(place.x - _other.place.x) < (size.x + _other.size.x) / 2 + space;
}

void DamageNumbers::Add(const BigInteger& _amount, DamageMarkerFontType _font, Vector2 _place) {
  constexpr size_t most = 100;
  if (m_numbers.size() >= most) return;
  const Vector2 aside{AnyRandom::Shared().Range(-0.25f, 0.25f), AnyRandom::Shared().Range(0.f, 0.2f)};
  Number number{.text = SignOf(_font) + BigintegerManager::BigIntegerToStringSuffix(_amount),
                .font = _font,
                .place = _place + aside,
                .size = {},
                .left = Life};
  number.size = {BattleMarks::Instance().WidthOf(number.text, number.Height()), number.Height()};
  PassBeside(number);
  MakeRoom(number);
  number.left += number.wait;
  m_numbers.push_back(std::move(number));
}

void DamageNumbers::PassBeside(Number& _newest) const {
  if (m_face.w <= 0) return;  // the hero has left
  const float middle = m_face.x + m_face.w / 2, aside = _newest.place.x - middle, room = (m_face.w + _newest.size.x) / 2;
  const bool isOver = _newest.place.y - _newest.size.y / 2 > m_face.y + m_face.h, isFarBelow = _newest.place.y + Highest < m_face.y;
  if (!isOver && !isFarBelow && std::abs(aside) < room) _newest.place.x = middle + (aside < 0 ? -room : room);
}

// Those that it would cover go up, and take along what stands above them. It waits for them, a moment that nobody notices.
void DamageNumbers::MakeRoom(Number& _newest) {
  std::ranges::sort(m_numbers, {}, &Number::Goal);
  std::vector<const Number*> below{&_newest};
  for (Number& number : m_numbers) {
    float lift = 0;
    for (const Number* other : below) {
      const float missing = other->Goal() + number.Line(*other) - number.Goal();
      const bool isFarBelow = other == &_newest && missing >= 2 * number.Line(*other);
      if (number.IsInColumnOf(*other) && !isFarBelow) lift = std::max(lift, missing);
    }
    if (lift == 0) continue;
    number.lift += lift;
    below.push_back(&number);
    _newest.wait = RoomTime;
    if (number.lift > Highest) number.left = std::min(number.left, Fade);
  }
}

void DamageNumbers::Update(float _seconds) {
  const float share = 1 - std::exp(-_seconds * 4 / RoomTime);
  for (Number& number : m_numbers) {
    number.age += _seconds;
    number.left -= _seconds;
    number.lifted += (number.lift - number.lifted) * share;
  }
  std::erase_if(m_numbers, [](const Number& _number) { return _number.left <= 0; });
}

std::vector<Rect> DamageNumbers::Places() const {
  std::vector<Rect> places;
  for (const Number& number : m_numbers)
    if (number.left > Fade && number.IsVisible())
      places.push_back({number.place.x - number.size.x / 2, number.Shown() - number.size.y / 2, number.size.x, number.size.y});
  return places;
}

void DamageNumbers::Draw(WorldPainter& _world) const {
  for (const Number& number : m_numbers) {
    if (!number.IsVisible()) continue;
    const float pop = std::max(0.f, 1 - (number.age - number.wait) / 0.08f);
    const float height = number.Height() * (1 + (number.IsCritical() ? 0.8f : 0.4f) * pop);
    const float alpha = std::min(number.left / Fade, 1.f);
    const Vector2 middle{number.place.x, number.Shown()};
    if (number.IsCritical()) {
      Paint burst;
      burst.tint =
          (number.font == DamageMarkerFontType::Critical ? Color{255, 138, 42, 255} : Color{236, 88, 180, 255}).Faded(0.32f * alpha);
      _world.DrawSprite("BATTLE/burst", middle, {height * 4.6f, height * 2}, burst);
    }
    BattleMarks::Instance().Write(_world, number.text, static_cast<size_t>(number.font), middle, height, alpha);
  }
}
