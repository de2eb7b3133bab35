#pragma once

#include "game/progress/widgets/UIGainRewards.h"

// Lets Fuel fly for each sticker, where no AlbumManager does.
class AlbumFuelGainController : public Component {
 public:
  Ref<UIGainRewards> uIGainRewards;

 private:
  void OnCreate() override;
};
