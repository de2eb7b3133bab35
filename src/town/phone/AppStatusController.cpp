/*
 * Answers questions about one listed game by passing its id to GamesData. Info picks the entry by
 * currentSelectedIndex on each call, so a changed index counts from the next question on.
 */
#include "town/phone/AppStatusController.h"

#include "engine/maths/Lists.h"
#include "framework/services/GamesData.h"
#include "framework/utility/Debug.h"

void AppStatusController::OnStart() { Tell(OnInit, Init, this); }

const AppInfoData& AppStatusController::Info() const {
  // It is static because a reference to it is returned. With three games listed, index 3 or -1
  // ends here, and GameId() gives 0.
  static const AppInfoData kNone;
  const bool isListed =
      appInfoData && currentSelectedIndex >= 0 && currentSelectedIndex < Count(appInfoData->appInfo);
  return isListed ? appInfoData->appInfo[currentSelectedIndex] : kNone;
}

bool AppStatusController::IsAppInstalled() const { return GamesData::Start()->IsAppInstalled(GameId()); }
bool AppStatusController::IsAppPublished() const { return GamesData::Start()->IsAppPublished(GameId()); }

void AppStatusController::OpenApp() {
  if (IsAppInstalled()) {
    GamesData::Start()->OpenApp(GameId());
  } else {
    Debug::LogWarningCat(Class().name, " can not open ", BundleId(), ". App not installed!");
  }
}

Task<Ref<Sprite>> AppStatusController::LoadIconAsync(std::optional<IconProperty> iconProperty) {
  return _appIconLoader.LoadIconAsync(GameId(), iconProperty);
}
