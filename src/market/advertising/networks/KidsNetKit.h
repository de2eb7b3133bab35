#pragma once

#include <memory>
#include <string>

#include "engine/objects/Event.h"

// Shows ads that are made for children. A game has it when somebody hands it in, before the first scene
// loads. Whoever wraps a real one tells everything on the main thread.
class KidsNetKit {
 public:
  enum class BannerPosition { TopCentre, BottomCentre, TopLeft, TopRight, BottomLeft, BottomRight };

  virtual ~KidsNetKit() = default;
  static KidsNetKit* Get();                          // nullptr in a game without it
  static void Use(std::unique_ptr<KidsNetKit> kit);  // until the end of the game

  virtual void Start(const std::string& developerId, const std::string& securityToken) = 0;
  virtual bool IsInitialized() const = 0;

  // What it tells of one kind of ads, each time with a text of its own.
  struct Answers {
    Event<const std::string&> loaded, shown, closed, failedToLoad, failedToShow;
    Event<const std::string&> rewardReceived;  // of films alone
  };
  Answers banner, interstitial, rewarded;

  // What is loaded waits until it is to be shown.
  virtual void LoadBanner(BannerPosition position) = 0;
  virtual void ShowBanner() = 0;
  virtual void HideBanner() = 0;
  virtual void LoadInterstitial() = 0;
  virtual void ShowInterstitial() = 0;
  virtual void LoadRewarded() = 0;
  virtual void ShowRewarded() = 0;
};
