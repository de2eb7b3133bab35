#pragma once

#include "engine/objects/Task.h"
#include "game/progress/cards/AlbumData.h"

// The books on the screen of albums, as the rooms below them know them.
class AlbumManagerBase : public Component {
 public:
  virtual const AlbumDataHolder* GetDataHolder() const = 0;
  virtual Task<> ActivateCorectAlbum(const CardElementData* card) = 0;  // over when its album is in view
};
