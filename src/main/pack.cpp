/*
 * Walks through the content folder given as first argument and runs an encoding for each picture
 * or sound that its encoder accepts. PackingOf decides by the file's ending and prepares the work,
 * Workers::Run carries it out, and EndGame closes the run.
 */
#include <filesystem>

#include "engine/drawing/Sprite.h"
#include "engine/objects/World.h"
#include "engine/scenes/Resources.h"
#include "engine/time/MainThread.h"
#include "framework/serializer/AssetEncoders.h"

// Packs the pictures and sounds of content for saves, see Packing.h: no child's first visit waits for it.
namespace {

Encoding PackingOf(const std::string& path) {
  if (path.ends_with(".svg") || path.ends_with(".png")) {
    Texture2D* picture = Resources::Load<Sprite>(path)->texture;
    if (TextureEncoder::CanSerialize(*picture)) return TextureEncoder::Prepare(*picture);
  } else if (path.ends_with(".ogg")) {
    auto* clip = Resources::Load<AudioClip>(path);
    if (AudioClipEncoder::CanSerialize(*clip)) return AudioClipEncoder::Prepare(*clip);
  }
  // Reached by files of other kinds and by those that an encoder turns down. The empty Encoding
  // counts as false in main, which then skips the file.
  return {};
}

}  // namespace

int main(int, char** words) {
  const std::filesystem::path content = words[1];
  Resources::Open(content);
  for (const auto& file : std::filesystem::recursive_directory_iterator(content)) {
    if (!file.is_regular_file()) continue;
    // Resources was opened on the content folder, so names are given relative to it:
    // "content/rooms/bed.svg" is asked for as "rooms/bed.svg".
    if (const Encoding pack = PackingOf(std::filesystem::relative(file, content))) Workers::Run(pack);
  }
  EndGame();
}
