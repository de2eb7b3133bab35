#include "engine/audio/AudioSource.h"

#include <algorithm>
#include <cmath>

#include "engine/audio/AudioListener.h"
#include "engine/audio/HeardSounds.h"
#include "engine/maths/Lists.h"
#include "engine/objects/Transform.h"
#include "engine/time/FrameLoop.h"
#include "engine/time/PerGame.h"
#include "engine/time/Time.h"

namespace {

constexpr float kAllAround = 360;     // degrees
constexpr float kListenerDepth = 10;  // units from the listener to the scene: what is far off is at the side
constexpr float kSoundSpeed = 340;    // units per second
constexpr float kFastest = 100;       // units per second; whatever is faster has been put there
constexpr double kAtOnce = 0.05;      // seconds, in which ears hear one sound and no echo

void Tell(const AudioSource& source) {
  if (onSoundBegins && !source.mute) onSoundBegins(source);
}

}  // namespace

std::function<void(const AudioSource&)> onSoundBegins;

// Moves all sounds on by the game clock, and tells the speakers once everything stands where it is drawn.
class PlayingSources {
 public:
  PlayingSources();

  void Add(AudioSource* source) {
    if (!Contains(_sources, source)) _sources.push_back(source);
  }

 private:
  void Advance();
  void Sound();
  void LeaveOneOfEach();

  std::vector<Ref<AudioSource>> _sources;  // one may begin before it is enabled, and end before that too
};

namespace {
PerGame<PlayingSources> playing;
}

PlayingSources::PlayingSources() {
  FrameLoop::Add(Phase::Input, [] { playing->Advance(); });
  FrameLoop::Add(Phase::Layout, [] { playing->Sound(); });
}

void PlayingSources::Advance() {
  std::erase(_sources, nullptr);
  for (AudioSource* source : _sources) source->Advance();
  std::erase_if(_sources, [](const AudioSource* source) { return !source->_playing; });
}

void PlayingSources::Sound() {
  if (!Speakers::Get().AreOpen()) return;
  std::erase(_sources, nullptr);
  const AudioListener* listener = AudioListener::Current();
  for (AudioSource* source : _sources) source->Listen(listener);
  LeaveOneOfEach();
  if (_sources.size() > Speakers::kVoices) {
    const auto firstUnheard = _sources.begin() + Speakers::kVoices;
    std::nth_element(_sources.begin(), firstUnheard, _sources.end(),
                     [](const AudioSource* one, const AudioSource* other) {
                       return std::pair(one->priority, -one->_heard.volume) <
                              std::pair(other->priority, -other->_heard.volume);
                     });
    std::for_each(firstUnheard, _sources.end(), [](AudioSource* source) { source->Silence(); });
  }
  const std::size_t heard = std::min<std::size_t>(_sources.size(), Speakers::kVoices);
  for (std::size_t i = 0; i < heard; ++i) _sources[i]->Sound();
}

// Two fingers on two buttons: the same wave twice would be one sound, twice as loud as all others.
void PlayingSources::LeaveOneOfEach() {
  const auto isSofter = [](const AudioSource* one, const AudioSource* other) {
    return std::pair(one->_heard.volume, one->_position) < std::pair(other->_heard.volume, other->_position);
  };
  for (std::size_t i = 1; i < _sources.size(); ++i) {
    AudioSource* one = _sources[i];
    for (std::size_t j = 0; j < i; ++j) {
      AudioSource* other = _sources[j];
      if (one->SoundsLike(*other)) std::min(one, other, isSofter)->_heard.volume = 0;
    }
  }
}

void AudioSource::Play() { PlayAfter(0); }

void AudioSource::PlayAfter(float seconds) {
  Stop();
  if (!clip || !IsActiveAndEnabled()) return;
  _playing = clip;
  _position = -std::max(seconds, 0.0f);
  _distance = -1;
  playing->Add(this);
  if (seconds <= 0) Tell(*this);
}

void AudioSource::Stop() {
  Silence();
  _playing = nullptr;
}

int AudioSource::SamplePosition() const {
  if (!IsPlaying()) return 0;
  return std::min(int(std::max(_position, 0.0) * clip->frequency), clip->samples);
}

void AudioSource::OnEnable() {
  if (playOnStart) Play();
}

// The next frame that is seen begins it again where it is by then.
void AudioSource::OnPause(bool paused) {
  if (paused) Silence();
}

void AudioSource::Advance() {
  if (!IsPlaying()) return Stop();
  const bool waits = _position < -Time::kSameMoment;
  _position += Time::Frame() * (_position < 0 ? 1 : std::max(pitch, 0.0f));
  if (waits && _position >= -Time::kSameMoment) Tell(*this);
  const double length = clip->Length();
  if (_position < length - Time::kSameMoment) return;
  if (loop && length > 0) {
    _position = std::fmod(_position, length);
    return;
  }
  // The speakers are a little behind the game.
  if (_voice != Speakers::kNoVoice) Speakers::Get().EndByItself(std::exchange(_voice, Speakers::kNoVoice));
  _playing = nullptr;
}

float AudioSource::VolumeAt(float distance) const {
  const float nearest = std::max(minDistance, 0.0f);
  const float furthest = std::max(maxDistance, nearest);
  if (rolloff == Rolloff::Custom && !customRolloff.keyframes.empty()) {
    return furthest > 0 ? customRolloff.Evaluate(std::min(distance / furthest, 1.0f)) : 1;
  }
  if (distance <= nearest) return 1;
  if (rolloff != Rolloff::Linear) return nearest / std::min(distance, furthest);
  return distance < furthest ? (furthest - distance) / (furthest - nearest) : 0;
}

// How it is heard from where the listener is. Nothing has a depth here: whatever is drawn in one place also
// sounds from there.
void AudioSource::Listen(const AudioListener* listener) {
  const AudioMixerGroup* group = outputGroup;
  _heard = {mute ? 0 : std::clamp(volume, 0.0f, 1.0f) * (group ? group->volume : 1), pitch,
            std::clamp(pan, -1.0f, 1.0f), loop};
  if (!listener) return;
  _heard.volume *= listener->volume;
  if (spatialBlend <= 0) return;
  const Vector2 away = (transform->Position() - listener->transform->Position()).XY();
  const float distance = away.Length();
  const float blend = std::min(spatialBlend, 1.0f);
  _heard.volume *= Lerp(1, VolumeAt(distance), blend);
  const float side =
      away.x / std::hypot(distance, kListenerDepth) * (1 - std::min(spread / kAllAround, 1.0f));
  _heard.pan = Lerp(_heard.pan, side, blend);
  const float speed = _distance < 0 ? 0 : (distance - _distance) / Time::Frame();
  if (std::abs(speed) < kFastest) _heard.pitch *= kSoundSpeed / (kSoundSpeed + dopplerLevel * blend * speed);
  _distance = distance;
}

bool AudioSource::SoundsLike(const AudioSource& other) const {
  return _playing == other._playing && std::abs(_position - other._position) < kAtOnce &&
         pitch == other.pitch && !loop && !other.loop;
}

void AudioSource::Sound() {
  if (!IsPlaying()) return Silence();
  if (_position < -Time::kSameMoment) return;
  if (_voice != Speakers::kNoVoice) return Speakers::Get().Change(_voice, _heard);
  // Whole, also when its moment came between two frames.
  const double from = _position < Time::Frame() ? 0 : _position;
  _voice = Speakers::Get().Begin(*clip, float(from), _heard);
}

void AudioSource::Silence() {
  if (_voice != Speakers::kNoVoice) Speakers::Get().End(std::exchange(_voice, Speakers::kNoVoice));
}
