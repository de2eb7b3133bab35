#pragma once

#include "game/albums/books/AlbumManager.h"
#include "game/albums/packs/CardPlaceHolder.h"
#include "game/albums/packs/PackHolder.h"
#include "game/albums/packs/PackSprite.h"

// Tears packs open, one at a time, and deals their cards. These are the player's from that moment on.
class PackOpenController : public Component {
 public:
  Ref<MainStickerAlbumController> mainStickerAlbumController;
  std::vector<Ref<CardPlaceHolder>> cardPlaceHolders;  // one for each card of a pack
  // What the first pack of a player holds, the last one first.
  std::vector<Ref<CardElementData>> tutorialCards;
  Ref<PackSprite> packSpriteHolder;
  Ref<PackHolder> packHolder;
  Ref<SceneObject> goToStickerBook;         // new cards fly to its first child
  MAYBE Ref<SceneObject> goToStickerBookX;  // another way there
  Ref<SceneObject> starCurrency;            // the Stars of others fly here
  AnimationCurve cardMovementY, cardMovementX, cardScale;
  float cardMovementSpeed = 1.2f, cardScaleSpeed = 1.2f;     // seconds, whatever the names say
  EngineEvent tutorialCardsEmptyed, tutorialFinishedAdding;  // the fixed cards are dealt, and turned
  Ref<AlbumManager> _albumManager;

  void PackOpenSetup();  // opens the next pack, if there is one
  void ShowPacks();      // clears the table, and shows the packs that wait
  Task<> GatherCards();  // sends away all that lie there

  // Which cards a pack holds. `draw` is a number from 0 to the sum of its chances.
  static AlbumElement::RarityType GetRarity(const PackInfoData* pack, float draw);

 private:
  void OnCreate() override;
  void OnDisable() override;
  void ResetAnimators() const;
  void ShowUIElements(bool areShown) const;
  bool Deal(CardPlaceHolder* holder, const PackInfoData* pack, bool isFirst);
  bool DealFixedCard(CardPlaceHolder* holder, bool isFirst);
  void CountFlipped();
  void FinishPack();
  bool MoveCard(CardPlaceHolder* holder) const;

  int _cardFlipCount = 0;
  bool _hasLastFixedCard = false;  // the open pack has it
  AnalyticsEventPipe _analytics;

 public:
  // Kept for files.
  KEPT_BEFORE(tutorialCardsEmptyed) EngineEvent onCardsRevealed;
};
