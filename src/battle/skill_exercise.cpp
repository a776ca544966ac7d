#include "battle/skill_exercise.hpp"

#include "balance/index/actors.hpp"
#include "balance/index/dungeons.hpp"
#include "balance/index/skills.hpp"
#include "balance/index/stages.hpp"
#include "base/utils_battle.hpp"
#include "battle/basic_player.hpp"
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

// A passive waits for its moment in a usual fight.
UnitBase& BeginFight(BattleManager& _battle, int32_t _passiveID, int32_t _companion) {
  const std::vector<int32_t> companions = _companion ? std::vector{_companion} : std::vector<int32_t>{};
  _battle.SetBattle(ContentsType::Stage, BasicPlayer(TeamForce::Force1, companions));
  _battle.spawn.SpawnInit(ContentsType::Stage, 1);
  const auto user = [&] {
    return _companion ? _battle.field.CompanionUnits[0].Get() : static_cast<UnitBase*>(_battle.field.PlayerUnit().Get());
  };
  while (!user()) _battle.UpdateBattle();
  user()->SkillManager->AddPassive(_passiveID, 1);
  return *user();
}
}

UnitBase& BeginSkillExercise(BattleManager& _battle, int32_t _skillID) {
  constexpr int64_t strength = 10'000;  // nobody falls
  const int32_t companion = FindCompanion(_skillID), monster = companion ? 0 : FindMonster(_skillID);
  const auto row = TableManager::Skill::FindSkillBaseWithID(_skillID);
  _battle.CurrentNumber = 1;  // whose field it is
  if (!row) throw BadInput("there is no skill " + std::to_string(_skillID));
  if (row->SkillType == SkillType::PassiveSkill) return BeginFight(_battle, _skillID, companion);

  Share::Define::SVerifyPlayer player =
      BasicPlayer(TeamForce::Force1, companion ? std::vector{companion} : std::vector<int32_t>{}, strength);
  SetExact(player.statusTotalDouble);
  for (Share::Define::SVerifyCompanion& friends : player.companions) SetExact(friends.statusTotalDouble);
  _battle.SetBattle(ContentsType::Trial, player);
  UnitBase* user = _battle.field.SpawnUnit_PC(Hero, TeamForce::Force1);
  if (const StyleType style = TableManager::Skill::GetSkillStyleType(_skillID); style != StyleType::None)
    _battle.ChangeStyleImmediately(style, false);
  _battle.SetAutoStyleChange(false);
  if (companion || monster) SetQuiet(*user);
  if (companion) user = _battle.field.SpawnUnit_Companion(companion, 0, TeamForce::Force1);
  if (monster) {
    user = _battle.field.SpawnUnit_Monster(monster, {});
    user->SetPosition({2.5f, 0});
  } else {
    for (const Vector2 place : {Vector2{1.2f, 0}, {1.7f, 0.7f}, {-1.3f, -0.4f}}) {
      UnitBase& target = *_battle.field.SpawnUnit_Monster(Target, {.grade = 5});
      target.SetPosition(place);
      target.DefaultStat.MoveSpeed = 0;
      target.RenewTotalStat();
      SetQuiet(target);
    }
  }
  SetQuiet(*user);
  user->SkillManager->AddSkill(_skillID, SkillSlot::SLOT1, 1);
  UnitSkillBase* skill = user->SkillManager->GetSkillWithSkillBaseID(_skillID);
  skill->IsDisable = false;
  skill->SetCurrentCooltime(0);
  _battle.OnBattleStandBy();
  return *user;
}
