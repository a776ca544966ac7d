#pragma once
#include "balance/index/shops.hpp"
#include "server/people/player.hpp"

// What buyers get. Shops and surprise offers hand over in the same way: at once, by mail, and by mail on each of the next days.
namespace Server {

struct Product {
  ShopType shop{};
  const TableManager::Shop_Table* row = nullptr;  // null for none
};
Product FindProduct(int32_t _id);  // their numbers are unique over all shops

struct Goods {
  int32_t id = 0;
  bool isOffer = false;  // their numbers overlap with those of products
  List<WealthValue> now = {}, byMail = {}, daily = {};
  int32_t days = 0;
};
struct Purchase {
  std::optional<SProperty> gain;  // absent when nothing came at once: the game would show an empty window
  List<NewAlertType> alerts = List<NewAlertType>{};
};

template <class Row>
Goods GoodsOf(const Row& _row, bool _isOffer) {
  Goods goods{_row.ID, _isOffer, _row.DirectReward, _row.PostReward, _row.DailyPostReward, _row.DailyRewardCount};
  if (_row.Mileage > 0) goods.now.push_back(WealthValue(CurrencyType::Mileage, _row.Mileage));
  return goods;
}

Purchase HandOver(Player& _player, const Goods& _goods, int32_t _count);
void SendDailyParcels(Player& _player);  // a day began: what is due since the last one comes in one parcel

}
