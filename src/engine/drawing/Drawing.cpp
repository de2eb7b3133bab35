/*
 * Draws a frame: cameras with textures, then those on the screen by depth, then the overlays on
 * top. One shared list is begun, filled and sent to the device for each of these steps, so it must
 * be finished before another is begun. The screen and screenshots take the same path and differ in
 * the target and in whether the result is presented.
 */
#include "engine/drawing/Drawing.h"

#include <vector>

#include "engine/drawing/Camera.h"
#include "engine/drawing/PictureFile.h"
#include "engine/drawing/Pictures.h"
#include "engine/drawing/Screen.h"
#include "engine/maths/Lists.h"
#include "engine/time/PerGame.h"

namespace {

struct State {
  DrawList list;
  std::vector<void (*)(DrawList&)> overlays, belowHeldThings;
  int calls = 0;
  bool isWorldShown = true;
};

PerGame<State> state;

// Begins a list for an area of a picture, measured from its lower left corner.
DrawList& BeginList(const Rect& area, float pictureHeight) {
  DrawList& list = state->list;
  list.Clear();
  list.isCovered = false;
  // Turns y around: in a picture 600 high, 0 at the bottom becomes 600 and the top becomes 0.
  list.view = {{1, 0}, {0, -1}, {0, pictureHeight}};
  // An area 200 high that starts 100 above the bottom of those 600 begins 300 below the top.
  list.visible = {area.x, pictureHeight - area.y - area.height, area.width, area.height};
  GraphicsDevice::Get().SetClip(list.visible);
  return list;
}

void FinishList() {
  state->list.Draw(GraphicsDevice::Get());
  state->calls += Count(state->list.Batches());
}

void DrawBackground(Color32 color, const Rect& area) {
  if (color.a == 0) return;
  const Vector2 low = area.Min(), high = area.Max();
  const Vertex corners[] = {
      {low, color, {}}, {{high.x, low.y}, color, {}}, {high, color, {}}, {{low.x, high.y}, color, {}}};
  // Goes straight to the device, and so lands beneath the list, which is sent later. These corners
  // are already measured from the top, so they need no view.
  GraphicsDevice::Get().Draw(nullptr, corners);
}

void DrawCamera(const Camera& camera, float pictureHeight) {
  DrawList& list = BeginList(camera.Area(), pictureHeight);
  // A hidden world still goes through the list, which then reads pictures without drawing them.
  // Cameras with a texture are not affected.
  list.isCovered = !camera.target && !state->isWorldShown;
  if (!camera.target && !list.isCovered) DrawBackground(Color32(camera.backgroundColor), list.visible);
  camera.Draw(list);
  FinishList();
}

void DrawScreenInto(const DeviceTexture* target) {
  GraphicsDevice& device = GraphicsDevice::Get();
  state->calls = 0;
  Pictures::Get().Refresh();
  // Textures come first so that screen cameras can show this frame's content. Drawing them also
  // changes the device's target, so the one for the screen is set afterwards.
  for (const Camera* camera : Camera::All()) {
    if (camera->target) Drawing::Draw(*camera);
  }
  device.SetTarget(target);
  device.Clear(Color::kBlack);
  const float height = float(Screen::Height());
  for (const Camera* camera : Camera::All()) {
    if (!camera->target) DrawCamera(*camera, height);
  }
  DrawList& list = BeginList({0, 0, float(Screen::Width()), height}, height);
  for (const auto draw : state->overlays) draw(list);
  FinishList();
  device.EndScreen();
}

}  // namespace

namespace Drawing {

void AddOverlay(void (*draw)(DrawList& list)) { state->overlays.push_back(draw); }
void AddBelowHeldThings(void (*draw)(DrawList& list)) { state->belowHeldThings.push_back(draw); }
void DrawBelowHeldThings(DrawList& list) {
  for (const auto draw : state->belowHeldThings) draw(list);
}

void ShowWorld(bool isShown) { state->isWorldShown = isShown; }
bool IsWorldShown() { return state->isWorldShown; }

void DrawScreen() {
  DrawScreenInto(nullptr);
  GraphicsDevice::Get().Present();
}

Bitmap Screenshot() {
  RenderTexture* picture = RenderTexture::Create(Screen::Width(), Screen::Height());
  // The frame goes into a texture of the screen's size and is not presented; its pixels must be
  // read before the texture is destroyed.
  DrawScreenInto(picture->Area().texture);
  Bitmap image = picture->Read();
  DestroyNow(picture);
  return image;
}

void SaveScreenshot(const std::filesystem::path& path) { PictureFile::WritePng(Screenshot(), path); }

void Draw(const Camera& camera) {
  RenderTexture* texture = camera.target;
  if (!texture) return;
  // Clears the whole texture even with a transparent colour, which is why DrawCamera adds no
  // background here. Of two cameras with the same texture, the later one wipes out the earlier.
  texture->Clear(camera.backgroundColor);
  GraphicsDevice::Get().SetTarget(texture->Area().texture);
  DrawCamera(camera, float(texture->height));
  GraphicsDevice::Get().SetTarget(nullptr);
}

int CallCount() { return state->calls; }

}  // namespace Drawing
