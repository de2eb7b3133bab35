/*
 * Removes an album's lock when the albums are shown and the album is no longer INACTIVE, and moves
 * the row to it if it is open but not yet completed. The reveal is copied once, which Settings
 * remembers across sessions.
 */
#include "game/albums/books/AlbumFirstAnimation.h"

#include "engine/device/Settings.h"
#include "engine/objects/NamedCopy.h"

void AlbumFirstAnimation::FillReferences() {
  if (!albumController) albumController = Get<AlbumController>();
  if (!albumManager) albumManager = object->GetAbove<AlbumManager>(Inactive::Include);
  if (!scrollSnapController) scrollSnapController = object->GetAbove<ScrollSnapController>(Inactive::Include);
}

void AlbumFirstAnimation::OnCreate() {
  albumManager->OnAlbumsShown += {this, &AlbumFirstAnimation::ScrollToActivAlbum};
}

void AlbumFirstAnimation::ScrollToActivAlbum() {
  const auto state = albumController->State();
  if (!unlockAnimation || state == AlbumData::AlbumStates::INACTIVE) return;
  // Emptying the reference makes later calls return at the check above.
  Destroy(std::exchange(unlockAnimation, nullptr));
  if (state == AlbumData::AlbumStates::ACVTIVE) {
    scrollSnapController->scrollPosition = albumController->scrollPosition;
  }
  const std::string revealed = "album" + std::to_string(albumController->albumIdentifier->index);
  // The key itself counts, not its value: index 2 gives "album2".
  if (Settings::Has(revealed)) return;
  Settings::SetInt(revealed, 0);
  NamedCopy(albumRevealTemplate.Get(), albumRevealParent->Parent());
}
