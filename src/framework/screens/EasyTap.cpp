#include "framework/screens/EasyTap.h"

#include <array>

#include "engine/drawing/Screen.h"
#include "engine/time/Time.h"

namespace {

constexpr float kSecondTap = 0.4f;  // seconds in which it may still be meant for what opened the window

}  // namespace

// A window that is hidden may have no size.
void EasyTap::OnUpdate() { _secondsSeen = transform->Scale().x == 0 ? 0 : _secondsSeen + Time::Frame(); }

void EasyTap::OnPointerClick(const PointerEvent&) {
  if (_secondsSeen > kSecondTap) Press();
}

// A window leaves at least one corner of the screen free.
bool EasyTap::IsBehindWindow() const {
  const float right = float(Screen::Width() - 1), top = float(Screen::Height() - 1);
  const std::array<Vector2, 4> corners{{{}, {right, 0}, {0, top}, {right, top}}};
  return std::ranges::any_of(corners, [this](Vector2 corner) {
    const Graphic* front = Canvas::At(corner);
    return front && (front->object == object || front->object == button);
  });
}

bool EasyTap::IsOnButton() const {
  const auto* picture = button->Get<Graphic>();
  return picture && transform->Parent() == button->transform &&
         Canvas::At(picture->Rectangle()->AreaIn(nullptr).Center()) == picture;
}
