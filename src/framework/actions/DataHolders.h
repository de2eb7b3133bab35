#pragma once

#include "engine/audio/AudioClip.h"
#include "engine/drawing/Sprite.h"
#include "engine/maths/Lists.h"
#include "framework/actions/DataHolderBase.h"
#include "framework/identity/KeyTag.h"

class DataHolderFloat : public DataHolderBase<float> {};
class DataHolderSprite : public DataHolderBase<Sprite*> {};

// Two tags are equal when their names are.
class DataHolderKeyTag : public DataHolderBase<KeyTag*> {
 public:
  bool ValueExists(KeyTag* value) override;
};

class DataHolderAudio : public DataHolderBase<AudioClip*> {
 public:
  // Nobody asks whether the player is locked.
  void Play(int index, float volume, bool is3D, bool lockIt);  // without handing it out
  void PlayAudio(AudioClip* clip, float volume, bool is3D, bool lockIt);
  void PlayNext(float volume, bool is3D, bool lockIt) { PlayAudio(GetValue(), volume, is3D, lockIt); }
  void PlayRandom(float volume, bool is3D, bool lockIt) { PlayAudio(GetRandomValue(), volume, is3D, lockIt); }
};

class DataHolderBool : public DataHolderBase<bool> {
 public:
  bool CheckAnyTrue() const { return CountTrue() > 0; }
  bool CheckAllTrue() const { return CountTrue() == Count(); }
  bool CheckAtLeastTrue(int howMany) const {
    return CountTrue() <= howMany;
  }                                       // "at most": content relies on it
  void SetOneRandomTrue();                // and the others false
  void SwitchValue(int index, bool all);  // tells nobody

 private:
  int CountTrue() const;
};

class DataHolderColor : public DataHolderBase<Color> {
 public:
  bool ValueExists(Color value) override;  // one that looks the same
};

class DataHolderInt : public DataHolderBase<int> {
 public:
  enum class ClampType { Clamp = 0, Loop = 1, PingPong = 2 };

  int direction = 1;  // in which PingPong went last

  void IncrementValue(int index, int increment);
  // The bounds may be given in any order.
  void IncrementAndClampValue(int index, int increment, int clampMin, int clampMax, ClampType clampType);
};

class DataHolderString : public DataHolderBase<std::string> {
 public:
  using DataHolderBase<std::string>::ValueExists;
  // As a part of one of them, whether in capitals or not, or as a whole.
  bool ValueExists(std::string value, bool contains);
};

class DataHolderTransform : public DataHolderBase<Transform*> {
 public:
  void SetActive(int index, bool active);
  void SetActiveExclusive(int index, bool active);  // and all others the other way round
  void SetActiveRandom(bool active);
  void SetActiveRandomExclusive(bool active);

  void SetPosition(int index, Vector2 position, bool local);
  void SetRotation(int index, float rotation, bool local);
  void SetUniformScale(int index, float scale);
  void SetFreeScale(int index, Vector2 scale, bool local);  // always local
};

class DataHolderVector2 : public DataHolderBase<Vector2> {
 public:
  // Measured from its own object unless told otherwise.
  bool IsInRange(int index, float range, Transform* from) const;
  Vector2 GetFurthest(Transform* from) const;
  Vector2 GetClosest(Transform* from) const;

 private:
  float DistanceTo(Vector2 place, const Transform* from) const;
};
