#pragma once

#include <functional>

class AudioSource;

// For tests and tools: hears of every sound as it begins, also where there are no speakers.
extern std::function<void(const AudioSource&)> onSoundBegins;
