#pragma once

#include "engine/drawing/SpriteRenderer.h"
#include "framework/actions/ActionSwitch.h"

// Lets the sprite of its target show another picture, and the first one again.
class ActionSpriteSwap : public ActionSwitch {
 public:
  Ref<Sprite> original, swap;
  bool updateColliders = false;  // of the item that it is on
  bool updateOnStart = true;     // shows what was shown before a load, and tells so

 private:
  void OnStart() override;
  SpriteRenderer* Renderer() const { return target ? target->Get<SpriteRenderer>() : nullptr; }
  bool CanSwitch() override { return Renderer(); }
  void Show(bool isOn) override;
  void ShowOther() override { IsOn() ? Revert() : Execute(); }
  void AfterSwitch() const override;
};
