#pragma once

#include "game/albums/books/AlbumManager.h"

// The lock of an album. It springs open when the album before has given its prize; the child sees that once.
class AlbumFirstAnimation : public Component {
 public:
  Ref<AlbumController> albumController;
  Ref<AlbumManager> albumManager;
  Ref<ScrollSnapController> scrollSnapController;
  MAYBE Ref<SceneObject> unlockAnimation;  // the lock: gone once the album is open
  Ref<SceneObject> albumRevealTemplate;    // copied beside albumRevealParent when the album opens
  Ref<Transform> albumRevealParent;

  void FillReferences();

 private:
  void OnCreate() override;
  void ScrollToActivAlbum();

 public:
  // Kept for files.
  KEPT_BEFORE(albumController) MAYBE Ref<AlbumDataHolder> _albumDataHolder;
  KEPT_BEFORE(albumManager) MAYBE Ref<UIScreenController> uIScreenController;
  KEPT_BEFORE(albumManager) int albumNumber = 0;
};
