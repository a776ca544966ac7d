#include "skills.hpp"

#include "balance/archive.hpp"
#include "balance/index/companions.hpp"
#include "balance/index/dungeons.hpp"
#include "balance/index/equipment.hpp"
#include "balance/index/skills.hpp"
#include "base/paths.hpp"
#include "battle/battle_manager.hpp"
#include "battle/objects/buff_container.hpp"
#include "battle/skill_exercise.hpp"
#include "engine/assets/localize_manager.hpp"
#include "growth/player_growth.hpp"
#include "growth/rules/season.hpp"

#include <cstdarg>
#include <cstdio>
#include <regex>

namespace {
[[gnu::format(printf, 1, 2)]] std::string Format(const char* _format, ...) {
  char text[200];
  va_list values;
  va_start(values, _format);
  std::vsnprintf(text, sizeof text, _format, values);
  va_end(values);
  return text;
}

std::string Text(LanguageCode _language, const std::string& _key, const TextArguments& _arguments = {}) {
  static const Archive::Files files = Archive::ReadTables(Paths::Content() / "text");
  LocalizeManager& texts = LocalizeManager::Instance();
  if (texts.CurrentLanguage() != _language) texts.SetCurrentLanguage(_language, files);
  static const std::regex markup("</?(color|size)[^>]*>");
  return _key.empty() ? "" : std::regex_replace(texts.GetLocalizeStr(_key, _arguments), markup, "");
}

// Somebody has each skill at a level; its text tells of the same one.
struct Owned {
  int32_t level = 1;
  TextArguments arguments;
};
Owned FindOwned(int32_t _skill) {
  for (const TableData_Seasondungeonbuff& buff : TableManager::SeasonDungeonBuff::GetSeasonDungeonBuffList())
    if (buff.PassiveID == _skill) return {10 * Season::SkillLevels, {"10"}};
  for (const TableData_Equipmentbasic& item : TableManager::Equipment::GetEquipmentBasicList())
    for (const auto& effect : TableManager::Equipment::GetSpecialHoldStatusTableListWithEquipID(item.ID))
      if (effect.PassiveSkill == _skill) return {effect.SkillLevel, {"1"}};
  if (TableManager::Skill::GetSkillStyleType(_skill) == StyleType::None)
    return {*TableManager::Companion::GetCompanionSkillMaxLevels(0, 0).Find(CompanionSkillType::DefaultSkill), {"0"}};
  SSkill skill;
  skill.tableid = _skill;
  skill.lv = 1;
  PlayerGrowth::Instance().state.skills = {skill};
  return {};
}

std::string NameOf(const UnitBase& _unit) {
  return (_unit.IsPlayerCharacter() ? "hero" : _unit.IsCompanion() ? "companion" : "monster") + std::to_string(_unit.UniqueID);
}

// What has changed about each unit since the last look.
class Journal {
 public:
  Journal(BattleManager& _battle, UnitBase& _user) : m_battle(_battle), m_user(_user) {}
  void Look(bool _isShown = true) {
    m_lines.clear();
    for (const auto& unit : m_battle.field.GetUnitList()) {
      State& before = m_states[unit->UniqueID];
      if (!before.isNew) Compare(*unit, before);
      before.isNew = false;
      before.health = unit->HP;
      before.place = unit->RootPosition;
      before.stat = unit->TotalStat();
      before.cooldowns = Cooldowns(*unit);
    }
    if (!_isShown) return;
    for (const auto& [what, who] : m_lines) std::printf("  %5.2f  %s: %s\n", m_battle.CurrentPlayTime, who.c_str(), what.c_str());
  }

 private:
  struct State {
    bool isNew = true;
    BigInteger health;
    Vector2 place;
    float way = 0;
    BattleObjectStat stat;
    float cooldowns = 0;
    std::map<int32_t, size_t> buffs;
  };

  void Compare(UnitBase& _unit, State& _before) {
    if (const BigInteger change = _unit.HP - _before.health; change != 0)
      Note(_unit, Format("%+.1f %% of attack", (change * 1000 / m_user.TotalStat().Attack).ToInt32() / 10.0));
    const float way = UtilsBattle::GetLength(_unit.RootPosition - _before.place);
    if (way > 0.12f) _before.way += way;  // faster than anybody walks
    else if (const float moved = std::exchange(_before.way, 0.f); moved > 0)
      Note(_unit, Format("was moved by %.1f", static_cast<double>(moved)));
    if (const float saved = _before.cooldowns - Cooldowns(_unit); saved > 0.5f)
      Note(_unit, Format("cooldowns -%.1f s", static_cast<double>(saved)));
    bool hasOtherBuffs = false;
    for (const auto& container : _unit.Buffs.Containers()) {
      size_t& count = _before.buffs[container->Row.ID];
      const size_t now = container->BuffCount();
      hasOtherBuffs |= now != count;
      if (now > count)
        Note(_unit, Format("%s %s for %.1f s (%zu)", container->Row.Sentence1.c_str(), container->Row.Sentence1_Parameter.c_str(),
                           static_cast<double>(container->GetMinMaxDuration().second), now));
      else if (now == 0 && count > 0) Note(_unit, container->Row.Sentence1 + " " + container->Row.Sentence1_Parameter + " ends");
      count = now;
    }
    if (!hasOtherBuffs) return;
    for (int32_t i = 1; i < static_cast<int32_t>(StatusType::End); i++) {
      const StatusType type = static_cast<StatusType>(i);
      const std::string before = _before.stat.GetStatToString(type), now = _unit.TotalStat().GetStatToString(type);
      if (before != now) Note(_unit, Format("%s %g -> %g", ToText(type).c_str(), std::atof(before.c_str()), std::atof(now.c_str())));
    }
  }
  static float Cooldowns(const UnitBase& _unit) {
    float sum = 0;
    for (const UnitSkillBase* skill : _unit.SkillManager->GetCurrentSkillList()) sum += std::max(skill->CurrentCooltime(), 0.f);
    return sum;
  }
  void Note(const UnitBase& _unit, const std::string& _what) {
    std::string& who = m_lines[_what];
    who += (who.empty() ? "" : " ") + NameOf(_unit);
  }

