#pragma once

#include "engine/objects/Routine.h"
#include "engine/physics/Rigidbody2D.h"
#include "framework/actions/ActionAudioControl.h"
#include "framework/actions/DataHolders.h"

class Nimbra1TreeMinigameMgr;
class Nimbra1TreeMinigameTileMgr;

// Where the climber lands, and what comes of it.
//
// A platform has a left and a right half, its first two children, and a DataHolderInt that says of both what
// they are. A cracked one has an ActionTransformCurves and particles for it.
class Nimbra1TreeMinigamePlatformMgr : public Component {
 public:
  enum Half { Sound = 0, Cracked = 1, Missing = 2 };

  std::vector<Ref<SceneObject>> platforms;          // templates: the second one is safe
  std::vector<Ref<SceneObject>> platformPositions;  // slots, see ComeDown; the platform is the first child
  Ref<Nimbra1TreeMinigameTileMgr> tileMgr;
  Ref<Nimbra1TreeMinigameMgr> mainMgr;
  float startPosOfTiles = 0;  // local height of the top
  int bottomIndex = 2;        // the step on which the climber is
  Ref<Rigidbody2D> character;
  MAYBE Ref<ActionAudioControl> crackedTileSound;

  void Begin();  // a game
  void ShiftTiles();
  void CheckTile();
  void HoldOn();                           // a cracked half breaks a second from now
  bool IsBetterNext(bool leftSide) const;  // where the next jump leads

 private:
  void OnStart() override { Begin(); }
  void PutPlatform(Transform* slot, SceneObject* kind);
  Routine Crack();
  void Fall();
  void StopFalling();

  RoutineHandle _crack;
  Ref<Transform> _cracked;  // the half below the climber
};
