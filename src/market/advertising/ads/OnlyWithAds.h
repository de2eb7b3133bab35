#pragma once

#include "market/advertising/ads/AdSystem.h"

// For what has no place in a game without ads: there it is switched off before anybody sees it.
class OnlyWithAds : public Component {
 private:
  void OnCreate() override {
    if (!AdSystem::Instance().HasNetworks()) object->SetActive(false);
  }
};
