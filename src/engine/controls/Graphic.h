#pragma once

#include "engine/controls/RectTransform.h"
#include "engine/drawing/DrawList.h"
#include "engine/drawing/Material.h"
#include "engine/objects/EngineEvent.h"

// A control that can be seen and touched.
class Graphic : public Component {
 public:
  NAMED("m_Material") Ref<Material> material;
  STORED_LAST NAMED("m_Color") Color color = Color::kWhite;
  STORED_LAST NAMED("m_RaycastTarget") bool isTouchable = true;  // else fingers reach what lies behind it
  // Left, bottom, right and top edges where no finger counts.
  STORED_LAST NAMED("m_RaycastPadding") Vector4 touchPadding;

  RectTransform* Rectangle() const { return static_cast<RectTransform*>(transform); }

  // What its colour is multiplied with, for a while or for good: how buttons answer.
  void SetTint(const Color& tint, float seconds = 0);
  Color Tint() const;

  virtual bool IsTouched(Vector2 pixels) const;
  Rect TouchArea() const;  // in pixels, around all of it

  // For whoever draws it: its own colour is multiplied with the light.
  virtual void Draw(DrawList& list, const Color& light) const = 0;

 protected:
  void OnCreate() override;

  Affine2 OnScreen() const;
  // A part of a picture that fills an area: its corners count 0..1 in the area and in the picture alike.
  // Without a texture it has just its colour.
  void DrawPart(DrawList& list, Color32 shade, const Rect& area, const TextureArea& picture = {},
                const std::array<Vector2, 4>& corners = {{{0, 0}, {1, 0}, {1, 1}, {0, 1}}}) const;

 private:
  Color _tint = Color::kWhite;
  Color _oldTint = Color::kWhite;
  double _tintStart = 0;
  float _tintSeconds = 0;
};

class CullStateChangedEvent : public EngineEventOf<bool> {};

// Kept for files: what lies outside of a scroll view is cut off whatever these say.
class MaskableGraphic : public Graphic {
 public:
  STORED_LAST NAMED("m_Maskable") bool isMaskable = true;
  STORED_LAST NAMED("m_OnCullStateChanged") CullStateChangedEvent onCullStateChanged;
};
