#pragma once

#include "framework/actions/modules/ActionModuleTransformRotation.h"
#include "framework/actions/modules/ModuleDraggableSnap.h"
#include "framework/shell/sound/LoopedSound.h"
#include "town/kitchen/LentStream.h"
#include "town/kitchen/LiquidItemBase.h"

class Socket;

// A cup, a jug, a basin: holds some of one liquid. Held over another one it leans there, tips and pours; held
// to a mouth it is drunk from. Machines fill and empty it.
class LiquidItem : public LiquidItemBase {
 public:
  bool shouldAutoChangeAmount = false;  // it fills or empties by itself, until it is full or empty
  float autoChangeAmountBy = 0;         // units per second, below 0 when it empties

  // --- how much is in it ---

  float Amount() const { return amount; }
  void SetAmount(float units);  // nearly full is full, and nearly empty is empty
  float Percent() const;        // from 0 to 1
  bool IsFull() const { return Percent() == 1; }
  bool IsEmpty() const { return Percent() == 0; }

  // All answer what came into it, below 0 what went out. What comes in mixes its colour with what is there.
  float ChangeAmount(float amountPerSecond, std::optional<Color> tint, bool force);  // in this frame
  float AddAmount(float units, bool force) { return ChangeAmountInternal(units, {}, force); }
  // In each frame, until nothing comes or goes any more. The colour has to last.
  Routine KeepChanging(float amountPerSecond, const Color* tint);

  void StartAutoChange(float amountPerSecond);
  void StartAutoFill() { StartAutoChange(pourSpeed); }
  void StartAutoEmpty() { StartAutoChange(-pourSpeed); }
  void StopAutoChange() { shouldAutoChangeAmount = false; }

  // --- what it does ---

  void StartDrinking(bool silent);
  void StopDrinking();
  void StopPouring();

  // --- how it looks ---

  void ChangeColor(Color newColor);
  Color GetColor() const { return currentColor; }
  SpriteRenderer* Surface() const;  // nullptr when it shows none
  void Refresh();                   // each frame does this

 private:
  void OnCreate() override;
  void OnStart() override;
  void OnUpdate() override { Refresh(); }
  void OnDestroy() override { _stream.End(); }

  float ChangeAmountInternal(float units, std::optional<Color> tint, bool force);
  void ShowColor();
  void ShowTop();

  void EnterSocket(Socket* socket);
  void ExitSocket(Socket* socket);
  void Hold();
  void Tip();
  void StandUp();
  void BeginPouring();
  bool Pour();
  void TakeStreamBack() { _stream.TakeBack(); }
  void ComeBack();

  Transform* Picture() const;
  Transform* Target() const { return _targetLiquid ? _targetLiquid->transform : nullptr; }

  ModuleDraggableSnap _snapModule;
  ActionModuleTransformRotation _rotateModule;
  LentStream _stream;
  Ref<LiquidItem> _targetLiquid;  // that it is held over, or pours into
  LoopedSound _flowing;           // while it pours or is drunk from
};
