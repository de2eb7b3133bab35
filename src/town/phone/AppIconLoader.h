#pragma once

#include <optional>

#include "engine/drawing/Sprite.h"
#include "engine/objects/Task.h"

// How a fetched icon becomes a sprite.
struct IconProperty {
  float Width = 0, Height = 0;  // pixels of the texture that are used
  Vector2 Anchor;               // the pivot, as a fraction of them
  float PixelsPerUnit = 1;
};

// Fetches the icons of games, one at a time: a new request takes the place of the one before, which ends with
// none. So does whatever goes wrong.
class RUNTIME AppIconLoader {
 public:
  ~AppIconLoader() { Cancel(); }

  // All of the picture by default.
  Task<Ref<Sprite>> LoadIconAsync(int gameId, std::optional<IconProperty> iconProperty = {});
  void Cancel() { _request.Cancel(); }

 private:
  CancellationSource _request;
};
