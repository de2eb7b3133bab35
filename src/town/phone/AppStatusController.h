#pragma once

#include "framework/events/FrameworkEvent.h"
#include "framework/rooms/IGameVisitor.h"
#include "town/phone/AppIconLoader.h"
#include "town/phone/AppInfo.h"

// Stands on what shows a game of the family, and knows how it is about that game.
class AppStatusController : public Component, public IGameVisitor {
 public:
  Ref<AppInfo> appInfoData;
  int currentSelectedIndex = 0;  // which of these games it is
  FrameworkEvent Init;

  Event<AppStatusController*> OnInit;  // before the designers' event

  int GameId() const { return Info().GameId; }
  std::string BundleId() const override { return Info().BundleId(); }
  bool IsAppInstalled() const override;
  bool IsAppPublished() const;

  void OpenApp();
  Task<Ref<Sprite>> LoadIconAsync(std::optional<IconProperty> iconProperty = {});
  const AppInfoData& Info() const;  // an empty one when the list has no such game

 protected:
  void OnStart() override;

 private:
  AppIconLoader _appIconLoader;
};
