#include "engine/drawing/PictureFile.h"

#include <SDL2/SDL_image.h>

#include <array>
#include <cctype>
#include <charconv>
#include <fstream>
#include <memory>
#include <sstream>
#include <stdexcept>

#include "engine/maths/Lists.h"

namespace {

constexpr float kLongest = 1e6f;  // pixels that an SVG may say

using Surface = std::unique_ptr<SDL_Surface, void (*)(SDL_Surface*)>;

Surface Owned(SDL_Surface* surface) {
  if (!surface) throw std::runtime_error(std::string("no picture that can be read: ") + SDL_GetError());
  return {surface, SDL_FreeSurface};
}

std::string ReadFile(const std::filesystem::path& path) {
  std::ifstream file(path, std::ios::binary);
  std::ostringstream bytes;
  if (!file) throw std::runtime_error("there is no picture " + path.string());
  bytes << file.rdbuf();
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

int Number(std::string_view bytes, std::size_t at, std::size_t size) {
  if (at + size > bytes.size()) throw std::runtime_error("the picture is cut off");
  int number = 0;
  for (const char byte : bytes.substr(at, size)) number = number << 8 | static_cast<unsigned char>(byte);
  return number;
}

// Whoever decodes a PNG that is cut off waits for its end for ever, and unpacks each text in it, which may be
// a thousand times as long. So only the blocks that make the picture are left. Its size stands in the first
// one.
std::string CheckedPng(std::string_view bytes) {
  std::string checked(bytes.substr(0, 8));
  std::string_view block;
  for (std::size_t at = 8; block != "IEND"; at += 12) {
    const int length = Number(bytes, at, 4);
    Number(bytes, at + 4, 4);
    block = bytes.substr(at + 4, 4);
    if (length < 0 || (at == 8 && block != "IHDR")) throw std::runtime_error("the picture is damaged");
    Number(bytes, at + std::size_t(length) + 8, 4);  // a checksum
    const bool isNeeded = std::isupper(static_cast<unsigned char>(block[0])) || block == "tRNS";
    if (isNeeded) checked += bytes.substr(at, std::size_t(length) + 12);
    at += std::size_t(length);
  }
  return checked;
}

// Where a JPEG says how high and wide it is: in the first block of one of these kinds. Marks that have no
// length stand only behind it; whoever decodes it would pass over them and find another size.
std::size_t SizeInJpeg(std::string_view bytes) {
  std::size_t at = 2;
  while (true) {
    const int kind = Number(bytes, at, 2);
    if (kind < 0xFF02 || (kind >= 0xFFD0 && kind <= 0xFFD9)) {
      throw std::runtime_error("the picture is damaged");
    }
    const bool isFrame =
        kind >= 0xFFC0 && kind <= 0xFFCF && kind != 0xFFC4 && kind != 0xFFC8 && kind != 0xFFCC;
    if (isFrame) return at + 5;
    at += kind == 0xFFFF ? 1 : 2 + std::size_t(Number(bytes, at + 2, 2));
  }
}

// Each of them takes as long as a whole picture.
void CheckScans(std::string_view jpeg) {
  constexpr int kMostScans = 100;
  int scans = 0;
  for (std::size_t at = 0; (at = jpeg.find("\xFF\xDA", at)) != jpeg.npos; ++at) ++scans;
  if (scans > kMostScans) throw std::runtime_error("the picture takes too long");
}

// Whoever draws an SVG passes over these without a word.
void RefuseWhatIsNotDrawn(std::string_view svg) {
  for (const char* part : {"<clipPath", "<filter", "<image", "<mask", "<pattern", "<text", "<use"}) {
    if (svg.find(part) == svg.npos) continue;
    throw std::runtime_error(std::string("the picture has a ") + part + ">, which cannot be drawn");
  }
}

}  // namespace

PictureFile::PictureFile(const std::filesystem::path& path) : PictureFile(ReadFile(path), true) {}

PictureFile::PictureFile(std::string bytes) : PictureFile(std::move(bytes), false) {}

PictureFile::PictureFile(std::string bytes, bool mayBeSvg) : _bytes(std::move(bytes)) {
  if (_bytes.starts_with("\x89PNG\r\n\x1A\n")) {
    _kind = "PNG";
    _bytes = CheckedPng(_bytes);
    width = Number(_bytes, 16, 4);
    height = Number(_bytes, 20, 4);
  } else if (_bytes.starts_with("\xFF\xD8\xFF")) {
    _kind = "JPG";
    CheckScans(_bytes);
    const std::size_t size = SizeInJpeg(_bytes);
    height = Number(_bytes, size, 2);
    width = Number(_bytes, size + 2, 2);
  } else if (mayBeSvg && _bytes.starts_with('<') && _bytes.find("<svg") != std::string::npos) {
    _kind = "SVG";
    ReadSvgTag();
  } else {
    throw std::runtime_error(mayBeSvg ? "the picture is none of PNG, JPEG and SVG"
                                      : "the picture is neither PNG nor JPEG");
  }
  if (width < 1 || height < 1) throw std::runtime_error("the picture does not say how large it is");
}

void PictureFile::ReadSvgTag() {
  const std::size_t start = _bytes.find("<svg");
  const std::size_t end = _bytes.find('>', start);
  if (end == std::string::npos) throw std::runtime_error("the picture is cut off");
  const std::string_view tag = std::string_view(_bytes).substr(start, end - start);
  float left = 0, top = 0, wide = 0, high = 0;
  ReadNumbers<4>(tag, "viewBox", {&left, &top, &wide, &high});
  ReadNumbers<1>(tag, "width", {&wide});
  ReadNumbers<1>(tag, "height", {&high});
  ReadNumbers<2>(tag, "data-pivot", {&pivot.x, &pivot.y});
  ReadNumbers<4>(tag, "data-border", {&border.x, &border.y, &border.z, &border.w});
  width = CeilToInt(Clamp(wide, 0, kLongest));
  height = CeilToInt(Clamp(high, 0, kLongest));
}

Bitmap PictureFile::Read(float scale) const {
  const int wantedWidth = RoundToInt(float(width) * scale), wantedHeight = RoundToInt(float(height) * scale);
  if (std::max(wantedWidth, wantedHeight) > kLargest) {
    throw std::runtime_error(std::to_string(wantedWidth) + " x " + std::to_string(wantedHeight) +
                             " pixels are too many");
  }
  const std::unique_ptr<SDL_RWops, decltype(&SDL_RWclose)> source(
      SDL_RWFromConstMem(_bytes.data(), Count(_bytes)), &SDL_RWclose);
  const bool isSvg = _kind == "SVG";
  if (isSvg) RefuseWhatIsNotDrawn(_bytes);
  Surface read = Owned(isSvg ? IMG_LoadSizedSVG_RW(source.get(), wantedWidth, wantedHeight)
                             : IMG_LoadTyped_RW(source.get(), false, _kind.c_str()));
  if (read->format->format != SDL_PIXELFORMAT_RGBA32) {
    read = Owned(SDL_ConvertSurfaceFormat(read.get(), SDL_PIXELFORMAT_RGBA32, 0));
  }
  // Rounding may have added an empty row or column to an SVG, and a picture in another size is drawn blurred.
  Bitmap image(isSvg ? std::min(read->w, wantedWidth) : read->w,
               isSvg ? std::min(read->h, wantedHeight) : read->h);
  for (int y = 0; y < image.height; ++y) {
    const auto* row = static_cast<const std::byte*>(read->pixels) + std::ptrdiff_t(y) * read->pitch;
    std::memcpy(image.Row(image.height - 1 - y), row, std::size_t(image.width) * sizeof(Color32));
  }
  return image;
}

std::string PictureFile::Png(const Bitmap& image) {
  const Surface surface =
      Owned(SDL_CreateRGBSurfaceWithFormat(0, image.width, image.height, 32, SDL_PIXELFORMAT_RGBA32));
  for (int y = 0; y < image.height; ++y) {
    std::memcpy(static_cast<std::byte*>(surface->pixels) + std::ptrdiff_t(y) * surface->pitch,
                image.Row(image.height - 1 - y), std::size_t(image.width) * sizeof(Color32));
  }
  constexpr std::size_t kHead = 4096;  // bytes, and more than enough for all that is no pixel
  std::string bytes(image.pixels.size() * 5 + kHead, '\0');
  const std::unique_ptr<SDL_RWops, decltype(&SDL_RWclose)> target(SDL_RWFromMem(bytes.data(), Count(bytes)),
                                                                  &SDL_RWclose);
  if (IMG_SavePNG_RW(surface.get(), target.get(), false) != 0) {
    throw std::runtime_error(std::string("cannot write a picture: ") + SDL_GetError());
  }
  bytes.resize(std::size_t(SDL_RWtell(target.get())));
  return bytes;
}

void PictureFile::WritePng(const Bitmap& image, const std::filesystem::path& path) {
  std::ofstream file(path, std::ios::binary);
  if (!(file << Png(image) << std::flush)) throw std::runtime_error("cannot write " + path.string());
}
