/*
 * Draws a sprite, or a plain colour without one, into the control's rectangle and can test touches
 * against its pixels. Draw hands simple, sliced and tiled sprites to the list as they are; filled
 * ones are cut into quads by DrawFilled, which leaves the radial methods to DrawFan. Both cut in
 * corners from 0 to 1 that DrawPart applies to area and picture alike, so filling uncovers the
 * picture instead of squeezing it.
 */
#include "engine/controls/Image.h"

#include <utility>

#include "engine/drawing/Texture2D.h"

namespace {

constexpr float kPixelsPerUnit = 100;  // of a sprite whose pixels are as large as a layout unit

// The largest part of an area that has the shape of the sprite. The pivot keeps its place.
Rect KeepShape(const Rect& area, const Sprite& sprite) {
  // A square sprite of 50 in an area of 200 by 100 fits twice, not four times, and becomes 100 by
  // 100. The offset from the pivot shrinks by the same share: an x of -100 becomes -50.
  const float fits = std::min(area.width / sprite.rect.width, area.height / sprite.rect.height);
  const Vector2 size = sprite.rect.Size() * fits;
  return {area.x * size.x / std::max(area.width, 1e-6f), area.y * size.y / std::max(area.height, 1e-6f),
          size.x, size.y};
}

}  // namespace

void Image::OnJoin() {
  if (const Sprite* shown = ShownSprite()) shown->ReadLater();
}

void Image::OnEnable() {
  if (const Sprite* shown = ShownSprite()) shown->ReadSoon();
}

Vector2 Image::NativeSize() const {
  const Sprite* shown = ShownSprite();
  return shown ? shown->rect.Size() * (kPixelsPerUnit / shown->pixelsPerUnit) : Vector2{};
}

void Image::SetNativeSize() {
  if (ShownSprite()) Rectangle()->SetSize(NativeSize());
}

bool Image::IsTouched(Vector2 pixels) const {
  if (!MaskableGraphic::IsTouched(pixels)) return false;
  const Sprite* shown = ShownSprite();
  // Only a limit above 0 and a Texture2D lead to the pixel test; otherwise the padded rectangle
  // decides alone.
  auto* picture = shown && touchableAlpha > 0 ? As<Texture2D>(shown->texture.Get()) : nullptr;
  if (!picture) return true;
  const Rect area = preserveAspect ? KeepShape(Rectangle()->Area(), *shown) : Rectangle()->Area();
  const Vector2 way = transform->ToLocal(pixels).XY() - area.Min();
  const Rect& part = shown->rect;
  const Color32 pixel = picture->Pixel(int(part.x + way.x / area.width * part.width),
                                       int(part.y + way.y / area.height * part.height));
  // A limit of 0.5 means 127.5, so an alpha of 128 is touched and 127 lets the finger through.
  return float(pixel.a) >= touchableAlpha * 255;
}

void Image::Draw(DrawList& list, const Color& light) const {
  const Sprite* shown = ShownSprite();
  const Color32 shade(color * light);
  Rect area = Rectangle()->Area();
  if (area.width <= 0 || area.height <= 0) return;
  if (!shown || !shown->texture) return DrawPart(list, shade, area);

  const bool isWhole = type == Type::Simple || type == Type::Filled;
  if (isWhole && preserveAspect) area = KeepShape(area, *shown);
  if (type == Type::Filled) return DrawFilled(list, area, shade);
  // Of the sprite, in layout units.
  const float unit = isWhole ? 1 : kPixelsPerUnit / pixelsPerUnitMultiplier;
  // The placement grows by the unit and the area below is divided by it, so the control keeps its
  // size while borders and tiles change: a multiplier of 2 makes a unit 50, and a width of 200 is
  // passed on as 4.
  const Affine2 place = OnScreen() * Affine2{{unit, 0}, {0, unit}, {}};
  const auto mode = type == Type::Sliced  ? SpriteDrawMode::Sliced
                    : type == Type::Tiled ? SpriteDrawMode::Tiled
                                          : SpriteDrawMode::Simple;
  list.Add(*shown, place, shade, {area.x / unit, area.y / unit, area.width / unit, area.height / unit}, mode,
           fillCenter);
}

