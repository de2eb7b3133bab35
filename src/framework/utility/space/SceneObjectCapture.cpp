/*
 * Photographs one object with a temporary camera that renders into a texture, whose pixels Capture
 * then puts into the picture. A Studio sets up the camera and remembers where the object was; Fit
 * or the given view moves the object in front of it. When Capture ends, the Studio puts the object
 * back and destroys the camera and its texture, so that only the picture is left.
 */
#include "framework/utility/space/SceneObjectCapture.h"

#include "engine/drawing/Camera.h"
#include "engine/drawing/SpriteRenderer.h"

namespace SceneObjectCapture {
namespace {

constexpr float kMainCameraZ = -10;
constexpr Vector3 kFarAbove{0, 1000, 0};
constexpr float kDistance = 2;  // in front of the camera

// A camera for one picture, and the place of the object that it moves in front of itself.
class Studio {
 public:
  // Members are set in the order of their declaration: `_position` is read through `_object`,
  // which has to come first.
  Studio(int width, int height, SceneObject* object)
      : camera(SceneObject::Create("CaptureCamera")->Add<Camera>()),
        target(RenderTexture::Create(width, height)),
        _object(object->transform),
        _position(_object->LocalPosition()) {
    camera->target = target;
    if (const Camera* main = Camera::Main()) {
      camera->depth = main->depth;
      camera->nearPlane = main->nearPlane;
      camera->farPlane = main->farPlane;
      camera->transform->SetPosition(main->transform->Position() + kFarAbove);
    }
  }
  ~Studio() {
    _object->SetLocalPosition(_position);
    DestroyNow(camera->object);
    DestroyNow(target);
  }

  Camera* const camera;
  RenderTexture* const target;

 private:
  Transform* _object;
  Vector3 _position;
};

// Moves the object to the middle of the picture and makes it fit in.
void Fit(const SceneObject* object, Camera* camera) {
  const Rect sprites = CalculateSpritesView(object);
  const Vector2 way = camera->transform->Position().XY() - sprites.Center();
  // Moves by the distance between the centres, since the sprites need not lie evenly around the
  // object's position. Its z stays.
  object->transform->SetPosition(object->transform->Position() + way);
  if (sprites.width == 0 || sprites.height == 0) return;
  // Sprites 8 wide and 3 high at an aspect of 2 need a view max(3, 4) = 4 high, so the size is 2.
  camera->orthographicSize = std::max(sprites.height, sprites.width / camera->Aspect()) / 2;
}

}  // namespace

Rect CalculateSpritesView(const SceneObject* object) {
  std::optional<Bounds> view;
  object->VisitBelow<SpriteRenderer>([&](const SpriteRenderer* renderer) {
    if (!renderer->sprite) return false;
    const Bounds bounds = renderer->WorldBounds();
    // Starts from the first sprite, not from an empty box at the origin, which would stretch the
    // view.
    if (!view) view = bounds;
    view->Encapsulate(bounds);
    return false;
  });
  return view ? Rect::FromMinMax(view->Min().XY(), view->Max().XY()) : Rect();
}

Texture2D* Capture(int width, int height, SceneObject* object, const View& view, Color background,
                   std::optional<Vector2> cameraPosition) {
  Texture2D* picture;
  try {
    // Made before the Studio: if it fails, the object has not been moved and there is no camera to
    // remove.
    picture = Texture2D::Create(width, height);
  } catch (const std::exception& error) {
    Log::Warning("info texture: width: " + std::to_string(width) + " height: " + std::to_string(height) +
                 " " + error.what());
    return nullptr;
  }
  picture->name = "photograph of" + object->name;

  const Studio studio(width, height, object);
  Camera* camera = studio.camera;
  camera->backgroundColor = background;
  if (cameraPosition) camera->transform->SetPosition({cameraPosition->x, cameraPosition->y, kMainCameraZ});
  if (view.autoResize) {
    Fit(object, camera);
  } else {
    camera->orthographicSize = view.size;
    object->transform->SetPosition(camera->transform->Position() +
                                   Vector3{view.offset.x, view.offset.y, kDistance});
  }
  camera->Render();
  picture->SetPixels(studio.target->Read());
  return picture;
}

}  // namespace SceneObjectCapture
