#include "growth/rules/conditions.hpp"
#include "growth/rules/enchants.hpp"
#include "growth/rules/rule.hpp"

namespace Growth {

namespace Tables = TableManager::Overleap;

static ResCharacterEnchantUp Enchant(const ReqCharacterEnchantUp& _request, Step& _step) {
  SCharacter& character = _step.state.playercharacter;
  Require(IsOpen(_step.state, ContentsType::OverleapStatus), ErrorCode::NOT_YET_OPENED);
  const TableData_Enchantstatus& row = Require(Tables::GetEnchantStatusWithStatusType(_request.type));
  Require(character.overleaplv >= row.OverleapLevel, ErrorCode::NOT_YET_OPENED);
  Require(character.overleaplv < Tables::GetOverleapSettingValue_Int(OverleapSettingType::OverleapMaxLevel), ErrorCode::OUT_OF_MAXLEVEL);
  const int32_t floor = EnchantFloor(_step.state, row);
  int32_t level = floor + EnchantLevel(_step.state, row);
  const int32_t levels = _step.Raise(level, _request.lv, floor + row.EnchantMaxLevel,
                                     [&](int32_t _level) { return EnchantPrice(character.overleaplv, row.StatusType, _level - floor); });
  if (levels > 0) character.enchantlv[row.StatusType] = level;
  _step.Count(ConditionType::EnchantStatusLevelUpAnyone, levels);
  _step.Count(ConditionType::EnchantStatusLevelUp, levels, {ToText(row.StatusType)});
  ResCharacterEnchantUp reply;
  reply.currency = _step.Balances();
  reply.character = character;
  return reply;
}
RULE(Character_EnchantUp, Enchant, Joins::Level);

static ResCharacterOverleapUp Overleap(const ReqCharacterOverleapUp& _request, Step& _step) {
  SCharacter& character = _step.state.playercharacter;
  Require(IsOpen(_step.state, ContentsType::OverleapStatus), ErrorCode::NOT_YET_OPENED);
  if (_request.lv > character.overleaplv) {
    Require(_request.lv == character.overleaplv + 1);
    Require(_request.lv <= Tables::GetOverleapSettingValue_Int(OverleapSettingType::OverleapMaxLevelLock), ErrorCode::OUT_OF_MAXLEVEL);
    Require(IsOverleapFull(_step.state), ErrorCode::NOT_YET_MAXENCHANT);
    character.overleaplv++;
  }
  ResCharacterOverleapUp reply;
  reply.character = character;
  return reply;
}
RULE(Character_OverleapUp, Overleap);

}
