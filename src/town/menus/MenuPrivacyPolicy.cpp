#include "town/menus/MenuPrivacyPolicy.h"

#include "engine/controls/Button.h"
#include "engine/device/Device.h"
#include "framework/services/GamesData.h"

void MenuPrivacyPolicy::OnStart() {
  if (auto* button = Get<Button>()) button->onClick += {this, [this] { Run(); }};
}

Task<> MenuPrivacyPolicy::Run() {
  GamesData* games = GamesData::Instance();
  if (games && co_await games->AskGrownUp()) Device::Get().OpenAddress(policyUrl);
}
