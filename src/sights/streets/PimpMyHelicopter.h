#pragma once

#include "framework/actions/ActionSceneObjectAnimator.h"
#include "framework/actions/ActionSpriteTint.h"
#include "framework/interaction/Clickable.h"
#include "sights/streets/HelicopterStickers.h"

// Paints the big helicopter and chooses its stickers. A small one shows what would be. The device remembers
// the choice.
class PimpMyHelicopter : public Component {
 public:
  std::vector<Color> helicopterColors;
  std::vector<HelicopterStickers> bigHelicopterStickers;
  // As many of these.
  std::vector<Ref<Sprite>> smallHelicopterStickers;
  std::vector<Vector2> smallHelicopterStickerPositions;
  bool disableMiniHelicopter = true;  // when nothing is being chosen
  Ref<Clickable> applyButton, colorsButton, stickersButton, nextArrowButton, previousArrowButton;
  std::vector<Ref<SpriteRenderer>> bigPartsToColor, smallPartsToColor;
  Ref<SpriteRenderer> smallHelicopterSticker;
  Ref<SceneObject> miniHelicopter;
  MAYBE Ref<ActionSpriteTint> helicopterColorTinter;         // how quickly the paint changes
  MAYBE Ref<ActionSceneObjectAnimator> doorFront, doorBack;  // closed, open

  void LoadCustomizations();
  void SaveCurrentCustomizations() const;
  static void DeleteCustomizations();

  // For designers.
  void OpenDoorsEditor() { ShowDoors(1); }
  void CloseDoorsEditor() { ShowDoors(0); }

 private:
  STORED bool isChangingColor = false;
  STORED bool isChangingSticker = false;

  void OnStart() override;
  void ChooseColors() { ChangeMode(isChangingColor, isChangingSticker); }
  void ChooseStickers() { ChangeMode(isChangingSticker, isChangingColor); }
  void ShowNext() { Step(1); }
  void ShowPrevious() { Step(-1); }
  void ChangeMode(bool& wanted, bool& other);
  void Step(int direction);

  void ShowOnSmall() const;
  void ShowOnBig() const;
  void Paint(const std::vector<Ref<SpriteRenderer>>& parts) const;
  void ShowDoors(int state) const;

  int colorIndex = 0, stickerIndex = 0;
};
