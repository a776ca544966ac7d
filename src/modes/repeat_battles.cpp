#include "modes/repeat_battles.hpp"

#include "balance/index/table_manager.hpp"
#include "base/any_random.hpp"
#include "base/biginteger_manager.hpp"
#include "base/file.hpp"
#include "base/numbers.hpp"
#include "base/paths.hpp"
#include "battle/battle_manager.hpp"
#include "core/game_manager.hpp"
#include "growth/growth_in_battle.hpp"
#include "modes/singleton_game.hpp"
#include "net/account_data_manager.hpp"
#include "net/network_manager.hpp"

#include <algorithm>

namespace {
constexpr float NormalSpeed = 30, StageSeconds = 3600;  // the walk has no end of its own
constexpr const char *Command = "repeatbattle;", *StepKey = "REPEAT_BATTLE";
constexpr const char* MainTitles =
    "FakePlayerID,ContentType,StageLevel,Count,Clear,PlayTime,TotalKill,TotalDamage,TotalHeal,Dead,LiveTimeAverage,ID_PC,Kill_PC,Damage_PC,"
    "Damage_OneHand_PC,Damage_Magician_PC,Damaged_PC,Heal_PC,Healed_PC,ID_Companion_1,Kill_Companion_1,Damage_Companion_1,"
    "Heal_Companion_1,ID_Companion_2,Kill_Companion_2,Damage_Companion_2,Heal_Companion_2,ID_Companion_3,Kill_Companio_3,"
    "Damage_Companion_3,Heal_Companion_3\n";
constexpr const char* SkillTitles =
    "FakePlayerID,CharacterID,SkillBaseID,SkillType,UseCount,SkillDamage,SkillHeal,DotDamage,DotHeal,CreepScore,HitTargetCount\n";

std::vector<std::string> Split(const std::string& _text, std::string_view _mark) {
  std::vector<std::string> parts;
  for (size_t start = 0; start <= _text.size();) {
    const size_t end = std::min(_text.find(_mark, start), _text.size());
    parts.push_back(_text.substr(start, end - start));
    start = end + _mark.size();
  }
  return parts;
}

class Row {
 public:
  Row& operator<<(const std::string& _cell) {
    m_text += (m_text.empty() && m_isFirst ? "" : ",") + _cell;
    m_isFirst = false;
    return *this;
  }
  Row& operator<<(int64_t _number) { return *this << std::to_string(_number); }
  Row& operator<<(const BigInteger& _number) { return *this << BigintegerManager::BigIntegerToStringSuffix(_number); }
  void Skip(int _cells) {
    while (_cells-- > 0) *this << std::string();
  }
  std::string Text() const { return m_text + "\n"; }

 private:
  std::string m_text;
  bool m_isFirst = true;
};

BigInteger StyleDamage(const BattleLog::BattleLogData& _unit, StyleType _style) {
  const auto damage = _unit.damageByStyle.find(_style);
  return damage == _unit.damageByStyle.end() ? BigInteger() : damage->second;
}

void Save(const std::filesystem::path& _file, const std::string& _table) {
  try {
    WriteFile(_file, _table);
  } catch (const FileError& error) {  // the run goes on; its next fight tries again
    LogError(error.what());
  }
}
}

void RepeatBattles::SetRepeatMode(const std::string& _command) {
  std::string text;
  for (const char letter : _command)
    if (letter != ' ') text += static_cast<char>(std::tolower(static_cast<unsigned char>(letter)));
  for (size_t at; (at = text.find(Command)) != std::string::npos;) text.erase(at, std::string_view(Command).size());
  std::vector<std::string> parts = Split(text, ";");
  std::erase(parts, "");
  if (parts.empty() || parts.size() > 3) return;
  m_plan = ReadPlan(parts.back());
  if (m_plan.empty()) return;
  const bool isShown = parts.size() == 3 && parts[0].find("off") == std::string::npos && parts[0].find("on") != std::string::npos;
  const float speed = parts.size() == 1 ? NormalSpeed : ParseNumber<float>(parts[parts.size() - 2]).value_or(NormalSpeed);
  Begin(isShown, speed > 0 ? speed : NormalSpeed);
}

std::vector<RepeatBattles::Entry> RepeatBattles::ReadPlan(const std::string& _plan) {
  std::vector<Entry> plan;
  for (const std::string& entry : Split(_plan, "||")) {
    const std::vector<std::string> fields = Split(entry, ",");
    if (fields.size() < 4) continue;
    const auto contents = static_cast<ContentsType>(MembersOf(ContentsType()).ValueOf(fields[1], true).value_or(0));
    const int32_t number = ParseNumber<int32_t>(fields[2]).value_or(0), count = ParseNumber<int32_t>(fields[3]).value_or(0);
    if (contents != ContentsType::None && count > 0) plan.push_back({fields[0], contents, number, count});
  }
  return plan;
}

void RepeatBattles::Begin(bool _isShown, float _speed) {
  const std::string time = DateTime::Now().Format("yyyy-MM-dd_hh-mm-ss");
  m_mainFile = Paths::State() / ("RepeatBattleExport_MainLog_" + time + ".csv");
  m_skillFile = Paths::State() / ("RepeatBattleExport_SkillLog_" + time + ".csv");
  m_mainTable = MainTitles;
  Save(m_mainFile, m_mainTable);
  m_index = 0;
  m_count = 0;
  m_player = "Current";
  m_logs.clear();
  m_logs.push_back({m_player, {}});

  m_isRunning = true;
  GetWorld().timeScale = static_cast<double>(_speed);
  BattleManager& battle = BattleManager::Instance();
  battle.IsSleepMode = !_isShown;
  ListenAlways(battle.OnSetBattle, &RepeatBattles::OnSetBattle);
  ListenAlways(SingletonGame<>::OnCustomFinish, &RepeatBattles::OnFinish);
  Next();
}

