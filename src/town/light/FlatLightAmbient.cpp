#include "town/light/FlatLightAmbient.h"

#include "town/light/FlatLightController.h"

void FlatLightAmbient::OnEnable() {
  FlatLightPrimitive::OnEnable();
  if (!Light()) return;
  Light()->ambients.Add(this);
  Light()->Refresh();
}

void FlatLightAmbient::OnDisable() {
  if (Light()) {
    Light()->ambients.Remove(this);
    Light()->Refresh();
  }
  FlatLightPrimitive::OnDisable();
}
