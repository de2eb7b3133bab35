#pragma once

#include "engine/tween/Tween.h"
#include "framework/actions/ActionAudioControl.h"
#include "framework/interaction/Clickable.h"
#include "framework/interaction/QuickTaps.h"

class Socket;

// Plays the chosen record for a coin. Whoever stops it, or chooses another one while it plays, pays again.
class JukeBox : public Component {
 public:
  Ref<Clickable> rightArrow, leftArrow, buttonToggle;
  std::vector<Ref<AudioClip>> audioClips;     // one for each record
  float leftRotation = 0, rightRotation = 0;  // degrees from one record to the next
  Ref<Transform> cdsTransform;                // all records
  Ref<Socket> coinSocket;
  Ref<ActionAudioControl> actionAudioControl;
  int audioIndex = 0;
  bool isCanPlay = false;  // somebody has paid
  FrameworkEvent isOn, isOff;

  void TransformExecuteEnd();  // the coin has come to its place
  void StartMusic();
  void StopMusic();

 private:
  void OnCreate() override;
  void OnStart() override;
  void Toggle();
  void TurnLeft() { Turn(-1, leftRotation); }
  void TurnRight() { Turn(1, rightRotation); }
  void Turn(int step, float degrees);
  AudioClip* Record() const;  // the chosen one
  void SetPaid(bool isPaid);

  QuickTaps _taps;
  TweenHandle _turn;
};
