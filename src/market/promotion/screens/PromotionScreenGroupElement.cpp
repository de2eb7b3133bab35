#include "market/promotion/screens/PromotionScreenGroupElement.h"

#include "engine/objects/NamedCopy.h"
#include "market/promotion/catalogue/GameOrder.h"

using namespace CrossPromo;

void PromotionScreenGroupElement::OnStart() {
  SetTitle();
  SetSizes(Group->IsOn(_iconSizeProperty));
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
  const float cell = largeIcons ? 230 : 185, spacing = largeIcons ? 60 : 50;
  _itemsParent->columns = largeIcons ? 4 : 5;
  _itemsParent->cellSize = {cell, cell};
  _itemsParent->spacing = {spacing, spacing};
  _itemsParent->padding.top = 40;
  _itemsParent->padding.bottom = largeIcons ? 40 : 25;
}
