/*
 * Lays out one group as a title and a grid, then copies a tile for each game and lets it load.
 * Options of the group choose the tile size and whether the order is shuffled. The tiles share one
 * slicer, which gives them their turns.
 */
#include "market/promotion/screens/PromotionScreenGroupElement.h"

#include "engine/objects/NamedCopy.h"
#include "market/promotion/catalogue/GameOrder.h"

namespace {

struct Tiles {
  int columns;
  float size, spacing, below;  // layout units
};
// Four large tiles take 4 * 230 + 3 * 60 = 1100 units across, five small ones 5 * 185 + 4 * 50 =
// 1125.
constexpr Tiles kLargeTiles{4, 230, 60, 40}, kSmallTiles{5, 185, 50, 25};
constexpr float kAboveTiles = 40;

}  // namespace

void PromotionScreenGroupElement::OnStart() {
  SetTitle();
  SetSizes(Group->IsOn(_iconSizeProperty));
  // Pointers, so that a shuffle leaves the group's own order alone.
  std::vector<const GameInfoReference*> items;
  for (const GameInfoReference& item : Group->Items) items.push_back(&item);
  if (Group->IsOn(_randomizeItemsPropertyKey)) Randomize(items);
  for (const GameInfoReference* item : items) {
    NamedCopy(_viewGameElement.Get(), _itemsParent->transform)->Initialize(&_slicer, Services, Group, item);
  }
}

void PromotionScreenGroupElement::SetTitle() {
  if (!_titleText) return;
  const auto* key = Group->TryGetProperty<StringDynamicProperty>(_titleTranslationProperty);
  _titleText->_text->text = key ? "" : "MISSING_TRANSLATION_KEY";
  _titleText->UpdateKey(key ? key->Value : "");
}

void PromotionScreenGroupElement::SetSizes(bool largeIcons) {
  const Tiles& tiles = largeIcons ? kLargeTiles : kSmallTiles;
  _itemsParent->columns = tiles.columns;
  _itemsParent->cellSize = {tiles.size, tiles.size};
  _itemsParent->spacing = {tiles.spacing, tiles.spacing};
  _itemsParent->padding.top = kAboveTiles;
  _itemsParent->padding.bottom = tiles.below;
}
