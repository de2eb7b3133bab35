#include "engine/audio/Speakers.h"

#include <AL/al.h>
#include <AL/alc.h>
#include <AL/alext.h>

#include <algorithm>
#include <cmath>

#include "engine/audio/AudioClip.h"
#include "engine/log/Log.h"
#include "engine/time/MainThread.h"
#include "engine/time/PerGame.h"

namespace {

PerGame<Speakers> speakers;

constexpr float kLowestPitch = 0.01f;
constexpr float kGain = 1.7f;      // gives back what a sound loses as both sides share it
constexpr int kFadingVoices = 16;  // more than end at the same time
constexpr int kWithLimiter[] = {ALC_OUTPUT_LIMITER_SOFT, ALC_TRUE, 0};  // for ten fingers at once
constexpr int kStopWithDevice = 0x19AB;                                 // a name only in newer headers
constexpr std::chrono::seconds kBetweenLooks(2);

template <class Function>
Function Extension(const char* name) {
  return reinterpret_cast<Function>(alcGetProcAddress(nullptr, name));
}

int StateOf(unsigned source) {
  int state = 0;
  alGetSourcei(source, AL_SOURCE_STATE, &state);
  return state;
}

}  // namespace

SoundBuffer::SoundBuffer(std::span<const std::int16_t> values, int channels, int frequency) {
  alGenBuffers(1, &_id);
  alBufferData(_id, channels == 1 ? AL_FORMAT_MONO16 : AL_FORMAT_STEREO16, values.data(),
               ALsizei(values.size_bytes()), frequency);
}

SoundBuffer::~SoundBuffer() {
  if (Speakers* open = speakers.IfMade(); open && open->AreOpen()) alDeleteBuffers(1, &_id);
}

Speakers& Speakers::Get() { return *speakers; }

void Speakers::Open() {
  _opening.emplace([] {
    ALCdevice* device = alcOpenDevice(nullptr);
    return device && alcMakeContextCurrent(alcCreateContext(device, kWithLimiter));
  });
}

bool Speakers::AreOpen() {
  if (const auto opening = std::exchange(_opening, {})) {
    if (opening->Get()) {
      MakeVoices();
    } else {
      Log::Warning("there is no sound device: the game stays silent");
    }
  }
  if (_areOpen) ReplaceLostDevice();
  return _areOpen;
}

// As when the sound server begins anew. Older libraries cannot, and stay silent until the next start.
void Speakers::ReplaceLostDevice() {
  const auto now = std::chrono::steady_clock::now();
  if (now < _nextLook) return;
  _nextLook = now + kBetweenLooks;
  ALCdevice* device = alcGetContextsDevice(alcGetCurrentContext());
  int isThere = ALC_TRUE;
  alcGetIntegerv(device, ALC_CONNECTED, 1, &isThere);
  using Reopen = ALCboolean (*)(ALCdevice*, const char* name, const int* wishes);
  const auto reopen = Extension<Reopen>("alcReopenDeviceSOFT");
  if (!isThere && reopen) Workers::Run([=] { reopen(device, nullptr, kWithLimiter); });
}

void Speakers::OpenInMemory() {
  constexpr int kWishes[] = {ALC_FORMAT_CHANNELS_SOFT,
                             ALC_STEREO_SOFT,
                             ALC_FORMAT_TYPE_SOFT,
                             ALC_FLOAT_SOFT,
                             ALC_FREQUENCY,
                             kRecordFrequency,
                             ALC_HRTF_SOFT,
                             ALC_FALSE,
                             ALC_OUTPUT_LIMITER_SOFT,  // tests see what is too loud
                             ALC_FALSE,
                             0};
  ALCdevice* device = Extension<LPALCLOOPBACKOPENDEVICESOFT>("alcLoopbackOpenDeviceSOFT")(nullptr);
  alcMakeContextCurrent(alcCreateContext(device, kWishes));
  MakeVoices();
}

std::vector<float> Speakers::Record(float seconds) {
  const int samples = int(std::lround(seconds * kRecordFrequency));
  std::vector<float> heard(std::size_t(samples) * 2);
  Extension<LPALCRENDERSAMPLESSOFT>("alcRenderSamplesSOFT")(alcGetContextsDevice(alcGetCurrentContext()),
                                                            heard.data(), samples);
  return heard;
}

void Speakers::MakeVoices() {
  _areOpen = true;
  alDisable(kStopWithDevice);  // what is heard goes on with the next one
  alDistanceModel(AL_NONE);    // sources know how loud they are
  alListenerf(AL_GAIN, kGain);
  for (int i = 0; i < kVoices + kFadingVoices; ++i) {
    unsigned id = 0;
    alGenSources(1, &id);
    alSourcei(id, AL_SOURCE_RELATIVE, AL_TRUE);
    _voices.push_back({id, nullptr});
    _free.push_back(i);
  }
}

Speakers::~Speakers() {
  if (!AreOpen()) return;
  _voices.clear();
  ALCcontext* context = alcGetCurrentContext();
  ALCdevice* device = alcGetContextsDevice(context);
  alcMakeContextCurrent(nullptr);
  alcDestroyContext(context);
  alcCloseDevice(device);
}

int Speakers::Begin(AudioClip& clip, float atSecond, const SoundSettings& settings) {
  const std::shared_ptr<SoundBuffer> buffer = clip.NextBuffer();
  if (_free.empty()) return kNoVoice;
  const auto isSilent = [this](int voice) { return StateOf(_voices[voice].id) != AL_PLAYING; };
  auto found = std::ranges::find_if(_free, isSilent);
  if (found == _free.end()) found = _free.begin();
  const int number = *found;
  _free.erase(found);

  Voice& voice = _voices[number];
  alSourceStop(voice.id);
  alSourcei(voice.id, AL_BUFFER, int(buffer->_id));
  voice.buffer = buffer;  // the one before goes only now that no source has it
  // What goes on for ever rarely begins with silence. Behind its first sample, the speakers fade it in.
  const float behindFirst = settings.loop ? 1.0f / float(clip.frequency) : 0;
  alSourcef(voice.id, AL_SEC_OFFSET, std::max(atSecond, behindFirst));
  Change(number, settings);
  alSourcePlay(voice.id);
  return number;
}

void Speakers::Change(int voice, const SoundSettings& settings) {
  const unsigned id = _voices[voice].id;
  alSourcef(id, AL_GAIN, settings.volume);
  alSourcef(id, AL_PITCH, std::max(settings.pitch, kLowestPitch));
  alSourcei(id, AL_LOOPING, settings.loop);
  // On an arc around the head. Two channels are their own left and right as long as nobody moves them.
  alSource3f(id, AL_POSITION, settings.pan, 0, -std::sqrt(1 - settings.pan * settings.pan));
  alSourcei(id, AL_SOURCE_SPATIALIZE_SOFT, settings.pan == 0 ? AL_AUTO_SOFT : AL_TRUE);
}

// Stopped in the middle of its wave it would crack. So it plays on, and cannot be heard.
void Speakers::End(int voice) {
  alSourcef(_voices[voice].id, AL_GAIN, 0);
  EndByItself(voice);
}

void Speakers::EndByItself(int voice) {
  alSourcei(_voices[voice].id, AL_LOOPING, AL_FALSE);
  _free.push_back(voice);
}
