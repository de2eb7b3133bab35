/*
 * Draws a face by swapping the sprites of brows, mouth and eyes, and colours it. A change of
 * emotion goes through ChangeEmotion(int, bool), which stores the index, shows the sprites and
 * then has ChangeEyes() choose between closed, laughing and blinking eyes. Timers end a passing
 * emotion and drive the blinking, so whatever sets a new look first cancels those that could
 * overwrite it.
 */
#include "town/characters/CharacterFace.h"

#include "engine/maths/Maths.h"
#include "engine/time/Random.h"
#include "framework/shell/sound/AudioController.h"
#include "framework/shell/sound/SoundManager.h"
#include "framework/utility/Debug.h"
#include "framework/utility/ListExtensions.h"
#include "town/characters/CharacterBase.h"
#include "town/characters/CharacterHair.h"

namespace {

// The longest blink, 0.3 seconds, has to stay shorter than the shortest pause, 2 seconds, so that
// the eyes are open again before the next blink closes them.
constexpr float kBlinkTimeMin = 0.1f, kBlinkTimeMax = 0.3f;  // seconds
constexpr float kBlinkPauseMin = 2, kBlinkPauseMax = 6;
constexpr float kWonderingBrows = 0.01f;  // world units higher than others

void Show(SpriteRenderer* renderer, Sprite* sprite) {
  if (renderer) renderer->sprite = sprite;
}

}  // namespace

void CharacterFace::OnCreate() {
  _character = object->GetAbove<CharacterBase>(Inactive::Include);
  // A negative index means that no emotion has been chosen yet; one that is already set is kept.
  // The face is then drawn silently, so that her appearing plays no sound.
  if (currentEmotion < 0) currentEmotion = int(CharacterEmotionType::Normal);
  ChangeEmotion(currentEmotion, true);
  const std::string_view name = _character ? _character->Name() : Name();
  if (!visualData.eyesClose) {
    Debug::LogErrorCat("Null sprite found for ClosedEyes on Character <b>", name, "</b>.");
  }
  if (!visualData.eyesLaugh) {
    Debug::LogErrorCat("Null sprite found for LaughingEyes on Character <b>", name, "</b>.");
  }
}

void CharacterFace::FillReferences() {
  CharacterBase::SetRendererColor(visualData.eyebrows, visualData.eyebrowsColor);
  ResetMouthColor();
  CharacterBase::SetRendererColor(visualData.eyesMakeup, visualData.eyesMakeupColor);
  CharacterBase::SetRendererColor(visualData.cheeksMakeup, visualData.cheeksMakeupColor);
}

bool CharacterFace::IsSleeping() const { return _character && _character->state == CharacterState::Sleeping; }

// --- feelings ---

void CharacterFace::ChangeEmotion(CharacterEmotionType emotionType, bool silent) {
  for (std::size_t i = 0; i < emotions.size(); ++i) {
    if (emotions[i].type == emotionType) ChangeEmotion(int(i), silent);
  }
}

void CharacterFace::ChangeEmotion(int emotionIndex, bool silent) {
  if (!At(emotions, emotionIndex)) return;
  // Drops the return that an earlier ShowEmotion() has planned, which would otherwise redraw the
  // face in the middle of this emotion. An index outside the list has returned before this and
  // leaves that timer running.
  CancelInvoke(&CharacterFace::EndEmotion);
  currentEmotion = emotionIndex;
  const Emotion& emotion = emotions[emotionIndex];
  if (visualData.eyebrows) {
    const bool isWondering = emotion.type == CharacterEmotionType::Wonder;
    // The height is worked out from eyebrowsPosition each time and not added to the present one,
    // so wondering twice does not lift the brows twice: 0.2 gives 0.21 both times.
    visualData.eyebrows->transform->SetLocalPosition(
        {0, visualData.eyebrowsPosition + (isWondering ? kWonderingBrows : 0), 0});
  }
  Show(visualData.eyebrows, emotion.eyebrows);
  Show(visualData.mouthInner, emotion.mouthInner);
  Show(visualData.mouthOuter, emotion.mouthOuter);
  ChangeEyes();
  if (!silent && _character) PlaySound(emotion.type);
}

// ChangeEmotion() overwrites currentEmotion, so the lasting one is put back at once, while the
// face still shows the passing one. With 2 lasting and 0 shown, the field holds 2 again, and
// EndEmotion() later redraws 2. The timer has to start after ChangeEmotion(), which cancels it.
void CharacterFace::ShowEmotion(CharacterEmotionType type, float seconds) {
  if (IsSleeping()) return;
  const int lasting = currentEmotion;
  ChangeEmotion(type, false);
  currentEmotion = lasting;
  Invoke(&CharacterFace::EndEmotion, seconds);
}

