/*
 * Fits controls to the shape of the screen in three independent ways. SafeAreaOffsetSize pads its
 * groups once, at the start, and slides the arrow after each loading of a room. SafeAreaPivot
 * places its control anew at each update, and ResizeUiBasedOnRatio works only when it is called.
 * Cutouts come in pixels and layouts in canvas units, so the scale factor of the canvas stands
 * between them.
 */
#include "framework/screens/WideScreens.h"

#include <limits>

#include "engine/controls/Rectangles.h"
#include "engine/device/Device.h"
#include "engine/drawing/Camera.h"
#include "engine/drawing/Screen.h"
#include "engine/tween/Tweens.h"
#include "framework/shell/ManagerRunner.h"

namespace {

constexpr float kScreenWidthTarget = 19;
constexpr float kScreenHeightTarget = 9;
constexpr float kOffsetMultiplier = 5.4f;  // layout units for each unit of the narrowest room
constexpr float kArrowTime = 0.3f;         // seconds
constexpr float kArrowPlace = 40;          // where the screen is not wide

}  // namespace

// The bound is about 2.11: 2400 x 1080 is wide with 2.22, 1920 x 1080 is not with 1.78.
bool SafeAreaOffsetSize::IsWide() { return Screen::Ratio() > kScreenWidthTarget / kScreenHeightTarget; }

void SafeAreaOffsetSize::OnStart() {
  auto* rooms = Find<RoomManager>();
  if (!rooms) return;
  // Comes before the test for a wide screen, because the arrow has a place on both kinds.
  rooms->OnRoomLoaded += {this, &SafeAreaOffsetSize::MoveFuelArrow};
  if (!IsWide()) return;
  float narrowest = std::numeric_limits<float>::infinity();
  for (const Room* room : rooms->Rooms) {
    if (room) narrowest = std::min(narrowest, room->RightLimit - room->LeftLimit);
  }
  // The fraction is cut off: a narrowest room of 18 units gives 97.2 and so a padding of 97.
  const int offset = int(narrowest * kOffsetMultiplier);
  for (VerticalLayoutGroup* group : _uiVerticalSafeAreaHolder) group->padding.left = offset;
  for (HorizontalLayoutGroup* group : _uiHorizontalSafeAreaHolder) group->padding.right = offset;
}

void SafeAreaOffsetSize::MoveFuelArrow() {
  if (!_fuelArrow) return;
  Tweens::Change(
      _fuelArrow.Get(), [](RectTransform& arrow) { return arrow.AnchoredPosition().x; },
      [](RectTransform& arrow, float x) {
        arrow.SetAnchoredPosition({x, arrow.AnchoredPosition().y});
      },
      IsWide() ? 0 : kArrowPlace, kArrowTime);
}

void SafeAreaPivot::UpdatePos() {
  auto* own = As<RectTransform>(transform);
  const Canvas* canvas = own ? Rectangles::GetRootCanvas(*own) : nullptr;
  if (!canvas) return;
  const Rect place = Rectangles::GetPixelRect(*own);
  const float width = float(Screen::Width());
  float left = 0, right = 0;  // what is taken away, in pixels
  for (const Rect& cutout : Device::Get().cutouts) {
    if (cutout.Max().y < place.y || cutout.y > place.Max().y) continue;
    // Only a cutout that touches a side counts. On a screen 2400 wide, one from 0 to 80 gives left
    // 80, and one from 2320 to 2399 gives right 80, since one missing pixel is forgiven.
    if (cutout.x <= 0) left = std::max(left, cutout.Max().x);
    if (cutout.Max().x + 1 >= width) right = std::max(right, width - cutout.x);
  }
  if (_pivotDirection == PivotDirection::AnchorLeft) {
    // From pixels to canvas units: 80 pixels at a scale factor of 2 are 40, and _distance is added
    // to that.
    Rectangles::MoveLeftInside(*own, left / canvas->ScaleFactor() + _distance);
  } else {
    Rectangles::MoveRightInside(*own, right / canvas->ScaleFactor() + _distance);
  }
}

float ResizeUiBasedOnRatio::Between(float ratio, float least, float most) const {
  // With ratios from 1 to 5, a ratio of 2 is a quarter of the way, so sizes from 100 to 300 give
  // 150.
  return Lerp(least, most, InverseLerp(minimumRation, maximumRatio, ratio));
}

void ResizeUiBasedOnRatio::ResizeElementWidth() {
  transformToScale->SetWidth(Between(Camera::Main()->Aspect(), minimumWidth, maximumWidth));
}

void ResizeUiBasedOnRatio::ResizeElementHeight() {
  transformToScale->SetHeight(Between(Screen::Ratio(), minimumHeight, maximumHeight));
}
