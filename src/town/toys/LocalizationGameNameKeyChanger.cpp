/*
 * Finds the entry in the app list whose bundle identifier matches the running app, and gives its
 * name key to the text components.
 */
#include "town/toys/LocalizationGameNameKeyChanger.h"

#include "engine/device/Device.h"
#include "framework/texts/LocalizedText.h"

void LocalizationGameNameKeyChanger::OnCreate() {
  for (const AppInfoData& game : appInfo->appInfo) {
    if (game.BundleId() != Device::Get().app) continue;
    if (auto* text = object->GetBelow<LocalizedText>()) text->SetKey(game.nameLocalizationKey);
    if (auto* text = object->GetBelow<LocalizedTextMesh>()) text->SetKey(game.nameLocalizationKey);
  }
}
