#pragma once

#include "engine/audio/AudioClip.h"
#include "engine/text/TextMesh.h"
#include "framework/interaction/Clickable.h"

class Rigidbody2D;

// An air hockey table. Its own colliders are the goals, on the left and on the right. As long as it is on,
// the view stays with it.
class AirHokey : public Component {
 public:
  Ref<Transform> puck;
  Ref<Clickable> TurnOn, TurnOff;
  Ref<TextMesh> leftScoreDisplay, rightScoreDisplay;  // hidden while it is off
  Ref<AudioClip> scoreSound;

  void TurnMachineOn();
  void TurnMachineOff();
  void ResetScore();
  void ResetPuck();  // serves
  void IncrementScoreForLeft() { ++_leftScore; }
  void IncrementScoreForRight() { ++_rightScore; }
  void UpdateScoreText();
  void TurnOnScore() { ShowScore(true); }
  void TurnOffScore() { ShowScore(false); }

 private:
  void OnStart() override;
  void OnContactBegin(const ContactReport& contact) override;
  Rigidbody2D* PlacePuck();
  void SetDrag(float drag) const;
  void ShowScore(bool isShown);
  void LockView() const;
  void FreeView() const;

  int _leftScore = 0, _rightScore = 0;
};
