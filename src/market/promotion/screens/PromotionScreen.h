#pragma once

#include "market/promotion/screens/ICrossPromoScreen.h"
#include "market/promotion/screens/PromotionScreenGroupElement.h"
#include "market/promotion/screens/PromotionScreenHeader.h"

// A page full of games: those groups of the configuration that ask for it, one below the other.
class PromotionScreen : public ICrossPromoScreen {
 public:
  NOT_STORED std::string _headerGroupKey = "PromotionScreenHeader";  // of the group that is shown as a band
  NOT_STORED std::string _showPropertyKey = "show_in_promotion_screen";
  NOT_STORED Ref<PromotionScreenGroupElement> _groupElementTemplate;
  NOT_STORED Ref<PromotionScreenHeader> _groupElementHeader;
  NOT_STORED Ref<RectTransform> _groupsParent;  // places them

  void Show() override;

  // A part of the page, for reports.
  static Customizer Place(Customizer part) { return Within("promotionscreen", std::move(part)); }
};
