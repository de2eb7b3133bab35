#include "game/progress/widgets/TileEffect.h"

#include "engine/drawing/Screen.h"
#include "engine/time/Time.h"

namespace {

constexpr int kTile = 100;  // pixels

}  // namespace

void TileEffect::OnStart() {
  image->uvRect.width = float(Screen::Width() / kTile);
  image->uvRect.height = float(Screen::Height() / kTile);
}

void TileEffect::OnUpdate() {
  image->uvRect.x += speedH * Time::Frame();
  image->uvRect.y += speedV * Time::Frame();
}
