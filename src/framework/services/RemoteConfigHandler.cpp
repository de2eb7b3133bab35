/*
 * Fetches and activates the cloud configuration, then hands each parameter asset the text stored
 * under its key. With _autoFetchData set, OnStart first waits for ServicesManager to finish its
 * check, while FetchData starts at once. Only a successful fetch goes on to UpdateLocalValues; a
 * failed one is logged and leaves the assets and HasValidRemoteData as they were.
 */
#include "framework/services/RemoteConfigHandler.h"

#include "engine/device/Cloud.h"
#include "framework/services/ServicesManager.h"
#include "framework/utility/Debug.h"

RemoteConfigHandler* RemoteConfigHandler::Instance() {
  // An empty reference, whether never set or left behind by a scene that went, is looked up again
  // and kept.
  if (!*_instance) *_instance = Scenes::Get<RemoteConfigHandler>();
  return *_instance;
}

void RemoteConfigHandler::OnStart() {
  *_instance = this;
  if (_autoFetchData) FetchWhenReady();
}

Task<> RemoteConfigHandler::FetchWhenReady() {
  const Ref<ServicesManager> services = Scenes::Get<ServicesManager>();
  if (!services) {
    Debug::LogError("Services manager not found!", this);
    co_return;
  }
  const auto isChecked = [services] {
    // A manager that has gone also ends the wait, which is why it is checked again afterwards.
    return !services || services->CloudLoadState > ServicesManager::State::Initializing;
  };
  co_await When(isChecked);
  if (services && services->CloudLoadState == ServicesManager::State::Initialized) Fetch();
}

Task<> RemoteConfigHandler::Fetch() {
  constexpr const char* kStatusNames[] = {"Success", "Failure", "Pending"};
  auto status = Cloud::FetchStatus::Failure;
  try {
    status = co_await Cloud::Get().FetchConfiguration();
    if (status == Cloud::FetchStatus::Success) co_await Cloud::Get().ActivateConfiguration();
  } catch (const std::exception& exception) {
    // Activation may throw after the status has become Success; without this the values would be
    // taken as if they were active.
    status = Cloud::FetchStatus::Failure;
    Debug::LogException(exception, this);
  }
  if (status == Cloud::FetchStatus::Success) {
    UpdateLocalValues();
  } else {
    Debug::LogErrorFormat(object, "{0} was unsuccessful\n{1}: {2}", "FetchComplete", "LastFetchStatus",
                          kStatusNames[int(status)]);
  }
}

void RemoteConfigHandler::UpdateLocalValues() {
  if (_remoteConfigGame) {
    const auto parameters = _remoteConfigGame->configParams;  // one of them may put others in their place
    for (CustomRemoteConfig* parameter : parameters) {
      if (!parameter) continue;
      Guarded("FromJson", parameter,
              [&] { parameter->FromJson(Cloud::Get().ConfigurationText(parameter->JsonKey())); });
    }
  }
  OnDataSet();
  HasValidRemoteData = true;
}
