#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/Text.h"
#include "game/progress/cards/PackInfoData.h"

// Gives a sticker.
class CheatButton : public Component {
 public:
  void SetupButton(CardElementData* card);
};

// A button for each sticker of one rarity.
class CheatCardButtonHolder : public Component {
 public:
  Ref<Text> title;
  Ref<Button> buttonModel;  // template, with a CheatButton
  Ref<Transform> buttonsHolder;

  void Show(AlbumElement::RarityType rarity, const std::vector<CardElementData*>& cards);
  void DestroyMe() { DestroyNow(object); }
};

// Adds packs of stickers to those that wait to be opened, or takes them all away.
class CheatPackController : public Component {
 public:
  Ref<Button> CommonPack, RarePack, URarePack, DestroyAll;
  std::vector<Ref<PackInfoData>> packInfoData;  // a kind for each of the first three buttons

  void DestroyAllPacks();

 private:
  void OnCreate() override;
};
