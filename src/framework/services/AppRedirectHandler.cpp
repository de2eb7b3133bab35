/*
 * Opens the page of another game. Redirect picks the address pattern from the options of the group
 * or the configuration, and AddressOf fills in its placeholders before the device opens it.
 */
#include "framework/services/AppRedirectHandler.h"

#include "engine/device/Device.h"
#include "framework/services/SimpleVarReplacer.h"
#include "framework/utility/Debug.h"

namespace {

// "com.example.game" becomes "comexamplegame".
std::string UrlSafe(std::string identifier) {
  std::erase(identifier, '.');
  return identifier;
}

}  // namespace

std::string AddressOf(const GameInfo& game, std::string_view address, const std::string& sender) {
  const std::string& app = Device::Get().app;
  SimpleVarReplacer replacer;
  replacer.AddEntry("APPLICATION_IDENTIFIER", app);
  replacer.AddEntry("APPLICATION_IDENTIFIER_URL_SAFE", UrlSafe(app));
  replacer.AddEntry("TARGET_IDENTIFIER", game.BundleIdentifier);
  replacer.AddEntry("TARGET_IDENTIFIER_URL_SAFE", UrlSafe(game.BundleIdentifier));
  replacer.AddEntry("SENDER", sender);
  replacer.AddDynamicReplacements(game);
  return replacer.Replace(address);
}

void AppRedirectHandler::Redirect(const CrossPromoConfiguration* configuration, const GamesGroup* group,
                                  const GameInfo& gameInfo, const Customizer& customizer) const {
  const StringDynamicProperty* url = nullptr;
  // The group's own address wins; the one of the whole configuration is only asked when the group
  // has none or has not arrived.
  if (group) url = group->TryGetProperty<StringDynamicProperty>(_urlPropertyKey);
  if (!url && configuration) url = configuration->TryGetProperty<StringDynamicProperty>(_urlPropertyKey);
  if (!url) {
    Debug::LogErrorFormat("Group {0} and app config {1} is missing property: {2}",
                          group ? group->GroupKey : "", configuration ? configuration->PublicName : "",
                          _urlPropertyKey);
    return;
  }
  // The path of the customizer becomes the sender: a view "Shop" with a part "Banner" gives
  // "Shop.Banner".
  Device::Get().OpenAddress(AddressOf(gameInfo, url->Value, customizer.FullPath()));
}