  BattleManager& m_battle;
  UnitBase& m_user;
  std::map<int32_t, State> m_states;
  std::map<std::string, std::string> m_lines;
};

// One use from its beginning until the next one.
void PlayUse(BattleManager& _battle, UnitBase& _user, const UnitSkillBase& _skill) {
  for (UnitSkillBase* other : _user.SkillManager->GetCurrentSkillList())
    if (other != &_skill) other->SetCurrentCooltime(other->CooltimeMax());
  Journal journal(_battle, _user);
  bool wasRunning = false;
  for (int frame = 0, uses = 0; frame < 20 * 60; frame++) {
    _battle.UpdateBattle();
    const bool isRunning = _skill.IsSkillStart();
    uses += isRunning && !wasRunning;
    if (uses > 1) break;
    if (isRunning != wasRunning) std::printf("  %5.2f  %s\n", _battle.CurrentPlayTime, isRunning ? "begins" : "ends");
    wasRunning = isRunning;
    journal.Look(uses > 0);
  }
}

// What happens to the user between two starts of a passive.
class Moments : public Object {
 public:
  explicit Moments(UnitBase& _user) {
    _user.OnAttackWithHitList.Add(this, &Moments::OnAttack);
    _user.OnKillWithKilled.Add(this, &Moments::OnKill);
    _user.OnAttackedWithAttacker.Add(this, &Moments::OnAttacked);
    _user.OnCriticalAttack.Add(this, &Moments::OnCritical);
    _user.Event_OnStartSkill.Add(this, &Moments::OnSkill);
  }
  std::string Take() {
    const Counts now = std::exchange(m_counts, {});
    return Format("after %d hits, %d critical ones, %d kills, %d blows taken, %d basic attacks, %d skills", now.hits, now.criticals,
                  now.kills, now.blows, now.basic, now.active);
  }

 private:
  struct Counts {
    int hits = 0, criticals = 0, kills = 0, blows = 0, basic = 0, active = 0;
  };
  void OnAttack(const BattleObjectRefs& _hits) { m_counts.hits += !_hits.empty(); }
  void OnKill(BattleObjectBase* /*killed*/) { m_counts.kills++; }
  void OnAttacked(BattleObjectBase* /*attacker*/) { m_counts.blows++; }
  void OnCritical() { m_counts.criticals++; }
  void OnSkill(SkillType _type) { (_type == SkillType::DefaultSkill ? m_counts.basic : m_counts.active)++; }
  Counts m_counts;
};

// A minute of a fight; only what the passive brings is told, the first times.
void PlayPassive(BattleManager& _battle, UnitBase& _user, int32_t _id) {
  BattleLog log;
  _battle.log = &log;
  const BattleLog::BattleLogSkillData& passive = log.skills[{_user.ID, _id}];
  Journal journal(_battle, _user);
  Moments moments(_user);
  const Ref<UnitBase> user(&_user);
  int known = 0;
  for (int frame = 0; frame < 60 * 60 && user; frame++) {
    _battle.UpdateBattle();
    const bool starts = passive.useCount > known && known < 3;
    if (starts) std::printf("  %5.2f  begins %s\n", _battle.CurrentPlayTime, moments.Take().c_str());
    journal.Look(starts);
    known = passive.useCount;
  }
  std::printf("  %d times in %.0f s\n", known, _battle.CurrentPlayTime);
  _battle.log = nullptr;
}
}

void PrintSkill(int32_t _id) {
  if (_id == 0) {
    for (const TableData_Skillbase& row : TableManager::Skill::GetSkillBaseList()) PrintSkill(row.ID);
    return;
  }
  const auto row = TableManager::Skill::FindSkillBaseWithID(_id);
  if (!row) throw BadInput("no skill " + std::to_string(_id));
  BattleManager& battle = BattleManager::Instance();
  const Owned owned = FindOwned(_id);
  UnitBase& user = BeginSkillExercise(battle, _id, owned.level);
  std::printf("%d %s, by %s %d, again after %.1f s\n", _id, Text(LanguageCode::EN, row->Name).c_str(), NameOf(user).c_str(), user.ID,
              static_cast<double>(row->CoolTime));
  for (const LanguageCode language : {LanguageCode::KR, LanguageCode::EN})
    if (!row->Description.empty())
      std::printf("  %s: %s\n", ToText(language).c_str(), Text(language, row->Description, owned.arguments).c_str());
  if (const UnitSkillBase* skill = user.SkillManager->GetSkillWithSkillBaseID(_id)) PlayUse(battle, user, *skill);
  else PlayPassive(battle, user, _id);
}

void PrintSummary(const BattleLog& _log) {
  std::printf("%-6s %-24s %6s %6s %8s %12s %12s %12s\n", "unit", "skill", "uses", "kills", "targets", "damage", "burns etc.", "heal");
  for (const auto& [who, skill] : _log.skills) {
    const auto row = TableManager::Skill::FindSkillBaseWithID(who.second);
    std::printf("%-6d %-24s %6d %6d %8zu %12s %12s %12s\n", who.first, row ? Text(LanguageCode::EN, row->Name).c_str() : "?",
                skill.useCount, skill.finalAttackCount, skill.hitTargets.size(), skill.totalSkillDamages.ToString().c_str(),
                skill.totalDotDamages.ToString().c_str(), skill.totalSkillHeals.ToString().c_str());
  }
}
