#pragma once

#include <functional>

#include "engine/audio/AudioClip.h"
#include "engine/drawing/Texture2D.h"

class Stream;

// How pictures and sounds lie in files that all games of the family read, also those that do not ship them: a
// head with its length in front, then pixels or samples. Reading throws when the file is damaged.

// Makes the bytes, on any thread. Pictures and sounds from content are stored as they are there, whatever has
// been done to them meanwhile.
using Encoding = std::function<std::vector<std::uint8_t>()>;

namespace TextureEncoder {
bool CanSerialize(const Texture2D& texture);
Encoding Prepare(Texture2D& texture);
void Serialize(Texture2D& texture, Stream& stream);
Texture2D* Deserialize(Stream& stream);
}  // namespace TextureEncoder

namespace AudioClipEncoder {
// Music stays at home: it would fill the save.
bool CanSerialize(const AudioClip& clip);
Encoding Prepare(AudioClip& clip);
AudioClip* Deserialize(Stream& stream);
}  // namespace AudioClipEncoder
