#include "meta/gacha_data_manager.hpp"
#include "ui/summons/gacha_button.hpp"

namespace {
bool HasNews(GachaType _type) {
  return GachaDataManager::Instance().IsTypeAdCheck(_type) || GachaDataManager::Instance().IsGachaLevelReward(_type);
}

RED_DOT_OF(RedDotGachaCategory, GachaType, GACHA, HasNews(value));
RED_DOT_OF(RedDotGachaAdButton, GachaType, GACHA, GachaDataManager::Instance().IsTypeAdCheck(value));
RED_DOT_OF(RedDotGachaLevelReward, GachaType, GACHA, GachaDataManager::Instance().IsGachaLevelReward(value));
RED_DOT(RedDotGachaMenuButton, GACHA, HasNews(GachaType::Weapon) || HasNews(GachaType::Armor) || HasNews(GachaType::Skill));
}
