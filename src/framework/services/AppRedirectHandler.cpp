#include "framework/services/AppRedirectHandler.h"

#include "engine/device/Device.h"
#include "framework/services/SimpleVarReplacer.h"
#include "framework/utility/Debug.h"

using namespace CrossPromo;

namespace {

std::string UrlSafe(std::string identifier) {
  std::erase(identifier, '.');
  return identifier;
}

}  // namespace

void AppRedirectHandler::Redirect(const CrossPromoConfiguration* configuration, const GamesGroup* group,
                                  const GameInfo& gameInfo, const Customizer& customizer) const {
  const StringDynamicProperty* url = nullptr;
  if (group) url = group->TryGetProperty<StringDynamicProperty>(_urlPropertyKey);
  if (!url && configuration) url = configuration->TryGetProperty<StringDynamicProperty>(_urlPropertyKey);
  if (!url) {
    Debug::LogErrorFormat("Group {0} and app config {1} is missing property: {2}",
                          group ? group->GroupKey : "", configuration ? configuration->PublicName : "",
                          _urlPropertyKey);
    return;
  }
  const std::string& app = Device::Get().app;
  SimpleVarReplacer replacer;
  replacer.AddEntry("APPLICATION_IDENTIFIER", app);
  replacer.AddEntry("APPLICATION_IDENTIFIER_URL_SAFE", UrlSafe(app));
  replacer.AddEntry("TARGET_IDENTIFIER", gameInfo.BundleIdentifier);
  replacer.AddEntry("TARGET_IDENTIFIER_URL_SAFE", UrlSafe(gameInfo.BundleIdentifier));
  replacer.AddEntry("SENDER", customizer.FullPath());
  replacer.AddDynamicReplacements(gameInfo);
  Device::Get().OpenAddress(replacer.Replace(url->Value));
}
