#pragma once

#include "framework/actions/ActionAudioControl.h"
#include "sights/shops/RawImageDrawer.h"

// Paper to be signed: what a finger does anywhere on the screen shows on it. Some seconds after the last
// stroke it is done.
class CheckSignature : public RawImageDrawer {
 public:
  using SignatureEvent = Event<>;
  SignatureEvent OnFinished;

  bool canDraw = false;    // a finger is down
  float penWidth = 0.01f;  // half of it, as a part of the paper
  Color penColor = Color::kBlack;
  float delay = 4;          // seconds
  bool hideAtStart = true;  // unless somebody has opened it already
  MAYBE Ref<ActionAudioControl> drawSound;

  void CleanBoard(bool countdown);  // which ends it even if nobody signs

 private:
  void OnStart() override;
  void OnUpdate() override;
  void Prepare();
  void Press(Vector2 pen);
  void Draw(Vector2 pen);
  void Release();
  void Finished() { OnFinished(); }
  Vector2 GetScreenToViewPosition(Vector2 pixels) const;

  bool _isOpened = false;
  Vector2 _oldPos;
};