void CharacterFace::PlaySound(CharacterEmotionType type) const {
  const CharacterData* data = _character->characterData;
  const auto index = std::size_t(type);
  // The list can be shorter than the enumeration or have empty places. Both end in the warning
  // below, as does a character without data.
  AudioClip* sound = data && index < data->emotionsAudio.size() ? data->emotionsAudio[index].Get() : nullptr;
  if (!sound) {
    return Debug::LogWarning(
        Debug::Format("No audio assigned to emotion <b>{0}</b> for <b>{1}</b> on <b>{2}</b>",
                      {valueType<CharacterEmotionType>.enumeration->NameOf(std::int64_t(type)),
                       data ? data->Name() : "", _character->Name()}),
        _character->object);
  }
  if (auto* player = SoundManager::Play(sound, {.target = transform})) {
    player->SetPitch(1 + _emotionSoundPitchOffset);
  }
}

// --- eyes ---

void CharacterFace::ChangeEyes() {
  if (tears) tears->object->SetActive(IsCrying());
  // Comes before the branches because sleeping and laughing eyes must not blink, and an OpenEyes()
  // still waiting from the last blink would open them.
  StopBlinking();
  if (IsSleeping()) return CloseEyes();
  // Compares an index with an enumeration value, which holds only while the emotions stand in the
  // order of their types.
  if (currentEmotion == int(CharacterEmotionType::Laugh)) return ChangeEyes(EyesType::Laughing);
  OpenEyes();
  StartBlinking();
}

void CharacterFace::ChangeEyes(EyesType type) {
  Show(visualData.eyes, type == EyesType::Closed     ? visualData.eyesClose
                        : type == EyesType::Laughing ? visualData.eyesLaugh
                                                     : visualData.eyesOpen);
}

void CharacterFace::StartBlinking() {
  StopBlinking();
  const float pause = Random::Range(kBlinkPauseMin, kBlinkPauseMax);
  // The one random pause is both the delay and the interval, so she blinks evenly until
  // StartBlinking() is called again and draws another.
  Invoke(&CharacterFace::Blink, pause, pause);
}

void CharacterFace::StopBlinking() {
  // Stopping in the middle of a blink leaves the eyes closed, so the caller has to set them
  // afterwards, as ChangeEyes() does.
  CancelInvoke(&CharacterFace::OpenEyes);
  CancelInvoke(&CharacterFace::Blink);
}

void CharacterFace::Blink() {
  CloseEyes();
  Invoke(&CharacterFace::OpenEyes, Random::Range(kBlinkTimeMin, kBlinkTimeMax));
  Tell(OnBlink, blink);
}

// --- colours ---

void CharacterFace::SetHairColor(const Color& color, bool alsoEyebrows) {
  if (visualData.hair) visualData.hair->SetColor(color);
  if (alsoEyebrows) CharacterBase::SetRendererColor(visualData.eyebrows, color);
}

void CharacterFace::ResetHairColor(bool alsoEyebrows) {
  if (visualData.hair) visualData.hair->SetColor(visualData.hair->GetColor());
  if (alsoEyebrows) CharacterBase::SetRendererColor(visualData.eyebrows, visualData.eyebrowsColor);
}

void CharacterFace::SetMouthColor(const Color& color) {
  CharacterBase::SetRendererColor(visualData.mouthOuter, color);
}
void CharacterFace::SetEyesMakeupColor(const Color& color) {
  CharacterBase::SetRendererColor(visualData.eyesMakeup, ColorProofMakeup(color));
}
void CharacterFace::SetCheeksMakeupColor(const Color& color) {
  CharacterBase::SetRendererColor(visualData.cheeksMakeup, ColorProofMakeup(color));
}
void CharacterFace::ResetEyesMakeupColor() {
  CharacterBase::SetRendererColor(visualData.eyesMakeup, Color::kClear);
}
void CharacterFace::ResetCheeksMakeupColor() {
  CharacterBase::SetRendererColor(visualData.cheeksMakeup, Color::kClear);
}

void CharacterFace::ResetFaceColors() {
  ResetHairColor(true);
  ResetMouthColor();
  ResetEyesMakeupColor();
  ResetCheeksMakeupColor();
}

// A colour without alpha keeps its red, green and blue while something blends towards it. Clear
// black would darken the make-up on its way out, so (0, 0, 0, 0) on skin of (0.9, 0.7, 0.6)
// becomes (0.9, 0.7, 0.6, 0).
Color CharacterFace::ColorProofMakeup(const Color& color) const {
  return _character && Approximately(color.a, 0) ? _character->skinColor.WithAlpha(0) : color;
}
