#pragma once

#include "engine/objects/Event.h"
#include "framework/events/FrameworkEvent.h"
#include "town/characters/CharacterData.h"

class CharacterBase;
class CharacterHair;

// Shows what somebody feels, and blinks.
class CharacterFace : public Component {
 public:
  enum class EyesType { Default = 0, Closed = 1, Laughing = 2 };

  struct VisualData {
    Color eyebrowsColor{0.5f, 0.5f, 0.5f};
    Color eyesMakeupColor, cheeksMakeupColor;
    MAYBE Ref<CharacterHair> hair;
    MAYBE Ref<SpriteRenderer> eyes, eyebrows, nose, eyesMakeup, cheeksMakeup;
    float eyebrowsPosition = 0;  // their height
    MAYBE Ref<Transform> mouth;
    MAYBE Ref<SpriteRenderer> mouthInner, mouthOuter;
    Color mouthColor = Color::kRed;
    Ref<Sprite> eyesOpen, eyesClose, eyesLaugh;
  };
  struct Emotion {
    CharacterEmotionType type = CharacterEmotionType::Laugh;
    Ref<Sprite> eyebrows, mouthInner, mouthOuter;
    Ref<AudioClip> audio;  // kept for files: the sound is that of her CharacterData
  };

  FrameworkEvent blink;
  Event<> OnBlink;
  VisualData visualData;
  MAYBE Ref<SpriteRenderer> tears;
  int currentEmotion = -1;
  std::vector<Emotion> emotions;  // in the order of CharacterEmotionType

  bool IsSleeping() const;
  bool IsCrying() const { return currentEmotion == int(CharacterEmotionType::Cry); }

  void ChangeEmotion(int emotionIndex, bool silent);
  void ChangeEmotion(CharacterEmotionType emotionType, bool silent);  // all of that type, the last one stays
  // For a moment. Afterwards, and in a save, she feels as before; asleep she feels nothing of it.
  void ShowEmotion(CharacterEmotionType type, float seconds);
  void SetEmotionPitchOffset(float offset) { _emotionSoundPitchOffset = offset; }

  void ChangeEyes();  // as she feels, or closed while she sleeps
  void ChangeEyes(EyesType type);
  void OpenEyes() { ChangeEyes(EyesType::Default); }
  void CloseEyes() { ChangeEyes(EyesType::Closed); }
  void StartBlinking();
  void StopBlinking();
  void Blink();

  void SetHairColor(const Color& color, bool alsoEyebrows);
  void ResetHairColor(bool alsoEyebrows);
  void SetMouthColor(const Color& color);
  void ResetMouthColor() { SetMouthColor(visualData.mouthColor); }
  void SetEyesMakeupColor(const Color& color);
  void SetCheeksMakeupColor(const Color& color);
  void ResetEyesMakeupColor();
  void ResetCheeksMakeupColor();
  void ResetFaceColors();
  // Make-up that is taken off fades towards the skin.
  Color ColorProofMakeup(const Color& color) const;

  void FillReferences();  // in content: gives the parts their colours, which saves keep

 private:
  void OnCreate() override;
  void PlaySound(CharacterEmotionType type) const;
  void EndEmotion() { ChangeEmotion(currentEmotion, true); }

  Ref<CharacterBase> _character;
  float _emotionSoundPitchOffset = 0;
};
