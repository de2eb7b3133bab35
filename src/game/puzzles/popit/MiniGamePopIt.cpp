#include "game/puzzles/popit/MiniGamePopIt.h"

#include "engine/objects/NamedCopy.h"
#include "engine/physics/Collider2D.h"
#include "framework/shell/InputManager.h"
#include "framework/shell/sound/SoundManager.h"
#include "framework/utility/ListExtensions.h"
#include "game/puzzles/frame/MiniGameManager.h"
#include "game/puzzles/popit/PopButton.h"

namespace {

constexpr float kFingertip = 0.01f, kBomb = 1.5f;  // world units, both ways

}  // namespace

void MiniGamePopIt::OnCreate() {
  auto* input = Find<InputManager>();
  input->pointerDown += {this, &MiniGamePopIt::OnPointerDown};
  input->pointerBackground += {this, &MiniGamePopIt::OnPointerMoved};
  input->pointerUp += {this, &MiniGamePopIt::OnPointerUp};
  SetBomb(false);
  SetSounds(false);
  _levelIndex = Find<MiniGameManager>()->GetCurrentMiniGameProgress();
  GoToNextLevel();
}

void MiniGamePopIt::GoToNextLevel() {
  if (_level) Destroy(_level->object);
  if (!At(levels, _levelIndex)) _levelIndex = 0;
  _level = NamedCopy(levels[_levelIndex].Get(), miniGameLevelParent);
  _level->OnSolved += {this, &MiniGamePopIt::EndLevel};
  LevelBegins();
}

void MiniGamePopIt::EndLevel(int buttons) {
  Win(buttons);
  _levelIndex = (_levelIndex + 1) % Count(levels);
  Find<MiniGameManager>()->SaveCurrentMiniGameProgress(_levelIndex);
}

// --- the finger ---

void MiniGamePopIt::OnPointerDown(Vector2 place, int finger) {
  if (_finger && _finger != finger) return;
  _finger = finger;
  _place = place;
  PopAlongTheWay(place);
}

void MiniGamePopIt::OnPointerMoved(Vector2 place, int finger) {
  if (_finger == finger) PopAlongTheWay(place);
}

void MiniGamePopIt::OnPointerUp(Vector2, int finger) {
  if (_finger == finger) _finger.reset();
}

// A quick finger passes several buttons between two frames.
void MiniGamePopIt::PopAlongTheWay(Vector2 place) {
  const Vector2 from = std::exchange(_place, place), way = place - from;
  if (!IsPlaying()) return;
  for (const Physics::Hit& hit : Physics::CastBox(from, {_touchSize, _touchSize}, 0, way, way.Length())) {
    auto* button = hit.collider->Get<PopButton>();
    if (!button) continue;
    button->Pop();
    SoundManager::Play(_popSound);
  }
}

// --- help ---

void MiniGamePopIt::SetBomb(bool isOn) { _touchSize = isOn ? kBomb : kFingertip; }

void MiniGamePopIt::SetRainbow(bool isOn) { _level->ShowRainbow(isOn); }

void MiniGamePopIt::SetSounds(bool isOn) {
  _popSound = isOn ? Random::Pick(randomPopSounds) : normalPopSound.Get();
}
