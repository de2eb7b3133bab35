#pragma once

#include "engine/objects/Routine.h"
#include "engine/physics/BoxCollider2D.h"
#include "framework/interaction/Clickable.h"
#include "framework/interaction/SocketHandlerBase.h"
#include "town/characters/Outfit.h"
#include "town/components/Scrollable.h"
#include "town/particles/ParticleSystemEntity.h"

class Socket;

// Dyes the clothes in it, or prints another pattern on them. That needs a layer whose name has "sticker" in
// it.
class Nimbra1ClothMachine : public Component {
 public:
  MAYBE Ref<Socket> torsoSocket;
  Ref<BoxCollider2D> stickerButtonCollider;   // of the button for patterns
  Ref<Transform> colorSelect, patternSelect;  // what there is to choose from: one is shown at a time
  Ref<Transform> buttonGlow;                  // marks what was chosen last
  MAYBE Ref<ParticleSystemEntity> particleEntity, particleEntityPattern;
  Ref<SpriteRenderer> colorButton, patternButton;
  Ref<SpriteRenderer> blockSticker;  // over that button while nothing can be printed
  std::vector<Ref<Sprite>> patterns;
  std::vector<Ref<Sprite>> patternsFolded;  // the same ones, for clothes that lie about
  int patternsInRow = 0;                    // of the Scrollable below patternSelect
  bool isPattern = false;
  Color currentColor;  // transparent: none was chosen
  int currentIndex = 0;

  void SelectColors() { Select(false); }
  void SelectPatterns() { Select(true); }
  void ChangeColor(SpriteRenderer* swatch);  // with a DataHolderColor
  void ChangeColor(Color color, Transform* target);
  void ChangePatternIndex(int index);  // on the page that is shown
  void SelectNextPattern() { StepPattern(1); }
  void SelectPrevPattern() { StepPattern(-1); }
  void SelectNextColor() {}  // kept for content
  void SelectPrevColor() {}

  void MakeChange();
  void ChangeClothColor(Color color);
  void ChangePattern(int index);
  void PlayParticle();

  void OnReceive() { OfferPatterns(HasPattern()); }
  void OnRemove() { OfferPatterns(false); }
  bool HasPattern() const;

 private:
  void OnStart() override;
  void Received(SocketHandlerBase*) { OnReceive(); }
  void ShowPatterns();
  void Select(bool patternsToo);
  void OfferPatterns(bool isOffered);
  void StepPattern(int step);
  void Mark(Transform* target);
  std::vector<Outfit*> Outfits() const;
  Routine PutOnAgain(std::vector<Ref<Outfit>> outfits);

  Ref<Scrollable> _scroll;
  int _patternCount = 0;  // to choose from

 public:
  // Kept for files.
  KEPT_BEFORE(colorSelect) MAYBE Ref<Clickable> colorClickable;
};
