#pragma once

#include <optional>
#include <string>

#include "engine/objects/Event.h"
#include "engine/objects/Task.h"

enum class AdLoadState { None, Loading, Loaded, FailedToLoad, LoadCanceled };
enum class AdShowState { Shown, Waiting, Opening, Showing, Closed, FailedToShow };

// One place for advertisements of one network: it loads one, shows it and loads the next. What all networks
// have in common stands here. Their own classes say what they ask their kit, and tell what it has answered.
class IAd {
 public:
  // What it says in the log. {0} is the name of its class, {1} the load state.
  struct Texts {
    const char* name;
    const char* alreadyLoading = "";
    const char* requested = "";  // at the end of a request
    const char* notReady;
    const char* alreadyShowing = "";  // without it a second show joins the first one
  };

  explicit IAd(const Texts& texts) : _texts(texts) {}
  IAd(const IAd&) = delete;
  virtual ~IAd() = default;

  std::string NetworkName;  // the ad system writes it

  Event<bool> EnabledStateChanged;
  Event<AdLoadState> LoadStateChanged;  // in a later frame, with the state of that moment

  const char* Name() const { return _texts.name; }
  bool Enabled() const { return _enabled; }
  virtual void SetEnabled(bool enabled);
  AdLoadState LoadState() const { return _loadState; }
  virtual bool CanBeDisplayed() const { return _loadState == AdLoadState::Loaded && _enabled; }

  // Answers how it has ended. Refused while another request runs.
  virtual Task<AdLoadState> RequestAsync(CancellationToken token);

 protected:
  virtual bool IsAtHand() { return false; }  // the kit has one already
  virtual void Load() = 0;

  void SetLoadState(AdLoadState state);
  std::string Text(const char* text) const;

  const Texts _texts;

 private:
  bool _enabled = true;
  AdLoadState _loadState = AdLoadState::None;
};

// A strip along an edge of the screen.
class IBannerAd : public IAd {
 public:
  using IAd::IAd;

  int SizeInPixels = 0;  // its height, where the network tells it

  bool IsVisible() const { return _isVisible; }
  bool Show();  // answers whether it is there
  void Hide();
  void SetEnabled(bool enabled) override;

 protected:
  virtual void Display() = 0;
  virtual void TakeAway() = 0;

 private:
  bool _isVisible = false;
};

// Fills the screen until it is closed.
class IFullScreenAd : public IAd {
 public:
  using IAd::IAd;

  // Answers whether it was watched as its kind wants it.
  Task<bool> ShowAsync();

 protected:
  bool IsShowing() const { return _show && !_show->IsOver(); }  // until it has answered
  virtual void Open() = 0;
  virtual Task<bool> WasWatched() { co_return _showState == AdShowState::Shown; }  // once it is over

  // What the kit has told. A show ends once.
  void SetShowState(AdShowState state);

 private:
  Task<bool> Show();
  bool IsOpen() const { return _showState == AdShowState::Opening || _showState == AdShowState::Showing; }

  std::optional<Task<bool>> _show;
  AdShowState _showState = AdShowState::Waiting;
};

// A page between two rooms.
class IInterstitialAd : public IFullScreenAd {
 public:
  using IFullScreenAd::IFullScreenAd;
};

// A film for which the player gets something.
class IRewardedAd : public IFullScreenAd {
 public:
  using IFullScreenAd::IFullScreenAd;
};
