#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/Text.h"
#include "framework/screens/WorkingBehaviour.h"
#include "framework/utility/TimeSlicer.h"
#include "market/promotion/catalogue/GroupLoader.h"
#include "market/promotion/catalogue/HostedPicture.h"

// A game on the page. A tap leads to it.
class PromotionScreenGameElement : public WorkingBehaviour {
 public:
  NOT_STORED Ref<RawImage> _rawImage;
  NOT_STORED Ref<Button> _button;
  MAYBE NOT_STORED Ref<SceneObject> _isFreeSceneObject;
  MAYBE NOT_STORED Ref<SceneObject> _isInstalledSceneObject;
  MAYBE NOT_STORED Ref<SceneObject> _noInternetSceneObject;  // shown when the game could not be loaded
  MAYBE NOT_STORED Ref<Text> _titleText, _descriptionText;
  // Options of the game.
  NOT_STORED std::string _isFreePropertyKey = "is_free";
  NOT_STORED std::string _gameNamePropertyKey = "game_name";
  NOT_STORED std::string _gameDescriptionPropertyKey = "game_description";

  // Loads the game as soon as `slicer` gives it its turn.
  Task<> Initialize(TimeSlicer* slicer, CrossPromoServices services, AppConfigTracker::GroupPointer group,
                    const GameInfoReference* reference);

 private:
  void OnStart() override;
  Task<bool> Load(AppConfigTracker::GroupPointer group, const GameInfoReference* reference);
  void Describe(const GameInfo& game);
  Routine ReportWhenSeen();
  Customizer Place() const;

  CrossPromoServices _services;
  std::optional<ResolvedGameInfo> _game;
  HostedPicture _icon;
};
