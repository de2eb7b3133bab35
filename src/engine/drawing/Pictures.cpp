#include "engine/drawing/Pictures.h"

#include <algorithm>

#include "engine/drawing/Drawing.h"
#include "engine/drawing/PictureFile.h"
#include "engine/drawing/Screen.h"
#include "engine/drawing/Window.h"
#include "engine/log/Border.h"
#include "engine/time/PerGame.h"
#include "engine/time/Time.h"

namespace {

PerGame<Pictures> pictures;

constexpr float kDrawnHeight = 1000;      // pixels of an SVG that fill the height of the screen
constexpr float kLargestScale = 4;        // of an SVG on the screen
constexpr float kLongestSide = 4096;      // pixels on the graphics device
constexpr int kPageSize = 1024;           // pixels; to make a larger one would take long
constexpr int kLargestOnPage = 512;       // pixels; larger pictures have a page of their own
constexpr int kEdge = 1;                  // pixels around a picture that repeat its border
constexpr int kStandInSize = 100;         // pixels
constexpr std::int64_t kRecently = 300;   // frames
constexpr float kBeside = 0.25f;          // of a view: comes into it in a moment
constexpr double kMostTime = 0.003;       // seconds of a frame, for what is about to be seen
constexpr double kMostTimeLater = 0.001;  // and for what may be seen some time
// So many of the latter are read at once that workers are soon free for others. While the child plays the
// game keeps its processor, and each takes the memory that the last one needed for a moment.
constexpr std::size_t kAtOnce = 4, kAtOnceInPlay = 1;

Bitmap StandIn(int width, int height) {
  constexpr int kSquare = 20;
  Bitmap image(width, height);
  for (int y = 0; y < height; ++y) {
    for (int x = 0; x < width; ++x) {
      image.Row(y)[x] = (x / kSquare + y / kSquare) % 2 ? Color32(255, 90, 200) : Color32(255, 255, 255);
    }
  }
  return image;
}

// From the top, and the border once more around it, so that smooth enlarging mixes in no neighbour.
Bitmap ForPage(const Bitmap& image) {
  Bitmap wider(image.width + 2 * kEdge, image.height + 2 * kEdge);
  for (int y = 0; y < wider.height; ++y) {
    const Color32* row = image.Row(Clamp(image.height - 1 + kEdge - y, 0, image.height - 1));
    Color32* to = wider.Row(y);
    to = std::fill_n(to, kEdge, row[0]);
    to = std::copy_n(row, image.width, to);
    std::fill_n(to, kEdge, row[image.width - 1]);
  }
  return wider;
}

std::shared_ptr<Bitmap> ReadForPage(const std::string& file, float scale) {
  return std::make_shared<Bitmap>(ForPage(PictureFile(std::filesystem::path(file)).Read(scale)));
}

// Sharp, whatever the screen: an SVG is drawn pixel by pixel as large as it appears.
float ScreenScale() { return std::min(float(Screen::Height()) / kDrawnHeight, kLargestScale); }

float ScaleOf(const Texture2D& picture) {
  return std::min(ScreenScale(), kLongestSide / float(std::max(picture.width, picture.height)));
}

}  // namespace

Pictures& Pictures::Get() { return *pictures; }

Rect Pictures::Around(const Rect& view) {
  const Vector2 beside = view.Size() * kBeside;
  return Rect::FromMinMax(view.Min() - beside, view.Max() + beside);
}

Sprite* Pictures::Load(const std::string& file) {
  Ref<Sprite>& sprite = _sprites[file];
  if (sprite && sprite->texture) return sprite;  // which goes with content that cannot be loaded
  auto* texture = MakeObject<Texture2D>();
  texture->name = std::filesystem::path(file).stem();
  texture->file = file;
  texture->width = texture->height = kStandInSize;
  Vector2 pivot{0.5f, 0.5f};
  Vector4 border;
  Try(*texture, [&] {
    const PictureFile picture{std::filesystem::path(file)};
    texture->width = picture.width;
    texture->height = picture.height;
    pivot = picture.pivot;
    border = picture.border;
  });
  sprite = Sprite::Create(texture, {0, 0, float(texture->width), float(texture->height)}, pivot, 100, border);
  return sprite;
}

// False once its file cannot be read.
bool Pictures::Try(Texture2D& picture, const std::function<void()>& read) {
  picture._isBroken = picture._isBroken || !Guarded(("reading " + picture.file).c_str(), &picture, read);
  return !picture._isBroken;
}

Bitmap Pictures::Read(Texture2D& picture) {
  Bitmap image;
  const auto read = [&] { image = PictureFile(std::filesystem::path(picture.file)).Read(); };
  return Try(picture, read) ? image : StandIn(picture.width, picture.height);
}

