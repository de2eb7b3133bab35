#pragma once

#include "engine/controls/Button.h"
#include "market/promotion/catalogue/GroupLoader.h"
#include "market/promotion/catalogue/HostedPicture.h"

// A page of the gallery: a large picture of a game, and a button that leads there.
class CarouselScreenElement : public Component {
 public:
  NOT_STORED std::string _abTextureProperty = "carousel_banner";
  NOT_STORED Ref<Button> _button;
  NOT_STORED Ref<RawImage> _rawImage;

  void Setup(const CrossPromoServices& services, const ResolvedGameInfo& game);
  void ReportOnce();  // that it was seen

 private:
  void OnStart() override;
  Customizer Place() const;

  CrossPromoServices _services;
  ResolvedGameInfo _game;
  HostedPicture _picture;
  bool _isReported = false;
};

// Leads to a page, and tells whether that is seen.
class CarouselTabItem : public Component {
 public:
  NOT_STORED Ref<SceneObject> _activeSceneObject;
  NOT_STORED Ref<Button> _button;
};
