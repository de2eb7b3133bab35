#pragma once

#include "engine/controls/Button.h"
#include "framework/screens/WorkingBehaviour.h"
#include "framework/services/translation/TranslatedText.h"
#include "market/promotion/catalogue/GameCycle.h"
#include "market/promotion/catalogue/GroupLoader.h"
#include "market/promotion/catalogue/PictureSlots.h"

// The band on top of the page: one game after the other, with what it is about. Only those that are not on
// this device.
class PromotionScreenHeader : public WorkingBehaviour {
 public:
  NOT_STORED Ref<Button> _button;
  NOT_STORED float _changeDisplayedGameDelay = 4;    // seconds
  NOT_STORED std::vector<AnimationEntry> _entries;   // each for a wide picture and an icon
  MAYBE NOT_STORED Ref<Animator> _gameInfoAnimator;  // hides the texts while they change
  MAYBE NOT_STORED Ref<Text> _titleText;
  MAYBE NOT_STORED Ref<TranslatedText> _translatedDescriptionText;
  MAYBE NOT_STORED Ref<SceneObject> _isFreeSceneObject;
  MAYBE NOT_STORED Ref<Animator> _isFreeSceneObjectAnimator;
  // Options of the group.
  NOT_STORED std::string _randomizeItemsPropertyKey = "randomize_order";
  NOT_STORED std::string _orderNewGames = "order_new";
  // Options of a game.
  NOT_STORED std::string _titlePropertyKey = "game_name";               // or the key of one
  NOT_STORED std::string _descriptionPropertyKey = "self_description";  // the key of a text
  NOT_STORED std::string _isFreePropertyKey = "is_free";
  NOT_STORED std::string _newGamePropertyKey = "new_game";

  // Set before it starts.
  RUNTIME CrossPromoServices Services;
  RUNTIME AppConfigTracker::GroupPointer Group;

 private:
  void OnStart() override;
  void OnEnable() override { IterateGames(); }
  void OnDisable() override;
  Task<> Load();
  void IterateGames();
  Task<bool> ShowGame(ResolvedGameInfo game);
  void ShowTexts(const std::shared_ptr<const GameInfo>& game);
  void ShowIsFree(const GameInfo& game);
  Routine ChangeTexts(std::shared_ptr<const GameInfo> game);

  GameCycle _cycle;
  PictureSlots _slots{_entries};
};
