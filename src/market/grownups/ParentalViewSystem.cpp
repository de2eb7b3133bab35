#include "market/grownups/ParentalViewSystem.h"

#include "framework/services/GamesData.h"

void ParentalViewSystem::OnStart() {
  if (GamesData* games = GamesData::Instance()) {
    games->ParentalGate += {this, [this] { return Show(_templateProvider); }};
  }
}

Task<bool> ParentalViewSystem::Show(Ref<TemplateProvider> provider) {
  const Ref<SceneObject> loaded = co_await provider->LoadTemplateAsync();
  provider->Unload();
  if (!loaded) {
    Debug::LogError("Could not load parental gate template!");
    co_return false;
  }
  const auto [copy, gate] = TemplateProvider::CopyWith<IParentalGate>(loaded, "IParentalGate");
  if (!gate) co_return false;
  Scenes::Survive(copy);
  co_return co_await gate->ShowAsync();
}
