#pragma once

#include "engine/controls/GridLayoutGroup.h"
#include "framework/services/translation/TranslatedText.h"
#include "framework/utility/TimeSlicer.h"
#include "market/promotion/screens/PromotionScreenGameElement.h"

// A group of games on the page, with a title above its tiles.
class PromotionScreenGroupElement : public Component {
 public:
  NOT_STORED Ref<GridLayoutGroup> _itemsParent;
  NOT_STORED Ref<PromotionScreenGameElement> _viewGameElement;  // one tile
  MAYBE NOT_STORED Ref<TranslatedText> _titleText;
  // Options of the group.
  NOT_STORED std::string _randomizeItemsPropertyKey = "randomize_order";
  NOT_STORED std::string _titleTranslationProperty = "translationKey";
  NOT_STORED std::string _iconSizeProperty = "isLarge";

  // Set before it starts.
  RUNTIME CrossPromoServices Services;
  RUNTIME AppConfigTracker::GroupPointer Group;

 private:
  void OnStart() override;
  void SetTitle();
  void SetSizes(bool largeIcons);

  TimeSlicer _slicer{100};  // tiles begin to load one after the other
};
