#include "town/light/FlatLightController.h"

#include "engine/time/Time.h"
#include "framework/rooms/RoomManager.h"
#include "framework/shell/ManagerRunner.h"
#include "framework/utility/Debug.h"
#include "town/light/FlatLightAmbient.h"
#include "town/light/FlatLightEngine.h"
#include "town/light/FlatLightReceiver.h"
#include "town/light/FlatLightSource.h"

// --- day and night ---

void FlatLightController::Init(ManagerRunner* runner, FlatLightEngine* engine) {
  if (!data) {
    Debug::LogError("No FlatLightManagerData was give to the FlatLightManager!");
    enabled = false;
    return;
  }
  runner->FillManager(_roomManager);
  _engine = engine;
  Refresh();
}

void FlatLightController::SetAmbient(float newPercent) {
  percent = realPercent = newPercent;
  Refresh();
}

void FlatLightController::JumpToAmbient(float newPercent) {
  currentPercent = newPercent;
  SetAmbient(newPercent);
}

void FlatLightController::Refresh() {
  if (_engine) _engine->refresh = true;
}

void FlatLightController::SetOutsideLight(std::optional<OutsideLight> light) {
  _outsideLight = std::move(light);
  Refresh();
}

// --- what falls on a part ---

bool FlatLightController::IsOutsideLight() const {
  const Room* room = _roomManager ? _roomManager->CurrentRoom() : nullptr;
  return room && room->environmentType == EnvironmentType::Outdoors;
}

Color FlatLightController::GetGlobalLight(bool direct, bool overriden) const {
  if (!direct) return (overriden ? data->overrideInside : data->inside).Evaluate(GetRealAmbientAmount());
  const Gradient& outside = _outsideLight ? _outsideLight->outside : data->outside;
  const Gradient& overrideOutside = _outsideLight ? _outsideLight->overrideOutside : data->overrideOutside;
  return (overriden ? overrideOutside : outside).Evaluate(currentPercent);
}

Color FlatLightController::LightFor(EnvironmentType ambientOverride) const {
  if (ambientOverride != EnvironmentType::None) {
    return GetGlobalLight(ambientOverride == EnvironmentType::Outdoors, true);
  }
  const Room* room = _roomManager ? _roomManager->CurrentRoom() : nullptr;
  if (room && room->environmentType == EnvironmentType::None) return Color::kWhite;
  return GetGlobalLight(IsOutsideLight(), false);
}

Color FlatLightController::LightOfSources(const FlatLightBase& part) const {
  Color light;
  sources.ForEach([&](const FlatLightSource& source) {
    if (const float weight = source.WeightFor(part)) light = light + source.color * weight;
  });
  return light;
}

// All that darken come before all that lighten, so that a lamp lights the darkest cellar.
float FlatLightController::GetRealAmbientAmount(float startValue) const {
  float darker = 0, lighter = 0;
  ambients.ForEach(
      [&](const FlatLightAmbient& ambient) { (ambient.amount < 0 ? darker : lighter) -= ambient.amount; });
  float value = startValue;
  if (allowDarkening) value = Clamp01(value + darker);
  if (allowLightening) value = Clamp01(value + lighter);
  return value;
}

FlatLightReceiver* FlatLightController::FindReceiverOfRenderer(const SpriteRenderer* renderer) const {
  return dynamic_cast<FlatLightReceiver*>(FlatLightBase::GetReceiver(renderer));
}

// --- every frame ---

void FlatLightController::Animate(float seconds) {
  currentPercent = MoveTowards(currentPercent, realPercent, seconds);
  if (currentPercent != realPercent) Refresh();
}

void FlatLightController::RefreshLighting() {
  if (!enabled) return;
  const Color lights[] = {LightFor(EnvironmentType::Indoors), LightFor(EnvironmentType::Outdoors),
                          LightFor(EnvironmentType::None)};
  receivers.ForEach([&](FlatLightBase& part) { part.OnLightChange(lights[int(part.ambientOverride)]); });
}

void FlatLightController::HasChanged(FlatLightBase* part) { _changedParts.push_back(part); }

void FlatLightController::RefreshChanged() {
  for (std::size_t i = 0; i < _changedParts.size(); ++i) {
    if (FlatLightBase* part = _changedParts[i]) part->RefreshIfChanged();
  }
  _changedParts.clear();
}

// --- tweens ---

void FlatLightController::FollowTweens(FlatLightBase* part) {
  if (!Contains(_tweenedParts, Ref<FlatLightBase>(part))) {
    _tweenedParts.push_back(part);
  }
  if (_areTweensDue) part->TweenerBeforeUpdate();
}

void FlatLightController::BeforeTweens() {
  _areTweensDue = true;
  for (FlatLightBase* part : Existing(_tweenedParts)) part->TweenerBeforeUpdate();
}

void FlatLightController::AfterTweens() {
  _areTweensDue = false;
  std::erase_if(_tweenedParts, [](FlatLightBase* part) { return !part || !part->TweenerAfterUpdate(); });
}
