#pragma once

#include "engine/maths/Color.h"
#include "engine/tween/Tween.h"
#include "framework/rooms/Room.h"
#include "town/light/FlatLightPrimitive.h"

// A part that shows the light: it knows the unlit colours of some renderers and shows them as they look in
// the light that falls on it. The kinds of parts differ only in how a colour is read and written.
class FlatLightBase : public FlatLightPrimitive {
 public:
  FrameworkEvent BeforeLightChange;
  FrameworkEvent AfterLightChange;
  Event<> OnBeforeLightChange;
  Event<> OnAfterLightChange;

  bool recursive = true;                                    // with the renderers of all that is below it
  EnvironmentType ambientOverride = EnvironmentType::None;  // None: as the room is
  float receiveSources = 1;                                 // 0: lamps don't reach it
  float selfLight = 0;                                      // 1 shows its own colours, however dark it is
  Vector2 pivotOffset;                                      // lamps measure to this place
  // Kept for files; they change nothing.
  float tweenerDelay = 0;
  float tweenerTime = 0;
  bool suspend = false;

  void Refresh();                          // takes the present light
  void OnLightChange(const Color& light);  // without that of lamps

  Vector2 Pivot() const { return transform->Position().XY() + pivotOffset; }

  // The part that lights a renderer, or nullptr.
  static FlatLightBase* GetReceiver(const Component* renderer);
  virtual int RendererIndexInMyList(const Component* renderer) const = 0;  // -1 when it is none of them

  // --- for the controller, in every frame ---
  void RefreshIfChanged();
  virtual void TweenerBeforeUpdate() {}
  virtual bool TweenerAfterUpdate() { return false; }  // whether some of them go on

 protected:
  STORED Color lastLight;

  void OnCreate() override;
  void OnEnable() override;
  void OnDisable() override;
  void OnMoved() override;

  virtual void FindRenderers() = 0;  // once, also for what comes from a save
  virtual void Show(const Color& light) = 0;

  void MarkChanged();  // takes the light anew before it is drawn
  Color LightOfSources() const;
  // How a colour looks: the one place that says so.
  Color Lit(const Color& original, const Color& light) const {
    const Color lit = light * original;
    return lit + (original - lit) * Clamp01(selfLight);
  }

 private:
  bool _hasChanged = false;
};