void RepeatBattles::Next() {
  if (m_count == m_plan[m_index].count) {
    m_count = 0;
    m_index++;
  }
  if (m_index == m_plan.size()) return End();
  const std::string& player = m_plan[m_index].player;
  if (player.empty() || player == m_player) EnterFight();
  else ChangePlayer(player);
}

void RepeatBattles::ChangePlayer(const std::string& _player) {
  m_player = _player;
  m_logs.push_back({m_player, {}});
  const auto loaded = [this](bool _isLoaded) {
    if (_isLoaded) EnterFight();
    else End();
  };
  const auto changed = [this, loaded](const ResAdminConsole& _reply) {
    if (_reply.apply) return AccountDataManager::Instance().Send_AccountFirst({this, loaded});
    LogInfo("no more fights: " + _reply.output);
    End();
  };
  ReqAdminConsole request;
  request.input = "setfakeplayer;" + _player;
  NetworkManager::Instance().Send(Admin_Console, NetworkWait::Shown, request, {this, changed}, {this, [this](ErrorCode) { End(); }});
}

void RepeatBattles::EnterFight() {
  const Entry& entry = m_plan[m_index];
  BattleManager& battle = BattleManager::Instance();
  m_seconds = 0;
  m_logs.back().log.units.clear();
  battle.log = &m_logs.back().log;
  battle.SetRandomSeed(AnyRandom::Shared().Range(0, 9998));
  SingletonGame<>::Of(entry.contents).SetGame_Custom(entry.number);
}

void RepeatBattles::OnSetBattle() {
  BattleManager& battle = BattleManager::Instance();
  battle.SetAutoSkill(true);
  battle.SetAutoStyleChange(true);
  battle.clock.AddUpdate(StepKey, 60, {this, &RepeatBattles::OnStep});
}

void RepeatBattles::OnStep(float _seconds) {
  m_seconds += _seconds;
  if (m_plan[m_index].contents == ContentsType::Stage && m_seconds > StageSeconds) OnFinish(true);
}

void RepeatBattles::OnFinish(bool _isClear) {
  BattleManager& battle = BattleManager::Instance();
  battle.clock.Remove(StepKey);
  m_count++;
  m_mainTable += MainRow(_isClear);
  Save(m_mainFile, m_mainTable);
  Save(m_skillFile, SkillTable());
  LogInfo("fight " + std::to_string(m_count) + " of " + std::to_string(m_plan[m_index].count) + ", " + ToText(m_plan[m_index].contents) +
          " " + std::to_string(m_plan[m_index].number));
  battle.RunAfterFrame({this, &RepeatBattles::Next});
}

void RepeatBattles::End() {
  m_isRunning = false;
  GetWorld().timeScale = 1;
  BattleManager& battle = BattleManager::Instance();
  battle.log = nullptr;
  battle.IsSleepMode = false;
  battle.CleanBattle();
  GameManager::Restart(false);
}

void RepeatBattles::ReleaseInstance() {
  if (m_isRunning) GetWorld().timeScale = 1;
}

std::string RepeatBattles::MainRow(bool _isClear) const {
  const Entry& entry = m_plan[m_index];
  const auto& units = m_logs.back().log.units;
  int32_t kills = 0;
  BigInteger damage, heal;
  for (const auto& [id, unit] : units) {
    kills += unit.totalKills;
    damage += unit.totalDamage;
    heal += unit.totalHeal;
  }
  Row row;
  row << m_player << ToText(entry.contents) << entry.number << m_count << int64_t{_isClear} << GeneralText(m_seconds) << kills << damage
      << heal;
  const auto hero = units.find(TableManager::MAIN_CHARACTER_ID);
  if (hero == units.end()) {
    row.Skip(10);
  } else {
    const BattleLog::BattleLogData& unit = hero->second;
    row << unit.deadCounts << GeneralText(unit.liveTimeTotal / static_cast<float>(std::max(unit.deadCounts, 1))) << hero->first
        << unit.totalKills << unit.totalDamage << StyleDamage(unit, StyleType::OneHandMeele) << StyleDamage(unit, StyleType::Magician)
        << unit.totalDamaged << unit.totalHeal << unit.totalHealed;
  }
  std::vector<int32_t> companions(3);
  for (const auto& companion : GrowthInBattle::Instance().Player().companions)
    companions.at(static_cast<size_t>(companion.slot)) = companion.unitID;
  for (const int32_t id : companions) {
    const auto unit = units.find(id);
    if (unit == units.end()) row.Skip(4);
    else row << id << unit->second.totalKills << unit->second.totalDamage << unit->second.totalHeal;
  }
  return row.Text();
}

std::string RepeatBattles::SkillTable() const {
  std::string table = SkillTitles;
  for (const PlayerLog& log : m_logs)
    for (const auto& [who, skill] : log.log.skills) {
      Row row;
      row << log.player << who.first << who.second << ToText(skill.skillType) << skill.useCount << skill.totalSkillDamages
          << skill.totalSkillHeals << skill.totalDotDamages << BigInteger() << skill.finalAttackCount
          << static_cast<int64_t>(skill.hitTargets.size());
      table += row.Text();
    }
  return table;
}
