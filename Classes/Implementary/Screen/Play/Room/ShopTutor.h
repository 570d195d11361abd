#pragma once

class GameShopView;

// The first visit to the clothes shop: a hair style is bought. Both do nothing at any other visit.
namespace ShopTutor {

bool Start(GameShopView& shop);    // up to the purchase; true when it runs
void LeadOut(GameShopView& shop);  // after it

}  // namespace ShopTutor
