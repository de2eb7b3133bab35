#pragma once

#include <deque>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/drawing/GuillotinePacker.h"
#include "engine/drawing/Sprite.h"
#include "engine/time/Ahead.h"

// The pictures of content, and their pixels on the graphics device: small ones share large pages, so that
// many can be drawn in one call. What nobody draws any more makes room for others, and comes back when it is
// drawn again.
class Pictures {
 public:
  static Pictures& Get();

  Sprite* Load(const std::string& file);
  Bitmap Read(Texture2D& picture);
  // Of what is about to be seen: workers read it, and from then on each frame brings some to the graphics
  // device. Whoever draws one earlier waits for it.
  void ReadSoon(Texture2D& picture) { ReadSoon(picture, true); }
  bool AreComing() const;  // some of these
  bool IsComing(const Texture2D& picture) const { return _readings.contains(picture.InstanceId()); }
  // A part of a view, and what is beside it: that can be seen in a moment.
  static Rect Around(const Rect& view);
  // Of what may be seen some time, since it stands ready or far from the view: after all these.
  void ReadLater(Texture2D& picture);
  // Brings it to the graphics device.
  TextureArea Place(Texture2D& picture);
  // Before a frame is drawn: gives up what is no longer needed.
  void Refresh();
  std::size_t PixelsInUse() const;

 private:
  struct Page {
    Page(int width, int height) : texture(width, height), free(width, height) {}
    DeviceTexture texture;
    GuillotinePacker free;
    std::vector<Ref<Texture2D>> pictures;
  };

  struct Reading {
    Ref<Texture2D> picture;
    float scale;
    Ahead<std::shared_ptr<Bitmap>> pixels;  // as pages take them
    bool isWanted;                          // it is about to be seen
  };

  static bool Try(Texture2D& picture, const std::function<void()>& read);
  void ReadSoon(Texture2D& picture, bool isWanted);
  void PlaceSome();
  static bool IsWanted(const Texture2D& picture);
  static bool IsWorthKeeping(const Page& page);

  std::map<std::string, Ref<Sprite>> _sprites;
  std::deque<Ref<Texture2D>> _later;  // wait for those that are about to be seen
  std::map<int, Reading> _readings;   // that are not on the device yet, by the texture's id
  std::vector<std::unique_ptr<Page>> _pages;
  bool _hasGrown = false;  // since the last frame
  float _scale = 0;        // pixels on the screen for each of an SVG
};
