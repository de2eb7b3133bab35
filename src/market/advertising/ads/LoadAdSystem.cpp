/*
 * Gives each ad a component of its own, on an object that survives scene changes, to keep it
 * loaded. The events of the ad lead to UpdateState(), which lets the component run only while an
 * enabled ad is neither loading nor loaded. OnUpdate() then counts _retry up to kRetryDelay and
 * starts Request(), which sets the clock back after a failure.
 */
#include "market/advertising/ads/LoadAdSystem.h"

#include "engine/device/Device.h"
#include "engine/time/Time.h"
#include "framework/utility/Debug.h"

namespace {

constexpr float kRetryDelay = 60;  // seconds

}  // namespace

void LoadAdSystem::Initialize(IAd* ad) {
  SceneObject* object = SceneObject::Create("LoadAdSystem");
  Scenes::Survive(object);
  auto* loader = object->Add<LoadAdSystem>();
  loader->_ad = ad;
  _loadAdSystems->push_back(loader);
}

void LoadAdSystem::OnStart() {
  _ad->EnabledStateChanged += {this, &LoadAdSystem::UpdateState};
  _ad->LoadStateChanged += {this, &LoadAdSystem::UpdateState};
  UpdateState();
  // The clock starts full, so the first request does not wait a minute.
  _retry = kRetryDelay;
}

// An ad that was shown, or switched on again, is loaded in the next frame.
void LoadAdSystem::UpdateState() {
  const AdLoadState state = _ad->LoadState();
  const bool isNeeded = _ad->Enabled() && state != AdLoadState::Loading && state != AdLoadState::Loaded;
  // 9999 is beyond the 60 that OnUpdate() waits for, so the next need is met without delay.
  if (!isNeeded) _retry = kAtOnce;
  SetEnabled(isNeeded);
}

void LoadAdSystem::OnUpdate() {
  if (_loadTask && !_loadTask->IsOver()) return;
  if (_ad->LoadState() == AdLoadState::Loaded) return SetEnabled(false);
  if (_retry < kRetryDelay) {
    _retry += Time::Frame();
  } else if (Device::Get().IsInternetReachable()) {
    _loadTask = Request();
  } else {
    // Offline, the connection is looked at again only after another 60 seconds.
    _retry = 0;
  }
}

Task<> LoadAdSystem::Request() {
  _cancellationTokenSource = {};
  try {
    if (co_await _ad->RequestAsync(_cancellationTokenSource) != AdLoadState::Loaded) _retry = 0;
  } catch (const OperationCancelled&) {
  } catch (const std::exception& error) {
    Debug::LogErrorFormat("Exception during RequestAsync for ad {0}", _ad->Name());
    Debug::LogException(error, this);
    // From -60 the clock needs 120 seconds to reach 60.
    _retry = -kRetryDelay;
  }
}

void LoadAdSystem::OnDestroy() { _cancellationTokenSource.Cancel(); }
