/*
 * Judges each piece that the board receives, and opens the way when three pictures are full. Judge
 * looks up the place with the piece's name, then locks the piece there or sends it back to the
 * chest. chestSocketCanAccept is shared with the keys: LockIn sets it, so a rejected piece still
 * counts as out and holds back the next one. The picture checks and OnStart both go by hasAccepted
 * of the places.
 */
#include "sights/music/MermaidSecondPuzzleGame.h"

#include "engine/physics/BoxCollider2D.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/SocketGuests.h"
#include "framework/utility/Debug.h"
#include "framework/utility/TextExtensions.h"
#include "framework/utility/space/SpriteTint.h"

namespace {

constexpr float kNearEnough = 0.3f;     // units
constexpr float kWallpaperTime = 0.5f;  // seconds

}  // namespace

void PutIntoChest(SocketHandlerBase* piece, Socket* from, Socket* chest) {
  const bool isOut = from->TryToRemove(piece, false, true), isIn = chest->TryToReceive(piece);
  Debug::LogCat(piece->Name(), " leaves ", from->Name(), ": ", isOut, ", into the chest: ", isIn);
  // A piece that has left its socket but was not received would belong nowhere, so it is dropped
  // at the chest.
  if (isOut && !isIn) piece->DropInFront(chest->zone);
}

void MermaidSecondPuzzleGame::OnStart() {
  puzzleSocket->onReceivedHandlerBase += {this, &MermaidSecondPuzzleGame::Judge};
  for (const SocketHandlerBase* piece : GuestsOf(*puzzleSocket)) {
    const auto* place = First(places, &TargetWithName::placeName, piece->Name());
    if (place && place->hasAccepted) piece->Get<Draggable>()->HoldFast(true);
  }
}

void MermaidSecondPuzzleGame::Judge(SocketHandlerBase* piece) {
  const auto place = std::ranges::find(places, piece->Name(), &TargetWithName::placeName);
  // A piece without a place of its name stays on the board, neither locked nor sent back.
  if (place == places.end()) return;
  if (CheckIfClose(place->targetPlace->Position(), piece->transform->Position())) {
    LockIn(piece, *place);
  } else {
    PutIntoChest(piece, puzzleSocket, chestSocket);
  }
}

bool MermaidSecondPuzzleGame::CheckIfClose(const Vector3& placePosition,
                                           const Vector3& pointerUpPosition) const {
  // Depth counts too: 0.2 aside and 0.25 in z make about 0.32, which is too far.
  const float distance = (placePosition - pointerUpPosition).Length();
  Debug::LogInfo(distance);
  return distance < kNearEnough;
}

// --- in its place ---

void MermaidSecondPuzzleGame::LockIn(SocketHandlerBase* piece, TargetWithName& place) {
  const Vector3 spot = place.targetPlace->Position();
  if (ParticleSystem* sparks = puzzlePower ? puzzlePower->GeneratedParticleSystem() : nullptr) {
    sparks->transform->SetPosition(spot);
    puzzlePower->Play();
  }
  piece->transform->SetPosition(spot);
  piece->Get<Draggable>()->HoldFast(true);
  chestSocketCanAccept = true;
  Switch(hand, false);
  // Must come before the checks below, which would otherwise miss the piece just placed.
  place.hasAccepted = true;

  // Quenna's pieces are called "qenna".
  const auto check = [&](bool& isDone, std::string_view picture, const char* message) {
    if (!CheckPuzzles(picture)) return;
    isDone = true;
    Debug::LogInfo(message);
  };
  check(vorrikDone, "vorrik", "Vorrik done!");
  check(mermaidDone, "mermaid", "Mermaid done!");
  check(quennaDone, "qenna", "Quenna done!");
  if (vorrikDone && mermaidDone && quennaDone) OpenWay();
}

// Whether a picture has places, and all of them are filled.
bool MermaidSecondPuzzleGame::CheckPuzzles(std::string_view picture) const {
  // Stays false when no place names the picture, so that an absent picture does not pass as
  // finished.
  bool hasPlaces = false;
  for (const TargetWithName& place : places) {
    if (!HasText(place.placeName, picture)) continue;
    if (!place.hasAccepted) return false;
    hasPlaces = true;
  }
  return hasPlaces;
}

void MermaidSecondPuzzleGame::OpenWay() {
  // Inactive objects are searched too, so the collider is found even on one of them.
  if (auto* way = teleporter->object->GetBelow<BoxCollider2D>(Inactive::Include)) way->SetEnabled(true);
  leftCharacterDoor->Execute();
  rightCharacterDoor->Execute();
  TintSprite(doneWallpaper, Color::kWhite, kWallpaperTime)->SetEase(Ease::Linear);
}
