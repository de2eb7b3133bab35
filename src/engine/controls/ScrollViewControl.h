#pragma once

#include "engine/controls/Scrollbar.h"

class ScrollRectEvent : public EngineEventOf<Vector2> {};

// Shows a part of something larger, which fingers drag about. What lies outside of the viewport is cut off.
class ScrollViewControl : public Component, public IPointerDrag {
 public:
  enum class MovementType { Unrestricted, Elastic, Clamped };
  enum class ScrollbarVisibility { Permanent, AutoHide, AutoHideAndExpandViewport };

  NAMED("m_Content") Ref<RectTransform> content;
  NAMED("m_Horizontal") bool horizontal = true;
  NAMED("m_Vertical") bool vertical = true;
  NAMED("m_MovementType") MovementType movementType = MovementType::Elastic;
  NAMED("m_Elasticity") float elasticity = 0.1f;  // seconds that it takes to come back
  NAMED("m_Inertia") bool inertia = true;
  NAMED("m_DecelerationRate") float decelerationRate = 0.135f;  // what is left of its speed after a second
  NAMED("m_Viewport") Ref<RectTransform> viewport;              // its own rectangle unless set
  NAMED("m_HorizontalScrollbar") Ref<Scrollbar> horizontalScrollbar;
  NAMED("m_VerticalScrollbar") Ref<Scrollbar> verticalScrollbar;
  NAMED("m_HorizontalScrollbarVisibility") ScrollbarVisibility horizontalVisibility = {};
  NAMED("m_VerticalScrollbarVisibility") ScrollbarVisibility verticalVisibility = {};
  NAMED("m_HorizontalScrollbarSpacing") float horizontalSpacing = 0;  // from the viewport, when that expands
  NAMED("m_VerticalScrollbarSpacing") float verticalSpacing = 0;
  NAMED("m_OnValueChanged") ScrollRectEvent onValueChanged;  // with the new normalised position

  RUNTIME Vector2 velocity;  // layout units per second

  // How much of the hidden part lies to the left and below, 0..1.
  Vector2 NormalizedPosition() const;
  void SetNormalizedPosition(Vector2 position);
  void SetHorizontalPosition(float position) { SetNormalizedPosition({position, NormalizedPosition().y}); }
  void SetVerticalPosition(float position) { SetNormalizedPosition({NormalizedPosition().x, position}); }

  bool IsDragging() const { return _isDragging; }
  RectTransform* Viewport() const;

  void OnBeginDrag(const PointerEvent& event) override;
  void OnDrag(const PointerEvent& event) override;
  void OnEndDrag(const PointerEvent& event) override;

 private:
  void OnCreate() override;
  void OnEnable() override;
  void OnLateUpdate() override;
  void OnDisable() override;

  Rect ContentArea() const;
  Vector2 WayBack(Vector2 movement = {}) const;
  void Move(Vector2 movement);
  void Drift(float seconds);
  void ShowScrollbars();

  bool _isDragging = false;
  int _finger = 0;
  Vector2 _fingerStart, _contentStart;
  Vector2 _lastPosition;

 public:
  // Kept for files.
  KEPT_BEFORE(viewport) NAMED("m_ScrollSensitivity") float scrollSensitivity = 1;
};
