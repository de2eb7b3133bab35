#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/controls/ScrollViewControl.h"
#include "framework/interaction/DraggableSocketHandler.h"
#include "town/characters/CharacterController.h"

// Somebody's picture in the strip of people, with a star for favourites. Pulled up, she comes to the finger;
// sideways it slides the strip.
class MenuCharacterElement : public Component, public IPointerDrag {
 public:
  static constexpr float duration = 0.3f;  // seconds, in which it fades, grows and shrinks
  static constexpr int drag_delta = 15;    // pixels; more of them upwards pull her out
  static constexpr int Spacing = 10;       // layout units beside the picture

  Event<MenuCharacterElement*> OnFavouriteSet, OnElementRemoved;
  Interogation<MenuCharacterElement*> CanInteractInterogation;  // else she stays in

  MAYBE Ref<DraggableSocketHandler> handler;
  int menuIndex = 0;  // the category
  bool favourite = false;
  MAYBE Ref<Image> captureImage;

  RUNTIME Ref<CharacterController> character;

  void Init(CharacterController* newCharacter, Sprite* favOnSprite, Sprite* favOffSprite);
  void Show();
  void SetFavorite(bool fav);
  void ToggleFavourite() { SetFavorite(!favourite); }

  void OnBeginDrag(const PointerEvent& event) override;
  void OnDrag(const PointerEvent& event) override;
  void OnEndDrag(const PointerEvent& event) override;

 private:
  void OnDestroy() override;

  Routine TakePicture();
  void CaptureCharacter();
  void SetFavouriteButton();
  void Select(const PointerEvent& event);

  STORED Ref<Button> _favouriteButton;  // its first child is the star that shines, its second the other one

  Ref<ScrollViewControl> _scrollRect;
  Vector2 _dragPoint;
  bool _isDragged = false;

 public:
  // Kept for files.
  KEPT_BEFORE(_favouriteButton) bool wasLeftHandUp = false, wasRightHandUp = false;
};
