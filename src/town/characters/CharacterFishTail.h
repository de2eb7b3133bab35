#pragma once

#include "engine/maths/AnimationCurve.h"
#include "engine/physics/Rigidbody2D.h"
#include "town/characters/CharacterController.h"

class ContextMenu;

// A mermaid's tail in place of legs. Its wearer sinks slowly, and floats up and down where she stands; its
// fins wave. No room saves it: whoever gives tails to people does so anew.
class CharacterFishTail : public Component {
 public:
  // A fin. It has a place and a turn for a tail that hangs, and for one that is bent to sit.
  struct SpriteLayer {
    MAYBE Ref<SpriteRenderer> renderer;
    Vector2 offsetZero, offsetOne;
    float rotationZero = 0, rotationOne = 0;  // degrees
    AnimationCurve pattern;                   // of one wave, from 0 to 1
    float strength = 0, strengthOne = 0;      // degrees by which it waves
  };

  float baseOffset = 0.35f;  // world units by which she floats above the ground
  float hoverSpeed = 0.5f;
  float hoverHeight = 0.25f;
  MAYBE Ref<SpriteRenderer> mainRenderer;
  Ref<Sprite> mainSpriteZero, mainSpriteOne;
  std::vector<SpriteLayer> layers;

  bool Equiped() const { return _wearer != nullptr; }
  // It has to hang below the first child of its wearer, which floats with it.
  void EquipAndSetup(CharacterController* wearer, float underwaterGravity);
  void UnequipAndDestroy();

 private:
  void OnCreate() override;
  void OnUpdate() override;
  void OnDestroy() override { LetGo(); }

  void LetGo();
  void ListenToOutfits(bool listen, const CharacterController* wearer);
  void OutfitReceiving(SocketHandlerBase* item);
  void OutfitRemoved(SocketHandlerBase* item);
  void BodyStateChange();
  void PointerDrag();
  void PointerUp() { _isDragged = false; }
  void Landed();
  void Wave(float cycle) const;
  Transform* Body() const { return transform->Parent(); }

  Ref<CharacterController> _wearer;
  Ref<ContextMenu> _menu;
  float _gravityBefore = 1, _dragBefore = 0;
  bool _isHovering = false;
  bool _isDragged = false;
};
