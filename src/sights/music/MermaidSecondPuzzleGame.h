#pragma once

#include "engine/drawing/SpriteRenderer.h"
#include "framework/actions/ActionTransform.h"
#include "town/particles/ParticleSystemEntity.h"

class Socket;
class SocketHandlerBase;

// Three pictures, in pieces that come out of a chest one by one. On its own place a piece stays; from any
// other it flies back into the chest. With the last one a way opens.
class MermaidSecondPuzzleGame : public Component {
 public:
  struct TargetWithName {
    std::string placeName;  // of the piece that belongs here; it tells the picture, too
    Ref<Transform> targetPlace;
    bool hasAccepted = false;
  };

  MAYBE Ref<ActionTransform> hand;  // points at the board
  Ref<Socket> puzzleSocket;         // the board
  Ref<Socket> chestSocket;
  Ref<SpriteRenderer> doneWallpaper;  // gets its colours at the end
  Ref<ActionTransform> leftCharacterDoor, rightCharacterDoor;
  Ref<ActionTransform> teleporter;   // its collider is off until the way opens
  bool chestSocketCanAccept = true;  // no piece is out
  std::vector<TargetWithName> places;
  // Saves know two of the pictures by other words.
  NAMED("zephyraDone") bool vorrikDone = false;
  bool mermaidDone = false;
  NAMED("rosewildDone") bool quennaDone = false;
  MAYBE Ref<ParticleSystemEntity> puzzlePower;

 private:
  void OnStart() override;
  void Judge(SocketHandlerBase* piece);
  bool CheckIfClose(const Vector3& placePosition, const Vector3& pointerUpPosition) const;
  void LockIn(SocketHandlerBase* piece, TargetWithName& place);
  bool CheckPuzzles(std::string_view picture) const;
  void OpenWay();
};

// A piece slides into the chest, from the board or from where it was kept.
void PutIntoChest(SocketHandlerBase* piece, Socket* from, Socket* chest);
