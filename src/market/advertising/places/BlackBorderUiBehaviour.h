#pragma once

#include <vector>

#include "engine/controls/RectTransform.h"
#include "framework/identity/GuidComponent.h"

// Where a control stands without the band, and with it.
struct MovableUIInfo {
  bool ignoreXPos = true;  // the control keeps its x
  bool ignoreYPos = false;
  Vector3 defaultPosition{-20, -50, 0};
  Vector3 prefferedPosition{-20, -125, 0};
  Vector3 defaultScale{0.9f, 0.9f, 0.9f};
  Vector3 prefferedScale{0.9f, 0.9f, 0.9f};
};

struct MovableUI {
  MAYBE Ref<RectTransform> rectTransform;
  MovableUIInfo movableUIInfo;
};

// A control in another scene. While that scene is not loaded, the control is left alone.
struct MovableUIOtherScene {
  GuidReference sceneObjectRef;
  MovableUIInfo movableUIInfo;
};

// The band itself, and the controls that make room for it.
class BlackBorderUiBehaviour : public Component {
 public:
  Ref<SceneObject> blackBorderHolder;  // what is seen of it
  MAYBE Ref<RectTransform> mainMenuHolder;
  NOT_STORED MovableUIInfo movableUIMainMenuInfo;
  NOT_STORED std::vector<MovableUI> toMoveUIRectTransforms;
  NOT_STORED std::vector<MovableUIOtherScene> toMoveUIOtherSceneRectTransforms;

  void EnableUIBlackBorder() { Show(true); }
  void DisableUIBlackBorder() { Show(false); }

 private:
  void Show(bool isShown);
};
