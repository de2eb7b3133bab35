#pragma once

#include <cstddef>
#include <filesystem>
#include <span>
#include <string>
#include <string_view>

#include "engine/drawing/GraphicsDevice.h"

// A picture as files hold it: PNG or JPEG, and in the game's own content SVG. Throws when it is missing or
// none of these. Its head is read first, and what is too large is never decoded.
class PictureFile {
 public:
  static constexpr int kLargest = 4096;  // pixels, to each side

  explicit PictureFile(const std::filesystem::path& path);  // of the game's own content
  // From the net, a save or anybody else. No SVG: a few letters of that can ask for all the memory there is.
  explicit PictureFile(std::string bytes);

  int width = 0;  // in pixels
  int height = 0;
  // An SVG can say where a sprite has its pivot and what slicing leaves as it is:
  // <svg data-pivot="0.5 0" data-border="12 12 12 12" ...>, left, bottom, right and top in pixels.
  Vector2 pivot{0.5f, 0.5f};
  Vector4 border;

  // Only an SVG can be had in another size. Throws when that is larger than kLargest.
  Bitmap Read(float scale = 1) const;

  static std::string Png(const Bitmap& image);
  static void WritePng(const Bitmap& image, const std::filesystem::path& path);

 private:
  PictureFile(std::string bytes, bool mayBeSvg);
  void ReadSvgTag();

  std::string _bytes;
  std::string _kind;
};
