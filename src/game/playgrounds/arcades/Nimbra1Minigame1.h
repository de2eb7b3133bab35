#pragma once

#include "engine/controls/Text.h"
#include "engine/text/TextMesh.h"
#include "framework/actions/ActionAudioControl.h"
#include "framework/navigation/RoomNavigator.h"
#include "framework/shell/MiniGameBase.h"
#include "town/movement/ObjectDrag.h"

// On somebody who flies, and whom the child drags up and down. The town rushes past, in pieces that come
// again and again, until he touches something in the layer L_FLOOR.
class Nimbra1Minigame1 : public MiniGameBase {
 public:
  MAYBE Ref<Transform> gameLevel;  // above all pieces
  float speed = 0;                 // units a second: below 0 they come from the right
  std::vector<Ref<Transform>> allTiles;
  Ref<Room> living, kidsRoom;    // from which the child may have come
  float tileSize = 0;            // width of a piece
  int startTileNum = 0;          // how many are shown at a time. allTiles needs one more for a change
  Ref<Transform> tileRemovePos;  // a piece that has passed it leaves
  Ref<Transform> playerPos;      // where each flight begins
  Ref<TextMesh> scoreText, highScoreText;
  std::vector<Ref<ActionAudioControl>> sounds;  // that end with a flight
  Ref<ActionAudioControl> endGameSound, highScoreSound;
  MAYBE Ref<ActionAudioControl> bgSound;
  Ref<Transform> endScreen;
  bool isDead = false;
  Ref<Text> currentScore;
  Ref<RoomNavigator> roomNavigator;  // the way out
  Ref<Transform> endScreenBG;

  void StartGame() override { ResetGame(); }
  void StopGame(int score, int highScore) override { MiniGameBase::StopGame(score, highScore); }
  void ResetGame();  // to the start, where the flyer waits for StartMove
  void StartMove() { _canMove = IsPlaying; }
  void StopMove() { _canMove = false; }
  void HideEndScreen() { ShowEndScreen(false); }
  void Died();

  void PlaceNewTile(int i, bool force);
  void RemoveTile();  // the first one

 private:
  void OnCreate() override;
  void OnStart() override;
  void OnUpdate() override;
  void OnTriggerEnter(const ContactReport& contact) override;
  void OnDestroy() override;

  Transform* GenerateNewTile(int i, bool force) const;
  void Park(Transform* tile);
  void LetDrag(bool isAllowed);
  void ShowEndScreen(bool isShown);
  void PlayHighScoreSound();

  Ref<ObjectDrag> _drag;
  std::vector<Ref<Transform>> _tiles;  // that can be seen, from left to right
  float _minXPos = 0, _tileOffset = 0;
  int _score = 0, _highscore = 0;
  bool _canMove = false;
};
