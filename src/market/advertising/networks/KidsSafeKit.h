#pragma once

#include <memory>

#include "engine/objects/Event.h"

// Shows ads that grown-ups have looked at before. A game has it when somebody hands it in, before the first
// scene loads. Whoever wraps a real one tells everything on the main thread, and leaves out what it cannot
// set.
class KidsSafeKit {
 public:
  enum class Answer {
    Loaded,
    Empty,
    FailedToLoad,
    AlreadyLoaded,
    Shown,
    FailedToShow,
    Clicked,
    Ended,
    Closed,
    Paused,
    Playing
  };
  enum class BannerPosition { Top, Bottom };
  enum class Orientation { Any, Portrait, Landscape };

  // One kind of ads. Each has a number, its placement.
  class Format {
   public:
    virtual ~Format() = default;
    Event<int, Answer> onAnswer;

    virtual void Load(int placementId) = 0;
    virtual void Play(int placementId) = 0;
    virtual void EnableParentalGate() {}
    virtual void SetTestMode(bool /*isOn*/) {}
    virtual void UseProductionConfiguration() {}
  };
  class Banner : public Format {
   public:
    virtual void Close() = 0;
    virtual void SetPosition(BannerPosition) {}
    virtual void SetSize(int /*width*/, int /*height*/) {}
  };
  class Interstitials : public Format {
   public:
    virtual bool HasAdAvailable(int placementId) const = 0;
    virtual void SetBackButton(bool /*isOn*/) {}
    virtual void SetOrientation(Orientation) {}
  };
  class Videos : public Format {
   public:
    virtual void SetBackButton(bool /*isOn*/) {}
    virtual void SetCloseButton(bool /*isOn*/) {}  // which warns that there will be no reward
    virtual void SetCloseAtEnd(bool /*isOn*/) {}
    virtual void EnableCloseButtonWithoutDelay() {}
  };

  virtual ~KidsSafeKit() = default;
  static KidsSafeKit* Get();                          // nullptr in a game without it
  static void Use(std::unique_ptr<KidsSafeKit> kit);  // until the end of the game

  virtual void Initialize(bool isLogging) = 0;
  virtual std::unique_ptr<Banner> CreateBanner() = 0;
  virtual Interstitials& AllInterstitials() = 0;
  virtual Videos& AllVideos() = 0;
};
