#pragma once

#include "market/grownups/ParentalViewLoader.h"
#include "market/promotion/banners/CrossPromoEnabler.h"

// Kept for files: grown-ups are asked through GamesData.
class CrossPromoHolder : public Component {
 public:
  Ref<CrossPromoEnabler> _enabler;
  Ref<ParentalViewLoader> _parentalViewLoader;
};
