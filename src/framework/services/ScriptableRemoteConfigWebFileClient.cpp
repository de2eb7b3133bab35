/*
 * Gives the configured address up to five seconds to arrive before the base class creates the
 * client.
 */
#include "framework/services/ScriptableRemoteConfigWebFileClient.h"

#include "engine/time/Time.h"

namespace {

constexpr double kLongestWait = 5;  // seconds

}  // namespace

Task<> ScriptableRemoteConfigWebFileClient::CheckCreatedClient() {
  if (IsClientCreated()) co_return;
  if (_cdnRemoteConfig) {
    const double due = Time::Now() + kLongestWait;
    const auto isOver = [address = _cdnRemoteConfig, due] {
      return !address || address->IsReady() || Time::Now() >= due;
    };
    if (!isOver()) co_await When(isOver);
    // Several callers may have waited together, and the first to go on may have created the client
    // already.
    if (IsClientCreated()) co_return;
    if (_cdnRemoteConfig) OverrideConfigFileUrl(_cdnRemoteConfig->GetURL());
  }
  co_await ScriptableWebFileClient::CheckCreatedClient();
}