void Pictures::ReadSoon(Texture2D& picture, bool isWanted) {
  if (isWanted) picture._lastWanted = Time::FrameCount();  // nor is it given up before it is drawn
  const bool isThere = picture.file.empty() || picture._isChanged || picture._area.texture;
  if (isThere || picture._isBroken || !Window::Get().IsOpen()) return;
  const auto known = _readings.find(picture.InstanceId());
  if (known != _readings.end()) {
    known->second.isWanted |= isWanted;
    return;
  }
  const float scale = ScaleOf(picture);
  const Ahead<std::shared_ptr<Bitmap>> pixels(
      [file = picture.file, scale] { return ReadForPage(file, scale); });
  _readings.emplace(picture.InstanceId(), Reading{&picture, scale, pixels, isWanted});
}

void Pictures::ReadLater(Texture2D& picture) {
  picture._lastWanted = Time::FrameCount();
  if (Window::Get().IsOpen()) _later.push_back(&picture);
}

bool Pictures::AreComing() const {
  return std::ranges::any_of(_readings, [](const auto& reading) { return reading.second.isWanted; });
}

void Pictures::PlaceSome() {
  Clock& clock = Time::GetClock();
  const double start = clock.Seconds();
  for (auto next = _readings.begin(); next != _readings.end();) {
    const auto [id, reading] = *next++;
    const bool hasTime = clock.Seconds() - start < (reading.isWanted ? kMostTime : kMostTimeLater);
    if (!hasTime || !reading.pixels.IsReady()) continue;
    if (reading.picture) reading.picture->Area();
    _readings.erase(id);
  }
}

TextureArea Pictures::Place(Texture2D& picture) {
  if (_pages.empty()) _scale = ScreenScale();
  const float scale = ScaleOf(picture);
  const auto begun = _readings.extract(picture.InstanceId());
  std::shared_ptr<Bitmap> image;
  const bool isRead = Try(picture, [&] {
    const bool isSame = begun && begun.mapped().scale == scale;
    image = isSame ? begun.mapped().pixels.Get() : ReadForPage(picture.file, scale);
  });
  if (!isRead) image = std::make_shared<Bitmap>(ForPage(StandIn(picture.width, picture.height)));
  const int width = image->width, height = image->height;
  const bool isSmall = std::max(width, height) <= kLargestOnPage;
  Page* page = nullptr;
  GuillotinePacker::Area place;
  for (std::size_t i = 0; i < _pages.size() && isSmall && place.height == 0; ++i) {
    page = _pages[i].get();
    place = page->free.Insert(width, height);
  }
  if (place.height == 0) {
    _hasGrown = true;
    page = _pages
               .emplace_back(isSmall ? std::make_unique<Page>(kPageSize, kPageSize)
                                     : std::make_unique<Page>(width, height))
               .get();
    place = page->free.Insert(width, height);
  }
  if (isSmall) {
    page->texture.Write(*image, place.x, place.y);
  } else {
    page->texture.Fill(std::move(*image));
  }
  page->pictures.push_back(&picture);
  const Vector2 whole{float(page->texture.width), float(page->texture.height)};
  return {&page->texture,
          {float(place.x + kEdge) / whole.x, float(place.y + kEdge) / whole.y,
           float(place.width - 2 * kEdge) / whole.x, float(place.height - 2 * kEdge) / whole.y}};
}

void Pictures::Refresh() {
  PlaceSome();
  const std::size_t atOnce = Drawing::IsWorldShown() ? kAtOnceInPlay : kAtOnce;
  for (; !_later.empty() && _readings.size() < atOnce; _later.pop_front()) {
    if (_later.front()) ReadSoon(*_later.front(), false);
  }
  const float scale = ScreenScale();
  const bool isSharp = scale == std::exchange(_scale, scale);
  if (isSharp && !std::exchange(_hasGrown, false)) return;
  std::erase_if(_pages, [&](const auto& page) {
    if (isSharp && IsWorthKeeping(*page)) return false;
    for (Texture2D* picture : page->pictures) {
      if (!picture || picture->_area.texture != &page->texture) continue;
      picture->_area = {};
      if (IsWanted(*picture)) ReadSoon(*picture);
    }
    return true;
  });
}

bool Pictures::IsWanted(const Texture2D& picture) {
  return picture.staysReady || Time::FrameCount() - picture._lastWanted < kRecently;
}

// One picture that follows the player from room to room must not hold on to a page of those that stayed
// behind.
bool Pictures::IsWorthKeeping(const Page& page) {
  constexpr int kLeastPart = 4;
  std::int64_t all = 0, wanted = 0;
  for (const Texture2D* picture : page.pictures) {
    if (!picture) continue;
    const std::int64_t pixels = std::int64_t(picture->width) * picture->height;
    all += pixels;
    if (IsWanted(*picture)) wanted += pixels;
  }
  return wanted * kLeastPart > all;
}

std::size_t Pictures::PixelsInUse() const {
  std::size_t pixels = 0;
  for (const auto& page : _pages)
    pixels += std::size_t(page->texture.width) * std::size_t(page->texture.height);
  return pixels;
}
