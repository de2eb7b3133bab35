#include "framework/actions/modules/ModuleCameraCapture.h"

#include "engine/objects/SceneObject.h"
#include "framework/utility/Debug.h"

Sprite* ModuleCameraCapture::Capture(int width, int height, float quality) const {
  if (!_cam) {
    Debug::LogError("Framework.Extensions.ModuleCameraCapture has no Camera refference!");
    return nullptr;
  }
  const int columns = int(float(width) * quality);
  const int rows = int(float(height) * quality);
  Texture2D* picture = Texture2D::Create(columns, rows);
  RenderTexture* film = RenderTexture::Create(columns, rows);
  _cam->target = film;
  _cam->Render();
  _cam->target = nullptr;
  picture->SetPixels(film->Read());
  Destroy(film);
  return Sprite::Create(picture, {0, 0, float(columns), float(rows)}, {0.5f, 0.5f},
                        kDefaultPixelsPerUnit * quality);
}
