#include "engine/controls/ReadyPictures.h"

#include "engine/controls/Image.h"
#include "engine/drawing/Texture2D.h"

void KeepPicturesReady(const SceneObject* object) {
  for (const Image* image : object->AllBelow<Image>(Inactive::Include)) {
    if (image->sprite && image->sprite->texture) image->sprite->texture->staysReady = true;
  }
}
