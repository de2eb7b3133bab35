#pragma once

#include "engine/controls/LinearLayoutBase.h"
#include "framework/rooms/RoomManager.h"

// Keeps buttons away from the edges of a very wide screen, where hands and cameras are.
class SafeAreaOffsetSize : public Component {
 private:
  void OnStart() override;
  void MoveFuelArrow();
  static bool IsWide();

  STORED std::vector<Ref<VerticalLayoutGroup>> _uiVerticalSafeAreaHolder;      // at the left edge
  STORED std::vector<Ref<HorizontalLayoutGroup>> _uiHorizontalSafeAreaHolder;  // at the right edge
  STORED Ref<RectTransform> _fuelArrow;
};

// Keeps a control beside an edge of the screen, and out of what a camera takes away there.
class SafeAreaPivot : public Component {
 public:
  enum class PivotDirection { AnchorRight, AnchorLeft };

  NOT_STORED PivotDirection _pivotDirection = PivotDirection::AnchorRight;
  NOT_STORED float _distance = 0;  // from the edge, or from the camera

 private:
  void OnUpdate() override { UpdatePos(); }  // a device may be turned round at any moment
  void UpdatePos();
};

// Gives a control a size between two bounds, as the screen is between two shapes.
class ResizeUiBasedOnRatio : public Component {
 public:
  NOT_STORED float minimumRation = 1, maximumRatio = 5;  // width by height
  NOT_STORED float minimumWidth = 0, maximumWidth = 0;
  NOT_STORED float minimumHeight = 0, maximumHeight = 0;
  NOT_STORED Ref<RectTransform> transformToScale;

  void ResizeElementWidth();
  void ResizeElementHeight();

 private:
  float Between(float ratio, float least, float most) const;
};
