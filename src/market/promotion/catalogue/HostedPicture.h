#pragma once

#include "engine/controls/RawImage.h"
#include "engine/drawing/Texture2D.h"
#include "framework/files/hosted/IFileClient.h"

// Shows a picture from the net on a control, and destroys it when the next one is there. Where the control
// has an AspectRatioControl, that gets the picture's shape.
class RUNTIME HostedPicture {
 public:
  HostedPicture() = default;
  HostedPicture(const HostedPicture&) = delete;
  ~HostedPicture() { Clear(); }

  // Answers whether the picture is seen. The old one stays until then, and for good when there is no such
  // file. The next Show, Clear and the end of this object cancel the loading.
  Task<bool> Show(RawImage* image, std::shared_ptr<IFileClient> client, std::string key);
  void Clear();

 private:
  Task<bool> Load(std::shared_ptr<IFileClient> client, std::string key, CancellationToken token);

  Ref<RawImage> _image;
  Ref<Texture2D> _texture;
  CancellationSource _loading;
};
