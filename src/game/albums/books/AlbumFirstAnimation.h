#pragma once

#include "game/albums/books/AlbumManager.h"

// The lock of an album. It springs open when the album before has given its prize; the child sees that once.
class AlbumFirstAnimation : public Component {
 public:
  MAYBE Ref<AlbumDataHolder> _albumDataHolder;  // kept for files, as the next one
  Ref<AlbumController> albumController;
  MAYBE Ref<UIScreenController> uIScreenController;
  int albumNumber = 0;  // kept for files
  Ref<AlbumManager> albumManager;
  Ref<ScrollSnapController> scrollSnapController;
  MAYBE Ref<SceneObject> unlockAnimation;  // the lock: gone once the album is open
  Ref<SceneObject> albumRevealTemplate;    // copied beside albumRevealParent when the album opens
  Ref<Transform> albumRevealParent;

  void FillReferences();

 private:
  void OnCreate() override;
  void ScrollToActivAlbum();
};
