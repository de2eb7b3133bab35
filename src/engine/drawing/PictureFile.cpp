#include "engine/drawing/PictureFile.h"

#include <SDL2/SDL_image.h>

#include <array>
#include <charconv>
#include <fstream>
#include <memory>
#include <sstream>
#include <stdexcept>

namespace {

using Surface = std::unique_ptr<SDL_Surface, void (*)(SDL_Surface*)>;

Surface Owned(SDL_Surface* surface) {
  if (!surface) throw std::runtime_error(std::string("no picture that can be read: ") + SDL_GetError());
  return {surface, SDL_FreeSurface};
}

std::string ReadFile(const std::filesystem::path& path) {
  std::ifstream file(path, std::ios::binary);
  std::ostringstream bytes;
  if (!file || !(bytes << file.rdbuf())) throw std::runtime_error("there is no picture " + path.string());
  return std::move(bytes).str();
}

// The numbers of an attribute; what it leaves out stays as it is.
template <std::size_t count>
void ReadNumbers(std::string_view tag, std::string_view attribute, std::array<float*, count> numbers) {
  const std::string start = " " + std::string(attribute) + "=\"";
  std::size_t at = tag.find(start);
  if (at == std::string_view::npos) return;
  at += start.size();
  for (float* number : numbers) {
    at = tag.find_first_not_of(" ,", at);
    if (at == std::string_view::npos) return;
    const auto [end, error] = std::from_chars(tag.data() + at, tag.data() + tag.size(), *number);
    if (error != std::errc()) return;
    at = std::size_t(end - tag.data());
  }
}

}  // namespace

PictureFile::PictureFile(const std::filesystem::path& path) : PictureFile(ReadFile(path)) {}

PictureFile::PictureFile(std::string bytes) : _bytes(std::move(bytes)) {
  ReadSvgTag();
  if (_isSvg) return;
  const Bitmap image = Read();
  width = image.width;
  height = image.height;
}

void PictureFile::ReadSvgTag() {
  const std::size_t start = _bytes.find("<svg");
  _isSvg = _bytes.starts_with('<') && start != std::string::npos;
  if (!_isSvg) return;
  const std::size_t end = _bytes.find('>', start);
  if (end == std::string::npos) throw std::runtime_error("the picture is cut off");
  const std::string_view tag = std::string_view(_bytes).substr(start, end - start);
  float left = 0, top = 0, wide = 0, high = 0;
  ReadNumbers<4>(tag, "viewBox", {&left, &top, &wide, &high});
  ReadNumbers<1>(tag, "width", {&wide});
  ReadNumbers<1>(tag, "height", {&high});
  ReadNumbers<2>(tag, "data-pivot", {&pivot.x, &pivot.y});
  ReadNumbers<4>(tag, "data-border", {&border.x, &border.y, &border.z, &border.w});
  width = CeilToInt(wide);
  height = CeilToInt(high);
  if (width < 1 || height < 1) throw std::runtime_error("the picture does not say how large it is");
}

Bitmap PictureFile::Read(float scale) const {
  const std::unique_ptr<SDL_RWops, decltype(&SDL_RWclose)> source(
      SDL_RWFromConstMem(_bytes.data(), int(_bytes.size())), &SDL_RWclose);
  const int wantedWidth = RoundToInt(float(width) * scale), wantedHeight = RoundToInt(float(height) * scale);
  Surface read = Owned(_isSvg ? IMG_LoadSizedSVG_RW(source.get(), wantedWidth, wantedHeight)
                              : IMG_Load_RW(source.get(), false));
  read = Owned(SDL_ConvertSurfaceFormat(read.get(), SDL_PIXELFORMAT_RGBA32, 0));
  // Rounding may have added an empty row or column to an SVG, and a picture in another size is drawn blurred.
  Bitmap image(_isSvg ? std::min(read->w, wantedWidth) : read->w,
               _isSvg ? std::min(read->h, wantedHeight) : read->h);
  for (int y = 0; y < image.height; ++y) {
    const auto* row = static_cast<const std::byte*>(read->pixels) + std::ptrdiff_t(y) * read->pitch;
    std::memcpy(image.Row(image.height - 1 - y), row, std::size_t(image.width) * sizeof(Color32));
  }
  return image;
}

void PictureFile::WritePng(const Bitmap& image, const std::filesystem::path& path) {
  const Surface surface =
      Owned(SDL_CreateRGBSurfaceWithFormat(0, image.width, image.height, 32, SDL_PIXELFORMAT_RGBA32));
  for (int y = 0; y < image.height; ++y) {
    std::memcpy(static_cast<std::byte*>(surface->pixels) + std::ptrdiff_t(y) * surface->pitch,
                image.Row(image.height - 1 - y), std::size_t(image.width) * sizeof(Color32));
  }
  if (IMG_SavePNG(surface.get(), path.c_str()) != 0) {
    throw std::runtime_error("cannot write " + path.string() + ": " + SDL_GetError());
  }
}
