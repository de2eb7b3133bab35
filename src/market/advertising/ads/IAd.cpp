#include "market/advertising/ads/IAd.h"

#include "engine/time/MainThread.h"
#include "framework/utility/Debug.h"
#include "market/advertising/ads/FullScreen.h"

namespace {

constexpr const char* kLoadStateNames[] = {"None", "Loading", "Loaded", "FailedToLoad", "LoadCanceled"};

}  // namespace

std::string IAd::Text(const char* text) const {
  return Debug::Format(text, {_texts.name, kLoadStateNames[int(_loadState)]});
}

void IAd::SetEnabled(bool enabled) {
  if (std::exchange(_enabled, enabled) != enabled) EnabledStateChanged(enabled);
}

void IAd::Hear(const Answer& answer, const std::string& told) {
  if (*answer.text) Debug::LogFormat(answer.text, Name(), told);
  if (answer.load) SetLoadState(*answer.load);
  if (answer.show) SetShowState(*answer.show);
}

void IAd::SetLoadState(AdLoadState state) {
  _loadState = state;
  MainThread::Post([this] { LoadStateChanged(_loadState); });
}

Task<AdLoadState> IAd::RequestAsync(CancellationToken token) {
  if (_loadState == AdLoadState::Loading) throw std::logic_error(Text(_texts.alreadyLoading));
  if (IsAtHand()) {
    SetLoadState(AdLoadState::Loaded);
    co_return _loadState;
  }
  SetLoadState(AdLoadState::Loading);
  try {
    Load();
  } catch (...) {
    SetLoadState(AdLoadState::FailedToLoad);
    throw;
  }
  const auto isOver = [this] { return _loadState != AdLoadState::Loading; };
  try {
    co_await When(isOver, token);
  } catch (const OperationCancelled&) {
    if (!isOver()) {
      SetLoadState(AdLoadState::LoadCanceled);
      throw;
    }
  }
  if (*_texts.requested) Debug::LogInfo(Text(_texts.requested));
  co_return _loadState;
}

// --- strips ---

bool IBannerAd::Show() {
  if (!CanBeDisplayed()) {
    Debug::LogWarning(Text(_texts.notReady));
    return false;
  }
  Display();
  return _isVisible = true;
}

void IBannerAd::Hide() {
  if (std::exchange(_isVisible, false)) TakeAway();
}

void IBannerAd::SetEnabled(bool enabled) {
  IAd::SetEnabled(enabled);
  if (!enabled) Hide();
}

// A banner that the kit has closed can be shown again. The kit may say so late, when the next banner is on
// the screen already. That one is hidden as well, or nobody could hide it any more.
void IBannerAd::SetShowState(AdShowState state) {
  if (state == AdShowState::Closed) Hide();
}

// --- what fills the screen ---

Task<bool> IFullScreenAd::ShowAsync() {
  const bool joins = IsShowing();
  if (joins && *_texts.alreadyShowing) throw std::logic_error(_texts.alreadyShowing);
  if (!CanBeDisplayed()) {
    Debug::LogWarning(Text(_texts.notReady));
    co_return false;
  }
  if (joins) {
    Open();
  } else {
    _show = Show();
  }
  co_return co_await *_show;
}

// A kit may tell only some time after the film whether it was watched. The child plays on until then.
Task<bool> IFullScreenAd::Show() {
  _showState = AdShowState::Opening;
  {
    const FullScreen screen;
    Open();
    const auto isOver = [this] { return !IsOpen(); };
    co_await When(isOver);
  }
  co_return co_await WasWatched();
}

void IFullScreenAd::SetShowState(AdShowState state) {
  if (IsOpen()) _showState = state;
}
