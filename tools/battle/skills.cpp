#include "skills.hpp"

#include "balance/archive.hpp"
#include "balance/csv.hpp"
#include "balance/index/skills.hpp"
#include "base/paths.hpp"
#include "base/utils_battle.hpp"
#include "battle/abilities/buff_container.hpp"
#include "battle/battle_manager.hpp"
#include "battle/skill_exercise.hpp"

#include <cstdio>

namespace {
const std::map<std::string, std::string>& Texts() {
  static const std::map<std::string, std::string> texts = [] {
    std::map<std::string, std::string> found;
    for (const auto& [file, text] : Archive::ReadTables(Paths::Content() / "text"))
      if (file == "LangEN.csv") ReadCsv(file, text, [&](const CsvRow& _row) { found.emplace(_row["Key"], _row["Value"]); });
    return found;
  }();
  return texts;
}
std::string Text(const std::string& _key) {
  const auto found = Texts().find(_key);
  return found == Texts().end() ? "" : found->second;
}

std::string NameOf(const UnitBase& _unit) {
  return (_unit.IsPlayerCharacter() ? "hero" : _unit.IsCompanion() ? "companion" : "monster") + std::to_string(_unit.UniqueID);
}

// What has changed about each unit since the last frame.
class Journal {
 public:
  Journal(BattleManager& _battle, UnitBase& _user) : m_battle(_battle), m_user(_user) {}
  void Look() {
    for (const auto& unit : m_battle.field.GetUnitList()) {
      State& before = m_states[unit->UniqueID];
      if (before.isNew) before = {.health = unit->HP, .buffs = {}, .isNew = false};
      const BigInteger change = unit->HP - before.health;
      if (change != 0) {
        const BigInteger percent = change * 100 / m_user.TotalStat().Attack;
        Note(*unit, percent.ToString() + "%");
      }
      before.health = unit->HP;
      for (const auto& container : unit->Buffs.Containers()) {
        size_t& count = before.buffs[container->Row.ID];
        if (container->BuffCount() != count) {
          char text[80];
          std::snprintf(text, sizeof text, "buff %d x%zu (%.1f s)", container->Row.ID, container->BuffCount(),
                        container->BuffCount() ? static_cast<double>(container->GetMinMaxDuration().second) : 0.0);
          Note(*unit, text);
        }
        count = container->BuffCount();
      }
    }
    for (const auto& [what, who] : m_lines) std::printf("  %5.2f  %s: %s\n", m_battle.CurrentPlayTime, who.c_str(), what.c_str());
    m_lines.clear();
  }

 private:
  void Note(const UnitBase& _unit, const std::string& _what) {
    std::string& who = m_lines[_what];
    who += (who.empty() ? "" : " ") + NameOf(_unit);
  }
  struct State {
    BigInteger health;
    std::map<int32_t, size_t> buffs;
    bool isNew = true;
  };
  BattleManager& m_battle;
  UnitBase& m_user;
  std::map<int32_t, State> m_states;
  std::map<std::string, std::string> m_lines;
};
}

void PrintSkill(int32_t _id) {
  if (_id == 0) {
    for (const TableData_Skillbase& row : TableManager::Skill::GetSkillBaseList()) PrintSkill(row.ID);
    return;
  }
  const auto row = TableManager::Skill::FindSkillBaseWithID(_id);
  if (!row) throw BadInput("no skill " + std::to_string(_id));
  BattleManager& battle = BattleManager::Instance();
  UnitBase& user = BeginSkillExercise(battle, _id);
  std::printf("%d %s, by %s %d: %s\n", _id, Text(row->Name).c_str(), NameOf(user).c_str(), user.ID, Text(row->Description).c_str());
  const auto* skill = user.SkillManager->GetSkillWithSkillBaseID(_id);
  std::string strengths;
  for (const float strength : TableManager::Skill::FindSkillBaseDetailIDs(_id)) strengths += " " + std::to_string(strength).substr(0, 5);
  if (!strengths.empty()) std::printf("  by the tables%s %%, again after %.1f s\n", strengths.c_str(), static_cast<double>(row->CoolTime));
  Journal journal(battle, user);
  bool wasRunning = false;
  int uses = 0;
  for (int frame = 0; frame < 20 * 60; frame++) {
    battle.UpdateBattle();
    const bool isRunning = skill && skill->IsSkillStart();
    uses += isRunning && !wasRunning;
    if (uses > 1) break;
    if (isRunning != wasRunning) std::printf("  %5.2f  %s\n", battle.CurrentPlayTime, isRunning ? "begins" : "ends");
    wasRunning = isRunning;
    journal.Look();
  }
}

void PrintSummary(const BattleLog& _log) {
  std::printf("%-6s %-24s %6s %6s %8s %12s %12s %12s\n", "unit", "skill", "uses", "kills", "targets", "damage", "burns etc.", "heal");
  for (const auto& [who, skill] : _log.skills) {
    const auto row = TableManager::Skill::FindSkillBaseWithID(who.second);
    std::printf("%-6d %-24s %6d %6d %8zu %12s %12s %12s\n", who.first, row ? Text(row->Name).c_str() : "?", skill.useCount,
                skill.finalAttackCount, skill.hitTargets.size(), skill.totalSkillDamages.ToString().c_str(),
                skill.totalDotDamages.ToString().c_str(), skill.totalSkillHeals.ToString().c_str());
  }
}
