/*
 * Makes the tracker at the first call of Tracker(), so a view that subscribes before this
 * component starts shares it with Update. Update picks the key pattern of the platform, puts the
 * app's name into it and asks the tracker for that configuration.
 */
#include "market/promotion/catalogue/CrossPromoCoreBehaviour.h"

#include "engine/device/Device.h"
#include "framework/utility/Debug.h"

AppConfigTracker& CrossPromoCoreBehaviour::Tracker() {
  if (!_tracker) _tracker = std::make_shared<AppConfigTracker>(_fileClientCore->FileClient());
  return *_tracker;
}

Task<> CrossPromoCoreBehaviour::Update() {
  const std::string key = Debug::Format(KeyPattern(), {Device::Get().app});
  const auto configuration = co_await Tracker().UpdateConfigAsync(key, {});
  if (!configuration) Debug::LogErrorCat("Failed to get cross promo config ", key);
}

const std::string& CrossPromoCoreBehaviour::KeyPattern() const {
  switch (Device::Get().platform) {
    case Device::Platform::Android:
      return AndroidConfigurationKey;
    case Device::Platform::Iphone:
      return IosConfigurationKey;
    default:
      return FallbackConfigurationKey;
  }
}
