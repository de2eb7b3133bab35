/*
 * Moves gameLevel past a flyer that the child drags, and turns the distance into points. ResetGame
 * lays out the first pieces and waits; StartMove then lets OnUpdate shift the level, count and
 * swap pieces. A touch of the floor layer leads to Died, which ends the flight, shows the end
 * screen and may store a record. `_tiles` holds the pieces in use in the order of placing, and
 * `_tileOffset` is where the next one goes, measured within gameLevel.
 */
#include "game/playgrounds/arcades/Nimbra1Minigame1.h"

#include "engine/device/Settings.h"
#include "engine/input/Keys.h"
#include "engine/objects/Layers.h"
#include "engine/physics/ContactReport.h"
#include "engine/time/Random.h"
#include "engine/time/Time.h"
#include "framework/utility/ListExtensions.h"
#include "framework/utility/space/LayerMaskNames.h"
#include "game/playgrounds/arcades/ArcadeGames.h"

namespace {

constexpr const char* kFlightRecord = "supermanhighscore";
constexpr float kPointsAUnit = 10;
constexpr int kMostPoints = 99999;
constexpr float kParkedTile = 100;           // height of a piece that is not in use
constexpr float kFlightFanfareDelay = 0.8f;  // seconds

}  // namespace

// A flight that a save has cut off is over: nobody holds the flyer any more.
void Nimbra1Minigame1::OnCreate() { isDead |= std::exchange(IsPlaying, false); }

void Nimbra1Minigame1::OnStart() {
  if (isDead) ShowEndScreen(true);
  Switch(bgSound, true);
  LeadBack(roomNavigator, living, kidsRoom);
  _drag = Get<ObjectDrag>();
  _highscore = Settings::GetInt(kFlightRecord);
  _minXPos = tileRemovePos->Position().x;
}

void Nimbra1Minigame1::OnDestroy() { StopIfPlaying(*this, _score, _highscore); }

// --- a flight ---

void Nimbra1Minigame1::ResetGame() {
  // Comes before the score is cleared, so that a flight broken off is still reported with its own
  // points.
  StopIfPlaying(*this, _score, _highscore);
  HideEndScreen();
  MiniGameBase::StartGame();
  isDead = _canMove = false;
  _score = 0;
  ShowNumber(currentScore, _score);
  LetDrag(true);
  const Vector3 start = playerPos->Position();
  transform->SetPosition({start.x, start.y, transform->Position().z});

  // The points are read from this x, so putting it back to 0 is what restarts the count.
  if (gameLevel) gameLevel->SetLocalPosition({0, gameLevel->LocalPosition().y, gameLevel->LocalPosition().z});
  for (Transform* tile : allTiles) Park(tile);
  _tiles.clear();
  _tileOffset = 0;
  // Needs `_tiles` empty, or the draw would leave out pieces of the last flight. With a tileSize
  // of 20 they stand at 0, 20, 40 and so on.
  for (int i = 0; i < startTileNum; ++i) PlaceNewTile(i, i < 2);
}

void Nimbra1Minigame1::OnUpdate() {
  if (isDead && Keys::WentDown(Key::Space)) ResetGame();
  if (!_canMove || isDead || !gameLevel) return;
  const float way = std::abs(gameLevel->LocalPosition().x);
  // At x = -12.34 the way is 12.34 and the score 123. The lower limit gives 1 point as soon as the
  // flight moves.
  _score = std::clamp(int(way * kPointsAUnit), 1, kMostPoints);
  ShowNumber(currentScore, _score);
  gameLevel->Move({speed * Time::Frame(), 0, 0});
  if (_tiles.empty() || _tiles.front()->Position().x >= _minXPos) return;
  // Removed first, so this piece counts as free again when the next one is drawn, and the number
  // in use stays the same.
  RemoveTile();
  PlaceNewTile(0, false);
}

void Nimbra1Minigame1::OnTriggerEnter(const ContactReport& contact) {
  if (IsPlaying && contact.object->layer == Layers::Find(LayerMaskNames::L_FLOOR)) Died();
}

void Nimbra1Minigame1::Died() {
  if (isDead) return;
  isDead = true;
  ShowNumber(scoreText, _score);
  endGameSound->Execute();
  // Runs before KeepRecord, so listeners get the score beside the record that stood until now.
  StopIfPlaying(*this, _score, _highscore);
  for (ActionAudioControl* sound : sounds) sound->Revert();
  ShowEndScreen(true);
  LetDrag(false);
  if (KeepRecord(kFlightRecord, _score, _highscore)) {
    Invoke(&Nimbra1Minigame1::PlayHighScoreSound, kFlightFanfareDelay);
  }
  ShowNumber(highScoreText, _highscore);
}

void Nimbra1Minigame1::PlayHighScoreSound() { highScoreSound->Execute(); }

void Nimbra1Minigame1::LetDrag(bool isAllowed) {
  if (_drag) _drag->moveX = _drag->moveY = isAllowed;
}

void Nimbra1Minigame1::ShowEndScreen(bool isShown) {
  endScreen->object->SetActive(isShown);
  endScreenBG->object->SetActive(isShown);
}

// --- the town below ---

void Nimbra1Minigame1::PlaceNewTile(int i, bool force) {
  Transform* tile = GenerateNewTile(i, force);
  // Without a free piece `_tileOffset` stays, so the next one placed leaves no gap.
  if (!tile) return;
  _tiles.emplace_back(tile);
  tile->SetLocalPosition({_tileOffset, 0, tile->LocalPosition().z});
  _tileOffset += tileSize;
}

// Each flight begins with the same pieces (`force`). After them comes any that is not in use.
Transform* Nimbra1Minigame1::GenerateNewTile(int i, bool force) const {
  if (force) {
    const Ref<Transform>* tile = At(allTiles, i);
    return tile ? tile->Get() : nullptr;
  }
  std::vector<Ref<Transform>> free = allTiles;
  std::erase_if(free, [this](const Ref<Transform>& tile) { return Contains(_tiles, tile); });
  return Random::Pick(free);
}

void Nimbra1Minigame1::RemoveTile() {
  if (_tiles.empty()) return;
  Park(_tiles.front());
  _tiles.erase(_tiles.begin());
}

void Nimbra1Minigame1::Park(Transform* tile) {
  tile->SetLocalPosition({tile->LocalPosition().x, kParkedTile, tile->LocalPosition().z});
}
