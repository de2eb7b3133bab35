#pragma once

#include "engine/audio/AudioClip.h"
#include "framework/actions/modules/ModuleLiquidLevels.h"
#include "framework/actions/modules/ModuleLiquidTransform.h"
#include "framework/events/FrameworkEvent.h"
#include "framework/interaction/SocketTag.h"
#include "town/particles/ParticleSystemEntity.h"

// What designers set about a cup, a jug or a basin, and what it tells others. How it fills, pours and is
// drunk from stands in LiquidItem.
class LiquidItemBase : public Component {
 public:
  ~LiquidItemBase() override = 0;

  enum class LiquidVolume { Small = 0, Medium = 1, Large = 2 };  // files store the numbers

  static constexpr float kSmallVolume = 0.25f;
  static constexpr float kMediumVolume = 0.5f;
  static constexpr float kLargeVolume = 1;
  static constexpr float kDrinkingSpeed = 0.25f;  // units per second
  static constexpr float kPouringSpeed = 0.25f;

  using SocketTags = std::vector<Ref<SocketTag>>;

  // With the container that it is poured into, if any.
  using Delegate = Event<LiquidItemBase*, Transform*>;
  Delegate OnPourStart, OnPourEnd, OnDrinkStart, OnDrinkEnd;
  Event<LiquidItemBase*> OnBecameEmpty, OnBecameFull;  // just before its amount is written

  FrameworkEvent PouringStart, PouringEnd, DrinkingStart, DrinkingEnd, BecameEmpty, BecameFull;
  LiquidVolume contentVolume = LiquidVolume::Medium;
  float maxVolume = 0;  // units; 0 takes it from contentVolume
  float amount = 1;
  float pourSpeed = kPouringSpeed;  // units per second, also when it fills or empties by itself
  float rotation = -90;             // degrees clockwise to which it tips
  Color currentColor = Color::kWhite;
  Color originalColor = Color::kClear;  // that it comes back with; a clear one stands for its first colour
  SocketTags pouringSocketTags;
  SocketTags drinkingSocketTags;  // notes for designers: people drink with their mouths
  MAYBE Ref<ParticleSystemEntity> pouringParticleEntity;  // with a sorting group
  ModuleLiquidLevels liqduiModuleLevels;
  ModuleLiquidTransform liquidModuleTransform;
  MAYBE Ref<SceneObject> topObject;     // there only while it is full
  MAYBE Ref<SceneObject> splashObject;  // as large as it is full
  bool tintEntity = true;               // the colour is also that of the stream, ...
  bool tintLevels = true;               // ... the surface, ...
  bool tintTransf = true;               // ... and what lies below that
  bool respawnFull = false;             // or it comes back empty
  bool constantColor = false;
  Vector2 snapPoint;  // from where it tips to the place that it pours into
  Ref<AudioClip> pouringSound, drinkingSound;

  RUNTIME bool isPouring = false;
  RUNTIME bool isDrinking = false;
};

inline LiquidItemBase::~LiquidItemBase() = default;
