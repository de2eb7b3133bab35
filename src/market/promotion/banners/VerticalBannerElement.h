#pragma once

#include "engine/animation/Animator.h"
#include "engine/controls/Button.h"
#include "market/promotion/catalogue/GroupLoader.h"
#include "market/promotion/catalogue/HostedPicture.h"

// A picture on the panel, which pops up when it is its turn.
class VerticalBannerPart : public Component {
 public:
  NOT_STORED Ref<Animator> _animator;
  NOT_STORED std::string _isVisibleKey = "IsVisible";
  NOT_STORED std::string _offsetKey = "Offset";  // any number from 0 to 1, so that not all move alike
  NOT_STORED Ref<Button> _button;
  NOT_STORED Ref<RawImage> _rawTexture;

  void SetVisible(bool visible) { _animator->SetBool(_isVisibleKey, visible); }
  // Hides the picture, and puts its top that far below the panel's. Answers where the next one may begin.
  float PlaceAt(float top);

  RUNTIME HostedPicture Picture;
};

// A game on the panel. A tap leads to it.
class VerticalBannerElement : public VerticalBannerPart {
 public:
  static constexpr char kIcon[] = "game_icon";  // an option of the game

  NOT_STORED Ref<SceneObject> _isFreeSceneObject;
  NOT_STORED std::string _isFreePropertyKey = "is_free";

  Task<> Setup(ResolvedGameInfo game, CrossPromoServices services);

 private:
  void OnStart() override;
  Customizer Place() const;

  ResolvedGameInfo _game;
  CrossPromoServices _services;
};
