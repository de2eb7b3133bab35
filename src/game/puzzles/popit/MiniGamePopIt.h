#pragma once

#include "engine/audio/AudioClip.h"
#include "game/puzzles/frame/FreemiumMinigameBase.h"
#include "game/puzzles/popit/MiniGamePopItLevel.h"

// Boards of buttons, which pop where a finger taps or slides. Only one finger counts: ten would be too quick.
class MiniGamePopIt : public FreemiumMinigameBase {
 public:
  std::vector<Ref<MiniGamePopItLevel>> levels;  // templates, in their order. After the last the first comes
  Ref<Transform> miniGameLevelParent;
  Ref<AudioClip> normalPopSound;
  std::vector<Ref<AudioClip>> randomPopSounds;

  void GoToNextLevel() override;

  // Called by power-ups.
  void SetBomb(bool isOn);  // a touch pops all around it
  void SetRainbow(bool isOn);
  void SetSounds(bool isOn);  // another sound, the same for all buttons

 private:
  void OnCreate() override;
  void OnPointerDown(Vector2 place, int finger);
  void OnPointerMoved(Vector2 place, int finger);
  void OnPointerUp(Vector2 place, int finger);
  void PopAlongTheWay(Vector2 place);
  void EndLevel(int buttons);

  Ref<MiniGamePopItLevel> _level;
  int _levelIndex = 0;
  Ref<AudioClip> _popSound;
  float _touchSize = 0;
  std::optional<int> _finger;  // that plays
  Vector2 _place;              // where it was last
};
