/*
 * Saves a picture of each thing that is being held when the camera key goes down. The held inputs
 * are gathered first, then each is measured, drawn into a texture of fitting size and written as a
 * PNG into a folder with the game's own data. Take can also be called alone, with any object and
 * file.
 */
#include "backstage/Photographs.h"

#include "engine/device/Device.h"
#include "engine/drawing/PictureFile.h"
#include "engine/input/Keys.h"
#include "engine/time/FrameLoop.h"
#include "framework/shell/InputManager.h"
#include "framework/shell/ManagerRunner.h"
#include "framework/utility/space/SceneObjectCapture.h"

namespace Photographs {
namespace {

constexpr float kLeast = 512;          // pixels, for small things
constexpr float kPixelsPerUnit = 100;  // as pictures are drawn

void TakeAllThatIsHeld() {
  const auto* fingers = Find<InputManager>();
  if (!fingers) return;
  const auto folder = Device::Get().persistentData / "pictures";
  std::filesystem::create_directories(folder);
  for (const auto* held : fingers->GetInputs()) {
    // An input need not be a component, and without one there is no object to draw.
    const auto* thing = dynamic_cast<const Component*>(held);
    if (!thing) continue;
    // Only the last part of the name is kept: a thing called "a/b" becomes "b.png". Things with
    // the same name share one file.
    const auto name = std::filesystem::path(thing->object->name + ".png").filename();  // no path in a save
    Take(thing->object, folder / name);
    Log::Information("A picture is in " + (folder / name).native(), thing->object);
  }
}

}  // namespace

void Take(SceneObject* thing, const std::filesystem::path& file) {
  const Vector2 size = SceneObjectCapture::CalculateSpritesView(thing).Size();
  const float longest = std::max(size.x, size.y);
  // Nothing visible to draw, and the division below would have no meaning.
  if (longest == 0) return;
  // Small things are enlarged until their longer side has 512 pixels. At 2 units the scale is 512
  // / 2 = 256; at 10 units that would be 51.2, so 100 applies and the side gets 1000 pixels.
  const float scale = std::max(kPixelsPerUnit, kLeast / longest);
  Texture2D* picture =
      SceneObjectCapture::Capture(RoundToInt(size.x * scale), RoundToInt(size.y * scale), thing);
  if (!picture) return;
  PictureFile::WritePng(picture->Pixels(), file);
  // The texture belongs to this function and is needed only until its pixels are written.
  Destroy(picture);
}

void ListenToKey() {
  FrameLoop::Add(Phase::LateUpdate, [] {
    if (Keys::WentDown(Key::Camera)) Guarded("the camera key", nullptr, TakeAllThatIsHeld);
  });
}

}  // namespace Photographs
