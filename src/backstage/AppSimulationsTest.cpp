/*
 * Shows a row for each listed game and lets its toggle put the game into the device's set of
 * pretended apps, or take it out.
 */
#include "backstage/AppSimulationsTest.h"

#include "engine/device/Device.h"
#include "engine/objects/NamedCopy.h"
#include "framework/shell/AppManager.h"

void AppSimulationsTest::OnStart() {
  for (const AppInfoData& app : appInfoData->appInfo) {
    Copy(elementTemplate.Get(), transform)->Show(app);
  }
}

void AppSimulationElement::Show(const AppInfoData& app) {
  const std::string identifier = app.BundleId();
  object->name = identifier + "Row";
  gameIdText->text = std::to_string(app.GameId) + "  " + identifier;
  const auto* games = Find<AppManager>();
  const bool isInstalled = games->IsAppInstalled(app.GameId);
  realInstalledToggle->isOn = simulatedInstalledToggle->isOn = isInstalled;
  realPublishedToggle->isOn = simulatedPublishedToggle->isOn = games->IsAppPublished(app.GameId);

  auto& pretended = Device::Get().pretendedApps;
  simulatedInstalledToggle->interactable = !isInstalled || pretended.contains(identifier);  // else it is here
  // The identifier is captured by value, because the listener is called long after Show has
  // returned.
  const auto pretend = [&pretended, identifier](bool isOn) {
    if (isOn) pretended.insert(identifier);
    if (!isOn) pretended.erase(identifier);
  };
  // Added after isOn has been set, so that filling the row can't itself change the set.
  simulatedInstalledToggle->onValueChanged += {this, pretend};
}
