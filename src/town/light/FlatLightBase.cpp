#include "town/light/FlatLightBase.h"

#include "town/light/FlatLightController.h"

void FlatLightBase::OnCreate() {
  FindRenderers();
  inited = true;
}

void FlatLightBase::OnEnable() {
  FlatLightPrimitive::OnEnable();
  if (!Light()) return;
  Light()->receivers.Add(this);
  Refresh();
}

void FlatLightBase::OnDisable() {
  if (Light()) Light()->receivers.Remove(this);
  FlatLightPrimitive::OnDisable();
}

void FlatLightBase::OnMoved() {
  if (Light() && !Light()->sources.IsEmpty()) MarkChanged();
}

void FlatLightBase::MarkChanged() {
  if (Light() && !std::exchange(_hasChanged, true)) Light()->HasChanged(this);
}

void FlatLightBase::Refresh() {
  if (IsLightOn()) OnLightChange(Light()->LightFor(ambientOverride));
}

void FlatLightBase::RefreshIfChanged() {
  if (_hasChanged) Refresh();
  _hasChanged = false;
}

void FlatLightBase::OnLightChange(const Color& light) {
  _hasChanged = false;
  Tell(OnBeforeLightChange, BeforeLightChange);
  Show(light);
  lastLight = light;
  Tell(OnAfterLightChange, AfterLightChange);
}

Color FlatLightBase::LightOfSources() const { return Light() ? Light()->LightOfSources(*this) : Color(); }

FlatLightBase* FlatLightBase::GetReceiver(const Component* renderer) {
  FlatLightBase* found = nullptr;
  for (const Transform* at = renderer ? renderer->transform : nullptr; at && !found; at = at->Parent()) {
    at->object->Visit<FlatLightBase>([&](FlatLightBase* part) {
      if (part->RendererIndexInMyList(renderer) >= 0) found = part;
      return found;
    });
  }
  return found;
}
