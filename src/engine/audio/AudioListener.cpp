/*
 * Keeps the enabled listeners in the order they came, so that when the newest goes, the one before
 * it hears again.
 */
#include "engine/audio/AudioListener.h"

#include <vector>

#include "engine/time/PerGame.h"

namespace {
PerGame<std::vector<AudioListener*>> listeners;  // the active ones
}

AudioListener* AudioListener::Current() { return listeners->empty() ? nullptr : listeners->back(); }

void AudioListener::OnEnable() { listeners->push_back(this); }

void AudioListener::OnDisable() { std::erase(*listeners, this); }
