#pragma once

#include "game/albums/books/AlbumManager.h"

// The lock of an album. It springs open when the album before it has been paid for, and is seen doing so
// once.
class AlbumFirstAnimation : public Component {
 public:
  Ref<AlbumDataHolder> _albumDataHolder;  // kept for files, as the next one
  Ref<AlbumController> albumController;
  Ref<UIScreenController> uIScreenController;
  int albumNumber = 0;  // counted from 0
  Ref<AlbumManager> albumManager;
  Ref<ScrollSnapController> scrollSnapController;
  Ref<SceneObject> unlockAnimation;      // seen as long as the album is locked
  Ref<SceneObject> albumRevealTemplate;  // seen when it opens, beside the next one
  Ref<Transform> albumRevealParent;

  void FillReferences();

 private:
  void OnCreate() override;
  void ScrollToActivAlbum();
};
