#pragma once

#include "engine/controls/AspectRatioControl.h"
#include "engine/controls/Button.h"
#include "engine/controls/TextComponent.h"
#include "engine/particles/ParticleSystem.h"
#include "game/albums/books/StickerResizer.h"

// A card from a pack. It lies face down until it is tapped; its front is a button that sends it away.
class CardPlaceHolder : public Component {
 public:
  struct VisualEffect {
    AlbumElement::RarityType rarityType = AlbumElement::RarityType::NONE;
    Color glowColor;
    std::vector<Ref<Image>> glowArray;                     // while it lies there
    std::vector<Ref<ParticleSystem>> cardParticleSystems;  // when it is turned
  };

  Ref<SceneObject> StarCountCounter;  // seen on a card that the player has already
  Ref<TextComponent> StarCountText;
  Ref<Button> MoveButton;
  Ref<TextComponent> InfoText;
  std::vector<VisualEffect> effects;  // only the one for the rarest cards counts
  Ref<Image> back, front, sticker;
  Ref<Button> flipButton;
  bool isDuplicate = false;
  Ref<StickerResizer> stickerResizer;

  void SetCard(const CardElementData* card, bool duplicate);
  void Clear();          // nothing lies here
  bool IsThere() const;  // not sent away yet
  bool IsSeen() const;   // turned long enough ago
  Transform* TakeOff();  // what flies away: the card, or the Stars that it is worth

 private:
  void OnCreate() override;
  void Celebrate();
  void ShowGlow(bool isShown);

  Vector3 _starPlace;
  bool _isRarest = false;
  double _turnTime = 0;

 public:
  // Kept for files.
  KEPT_BEFORE(isDuplicate) MAYBE Ref<AspectRatioControl> AspectRatioFitter;
};