void Image::DrawFilled(DrawList& list, const Rect& area, Color32 shade) const {
  const float amount = Clamp01(fillAmount);
  if (amount == 0) return;
  if (list.isCovered) return ShownSprite()->ReadSoon();
  const TextureArea picture = ShownSprite()->Area();
  if (fillMethod == FillMethod::Horizontal || fillMethod == FillMethod::Vertical) {
    // From the far side, an amount of 0.25 runs from 0.75 to 1.
    const float from = fillOrigin == 0 ? 0 : 1 - amount, to = from + amount;
    if (fillMethod == FillMethod::Horizontal) {
      return DrawPart(list, shade, area, picture, {{{from, 0}, {to, 0}, {to, 1}, {from, 1}}});
    }
    return DrawPart(list, shade, area, picture, {{{0, from}, {1, from}, {1, to}, {0, to}}});
  }
  DrawFan(list, area, shade, picture, amount);
}

// Around a centre, quarter by quarter.
void Image::DrawFan(DrawList& list, const Rect& area, Color32 shade, const TextureArea& picture,
                    float amount) const {
  // Each quarter lies between two of these directions.
  constexpr Vector2 kClockwise[] = {Vector2::kUp, Vector2::kRight, Vector2::kDown, Vector2::kLeft};
  // The point that the fan turns around, and the index in kClockwise where a clockwise sweep
  // begins.
  struct Start {
    Vector2 center;
    int direction;
  };
  constexpr Start kCorners[] = {{{0, 0}, 0}, {{0, 1}, 1}, {{1, 1}, 2}, {{1, 0}, 3}};
  constexpr Start kEdges[] = {{{0.5f, 0}, 3}, {{0, 0.5f}, 0}, {{0.5f, 1}, 1}, {{1, 0.5f}, 2}};
  constexpr Start kMiddle[] = {{{0.5f, 0.5f}, 2}, {{0.5f, 0.5f}, 1}, {{0.5f, 0.5f}, 0}, {{0.5f, 0.5f}, 3}};
  const int origin = fillOrigin & 3;
  const auto [start, quarters] = fillMethod == FillMethod::Radial90    ? std::pair(kCorners[origin], 1)
                                 : fillMethod == FillMethod::Radial180 ? std::pair(kEdges[origin], 2)
                                                                       : std::pair(kMiddle[origin], 4);
  const Vector2 center = start.center;
  const auto edge = [&, first = start.direction, all = quarters](int number) {
    // Anticlockwise counts back from the far end, so that the same quarters are covered: around
    // the lower left corner, up to right becomes right to up.
    const Vector2 direction = kClockwise[(fillClockwise ? first + number : first + all - number) & 3];
    const Vector2 room{direction.x > 0 ? 1 - center.x : center.x, direction.y > 0 ? 1 - center.y : center.y};
    return direction * room;
  };
  // An amount of 0.6 in four quarters gives 2.4: two whole ones, then 0.4 of 90 degrees, which is
  // 36.
  float left = amount * float(quarters);
  for (int i = 0; i < quarters && left > 0; ++i, --left) {
    const Vector2 from = edge(i), to = edge(i + 1);
    const float angle = std::min(left, 1.0f) * 90 * kRadiansPerDegree;
    const float across = std::cos(angle), up = std::sin(angle);
    // Below 45 degrees the ray still meets the first outer side: corner and end are the same point
    // and the quad is a triangle. Beyond that the real corner stays in, and the end slides along
    // the second side until it reaches the next edge at 90.
    const Vector2 corner = across < up ? from + to : from + to * (up / across);
    const Vector2 end = across < up ? to + from * (across / up) : corner;
    DrawPart(list, shade, area, picture, {{center, center + from, center + corner, center + end}});
  }
}
