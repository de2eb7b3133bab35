#pragma once

#include "engine/drawing/SpriteRenderer.h"
#include "framework/actions/modules/ActionModule.h"

class Room;

// What an effect on the colours of sprites needs: the sprite on its target or the first one below it, or all
// of them.
class ActionModuleSpriteRenderer : public ActionModule {
 public:
  bool recursive = false;
  bool forceInit = false;  // looks for them again at each run, also on the same target

 protected:
  void FindSprites(Transform* target);
  // Whether it is still where it was found.
  bool IsThere(const SpriteRenderer* sprite) const { return sprite && sprite->transform->IsBelow(_foundOn); }

  std::vector<Ref<SpriteRenderer>> sprites;

 private:
  Ref<Transform> _foundOn;
};

// Gives sprites another colour, once or again and again.
class ActionModuleSpriteTint : public ActionModuleSpriteRenderer {
 public:
  enum class Mode { ColorAndAlpha = 0, ColorOnly = 1, AlphaOnly = 2 };
  enum class LoopOptions { None = 0, Loop = 1, Yoyo = 2 };  // only Halt ends these

  Mode mode = Mode::ColorAndAlpha;
  LoopOptions loopOptions = LoopOptions::None;
  Color executeValue = Color::kGreen;
  Color revertValue = Color::kWhite;
  std::optional<ActionBasicProperty> actionBasicProperty;  // of the last run
  std::vector<Color> initialColors;                        // before the last Execute, one for each sprite

  void ResetRenderersColors();
  void SetDuration(float seconds) override;

 private:
  void Play(const Run& run) override;
  void End(bool isForward) override;
  void Stop(bool finish) override { StopOwn(finish); }
  void BeforeSave(Room* room) override;
  Color Goal(const SpriteRenderer* sprite, const Color& wanted) const;
};
