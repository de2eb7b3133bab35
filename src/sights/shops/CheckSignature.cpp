/*
 * Draws what the first finger does as lines on the paper, and tells listeners when the signing is
 * over. Putting the finger down cancels the pending end, and lifting it starts the shorter wait
 * anew. CleanBoard wipes the paper and, on request, starts the long wait that ends it without a
 * stroke.
 */
#include "sights/shops/CheckSignature.h"

#include "engine/controls/RectTransform.h"
#include "engine/drawing/Screen.h"
#include "engine/input/Touch.h"

namespace {

constexpr float kPatience = 10;                           // seconds, without a signature
constexpr float kShortestStroke = 0.01f, kHeard = 0.02f;  // units of the paper

}  // namespace

void CheckSignature::OnStart() {
  Prepare();
  canDraw = false;
  if (hideAtStart && !_isOpened) object->SetActive(false);
}

// Whoever opens the paper does so before it starts.
void CheckSignature::Prepare() {
  if (texture || !raw || !raw->texture) return;
  MakeTexture(raw->texture->width, raw->texture->height, raw->Rectangle()->Area().Size());
}

void CheckSignature::CleanBoard(bool countdown) {
  Prepare();
  ResetRendererAndGL(Color::kClear);
  if (!countdown) return;
  _isOpened = true;
  canDraw = false;
  CancelInvokes();
  Invoke(&CheckSignature::Finished, kPatience);
}

void CheckSignature::OnUpdate() {
  for (const Touch& touch : Touches::All()) {
    // A second finger would pull the line back and forth between the two.
    if (touch.finger != 0) continue;
    const Vector2 pen = GetScreenToViewPosition(touch.position);
    if (touch.phase == TouchPhase::Began) Press(pen);
    // Press has just set the old position to this one, so a new stroke starts with no line from
    // the last. Drawing before Release keeps the final movement.
    if (canDraw) Draw(pen);
    if (touch.IsOver()) Release();
  }
}

void CheckSignature::Press(Vector2 pen) {
  _oldPos = pen;
  canDraw = true;
  CancelInvoke(&CheckSignature::Finished);
}

void CheckSignature::Draw(Vector2 pen) {
  const float way = Distance(_oldPos, pen);
  if (way > kShortestStroke) SetupGraphicsAndDrawLine(_oldPos, pen, penWidth, penColor, true);
  if (drawSound && !drawSound->IsOn() && way > kHeard) drawSound->Execute();
  _oldPos = pen;
}

void CheckSignature::Release() {
  // If CleanBoard has cut a stroke short, lifting that finger must not start the short wait.
  if (!std::exchange(canDraw, false)) return;
  Switch(drawSound, false);
  Invoke(&CheckSignature::Finished, delay);
}

// The whole screen stands for the whole paper.
Vector2 CheckSignature::GetScreenToViewPosition(Vector2 pixels) const {
  return {pixels.x / float(Screen::Width()) * width, pixels.y / float(Screen::Height()) * height};
}
