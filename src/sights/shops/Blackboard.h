#pragma once

#include "engine/drawing/Sprite.h"
#include "engine/physics/BoxCollider2D.h"
#include "framework/actions/ActionAudioControl.h"
#include "framework/input/IBlocker.h"
#include "framework/input/IInput.h"
#include "sights/shops/RawImageDrawer.h"

class BlackboardChalk;

// Its present chalk follows the finger and writes. What is written is gone when the child leaves.
class Blackboard : public RawImageDrawer, public IInput, public IBlocker {
 public:
  struct Chalk {
    MAYBE Ref<BlackboardChalk> obj;
    Color color = Color::kWhite;
    float scale = 0.002f;   // half the width of its strokes, as a part of the board
    bool isSponge = false;  // it wipes with the board's colour
    Vector3 ogPos;          // where it lies, below its parent
  };

  Chalk currentChalk;
  int chalkOrder = 31;  // while it writes
  Color boardColor = Color::kBlack;
  int textureWidth = 0, textureHeight = 0;  // pixels
  MAYBE Ref<ActionAudioControl> writeSound, eraseSound;

  void Take(const Chalk& chalk);
  void CallYGoBack();  // the present chalk lies down again

  void PointerDown(Vector2 worldPosition, int pointerID, int pointerIndex) override;
  void PointerUp(Vector2 worldPosition, int pointerID, int pointerIndex, bool discarded) override;
  void PointerHold(Vector2 worldPosition, int pointerID, int pointerIndex) override;
  bool ShouldIgnoreBackground(Vector2, int, int) override { return true; }

  SortingGroup* GetSortingGroup() override;
  Collider2D* GetCollider() override { return _boxCollider; }
  bool CanBlock(IBlocker*) override { return true; }
  bool CanBeBlockedBy(const std::vector<IBlocker*>&) override { return true; }
  bool IsValidBlocker() override { return true; }

 private:
  void OnCreate() override { _boxCollider = Get<BoxCollider2D>(); }
  void OnStart() override;
  void OnDestroy() override;
  void Wipe() { ResetRendererAndGL(boardColor); }
  void HoldChalkAt(Vector2 place);
  void Write(Vector2 from, Vector2 to);

  Ref<BoxCollider2D> _boxCollider;
  Ref<Sprite> _sprite;
  std::optional<int> _finger;           // one writes at a time
  Vector2 _lastPosition;                // of the finger
  std::optional<Vector2> _oldPosition;  // where the chalk touches the board
  int origChalkOrder = 0;
  double _endTime = 0;  // of the last sound
};
