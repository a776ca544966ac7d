#include "meta/shop_manager.hpp"
#include "ui/progress/red_dot.hpp"

namespace {
bool IsGift(int32_t _id) {
  for (const ShopType shop : ShopManager::Instance().OpenCategoryTypeList())
    if (const auto* product = TableManager::Shop::FindShopWithID(shop, _id)) return ShopManager::Instance().IsFreeOrAd(*product);
  return false;
}

RED_DOT_OF(RedDotShopEntity, int32_t, SHOP, IsGift(value));
RED_DOT_OF(RedDotShopCategory, ShopType, SHOP, ShopManager::Instance().IsCategoryFreeOrAdCheck(value));
RED_DOT(RedDotShopMenuButton, SHOP, ShopManager::Instance().IsCategoryFreeOrAdCheck());
}
