#include "battle/skill_exercise.hpp"

#include "balance/index/actors.hpp"
#include "balance/index/dungeons.hpp"
#include "balance/index/skills.hpp"
#include "balance/index/stages.hpp"
#include "base/utils_battle.hpp"
#include "battle/basics/basic_player.hpp"
#include "battle/battle_manager.hpp"

using namespace UtilsBattle;

namespace {
constexpr int32_t Hero = 1, Target = 2001;

bool Names(const std::string& _skills, int32_t _id) { return std::ranges::count(SplitWithDelimiter_ReturnInt(_skills), _id) > 0; }

int32_t FindCompanion(int32_t _skill) {
  for (const TableData_Playercharacter& row : TableManager::Actor::GetPlayerCharacterList())
    if (row.ID != Hero && (Names(row.DefaultSkills, _skill) || Names(row.ActiveSkills, _skill) || Names(row.PassiveSkills, _skill)))
      return row.ID;
  return 0;
}
int32_t FindMonster(int32_t _skill) {
  for (const TableData_Monstercharacter& row : TableManager::Actor::GetMonsterCharacterList())
    if (Names(row.DefaultSkills, _skill) || Names(row.ActiveSkills, _skill)) return row.ID;
  for (const TableData_Bossbattle& row : TableManager::BossBattle::GetBossBattleList())
    for (const std::string& step : SplitWithDelimiter_ReturnString(row.BossSkillPattern)) {
      if (ParseInt(SplitWithDelimiter_ReturnString(step, ","), 1) != _skill || row.MonsterSpawnGroup.empty()) continue;
      const auto group = TableManager::MonsterSpawnGroup::FindMonsterSpawnGroupWithID(row.MonsterSpawnGroup[0]);
      if (group && !group->MonsterList.empty()) return group->MonsterList[0];
    }
  return 0;
}

void SetExact(Share::Define::StatusRates& _rates) {  // without chance
  _rates[StatusType::MinDamage] = _rates[StatusType::MaxDamage] = 1;
  _rates[StatusType::CriticalChance] = -1;
}
void SetQuiet(UnitBase& _unit) {
  for (const SkillType type : {SkillType::DefaultSkill, SkillType::ActiveSkill}) _unit.SkillManager->SetSkillDisable(type, true);
}

// Somebody else of whom the condition of a passive wants two in the party.
int32_t FindFellow(const TableData_Playercharacter& _user, const std::string& _condition) {
  for (const TableData_Playercharacter& row : TableManager::Actor::GetPlayerCharacterList())
    if (row.UnitType == UnitType::Companion && row.ID != _user.ID &&
        (_condition == "SquadClass" ? row.Class == _user.Class : row.Element == _user.Element))
      return row.ID;
  return 0;
}

// A passive waits for its moment in a usual fight, or in the one that it is made for.
UnitBase& BeginFight(BattleManager& _battle, const TableData_Skillbase& _passive, int32_t _companion, int32_t _level) {
  std::vector<int32_t> companions;
  if (_companion) companions.push_back(_companion);
  if (_passive.Condition.starts_with("Squad"))
    companions.push_back(FindFellow(*TableManager::Actor::FindPlayerCharacterWithID(_companion), _passive.Condition));
  const ContentsType mode =
      _passive.Condition == "ContentsType" ? ParseEnum({_passive.ConditionParameter}, 0, ContentsType::Stage) : ContentsType::Stage;
  _battle.SetBattle(mode, BasicPlayer(TeamForce::Force1, companions));
  _battle.spawn.SpawnInit(mode, 1);
  const auto user = [&] {
    return _companion ? _battle.field.CompanionUnits[0].Get() : static_cast<UnitBase*>(_battle.field.PlayerUnit().Get());
  };
  while (!user()) _battle.UpdateBattle();
  for (const auto& unit : _battle.field.GetUnitList()) unit->SkillManager->RemovePassiveAll();
  if (_passive.Condition == "HP") user()->SetHP(user()->HP_Max() / 3);
  user()->SkillManager->AddPassive(_passive.ID, _level);
  _battle.OnChangeFieldAllyUnit.Raise(TeamForce::Force1);  // for passives that count the party
  return *user();
}
}

UnitBase& BeginSkillExercise(BattleManager& _battle, int32_t _skillID, int32_t _level) {
  constexpr int64_t strength = 10'000;  // nobody falls
  const int32_t companion = FindCompanion(_skillID), monster = companion ? 0 : FindMonster(_skillID);
  const auto row = TableManager::Skill::FindSkillBaseWithID(_skillID);
  _battle.CurrentNumber = 1;  // whose field it is
  if (!row) throw BadInput("there is no skill " + std::to_string(_skillID));
  if (monster) _level = TableManager::Skill::GetParseSkillGrowSettingInt(SkillGrowSettingType::MonsterSkillLevelDefault);
  if (row->SkillType == SkillType::PassiveSkill) return BeginFight(_battle, *row, companion, _level);

  Share::Define::SVerifyPlayer player =
      BasicPlayer(TeamForce::Force1, companion ? std::vector{companion} : std::vector<int32_t>{}, strength);
  SetExact(player.statusTotalDouble);
  for (Share::Define::SVerifyCompanion& friends : player.companions) SetExact(friends.statusTotalDouble);
  _battle.SetBattle(ContentsType::Trial, player);
  UnitBase* user = _battle.spawn.SpawnUnit_PC(Hero, TeamForce::Force1);
  if (const StyleType style = TableManager::Skill::GetSkillStyleType(_skillID); style != StyleType::None)
    _battle.ChangeStyleImmediately(style, false);
  _battle.SetAutoStyleChange(false);
  user->SetHP(user->HP_Max() / 2);  // something to heal
  if (companion || monster) SetQuiet(*user);
  if (companion) {
    user->SetPosition({-3, 0.8f});
    user = _battle.spawn.SpawnUnit_Companion(companion, 0, TeamForce::Force1);
    user->SetPosition({});
  }
  if (monster) {
    user = _battle.spawn.SpawnUnit_Monster(monster, {.grade = 3});
    user->SetPosition({2.5f, 0});
  } else {
    for (const Vector2 place : {Vector2{1.2f, 0}, {1.7f, 0.7f}, {-1.3f, -0.4f}}) {
      UnitBase& target = *_battle.spawn.SpawnUnit_Monster(Target, {.grade = 5});
      target.SetPosition(place);
      target.DefaultStat.MoveSpeed = 0;
      target.RenewTotalStat();
      SetQuiet(target);
    }
  }
  SetQuiet(*user);
  user->SkillManager->RemovePassiveAll();
  user->SkillManager->AddSkill(_skillID, SkillSlot::SLOT1, _level);
  UnitSkillBase* skill = user->SkillManager->GetSkillWithSkillBaseID(_skillID);
  skill->IsDisable = false;
  skill->SetCurrentCooltime(0);
  _battle.OnBattleStandBy();
  return *user;
}
