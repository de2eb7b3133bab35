#pragma once

#include <optional>
#include <string>

#include "engine/objects/Event.h"
#include "engine/objects/Task.h"

enum class AdLoadState { None, Loading, Loaded, FailedToLoad, LoadCanceled };
enum class AdShowState { Shown, Waiting, Opening, Showing, Closed, FailedToShow };

// One place for advertisements of one network: it loads one, shows it and loads the next. What all networks
// have in common stands here. Their own classes say what they ask their kit, and what its answers mean.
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

  // What an answer of the kit means: a line in the log, with its text as {1}, and the states that follow.
  struct Answer {
    const char* text = "";
    std::optional<AdLoadState> load = {};
    std::optional<AdShowState> show = {};
  };
  template <class... Told>
  void Listen(Event<Told...>& event, const Answer& answer) {
    event += {this, [this, answer](const Told&... told) { Hear(answer, told...); }};
  }
  void Hear(const Answer& answer, const std::string& told = {});

  void SetLoadState(AdLoadState state);
  virtual void SetShowState(AdShowState state) = 0;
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
  void SetShowState(AdShowState state) override;

 private:
  bool _isVisible = false;
};

// Fills the screen until it is closed.
class IFullScreenAd : public IAd {
 public:
  using IAd::IAd;

  Task<bool> ShowAsync();  // answers whether it was watched

 protected:
  bool IsShowing() const { return _show && !_show->IsOver(); }  // until it has answered
  virtual void Open() = 0;
  virtual Task<bool> WasWatched() = 0;  // once it is over
  AdShowState ShowState() const { return _showState; }
  void SetShowState(AdShowState state) override;  // ignored when the show is over

 private:
  Task<bool> Show();
  bool IsOpen() const { return _showState == AdShowState::Opening || _showState == AdShowState::Showing; }

  std::optional<Task<bool>> _show;
  AdShowState _showState = AdShowState::Waiting;
};

// A page between two rooms: it is watched once it was there.
class IInterstitialAd : public IFullScreenAd {
 public:
  using IFullScreenAd::IFullScreenAd;

 protected:
  Task<bool> WasWatched() override { co_return ShowState() != AdShowState::FailedToShow; }
};

// A film for which the player gets something, if he has seen it to its end.
class IRewardedAd : public IFullScreenAd {
 public:
  using IFullScreenAd::IFullScreenAd;

 protected:
  Task<bool> WasWatched() override { co_return ShowState() == AdShowState::Shown; }
};
