#pragma once

#include <optional>

#include "engine/maths/Color.h"
#include "engine/maths/Lists.h"
#include "engine/objects/Routine.h"
#include "engine/tween/Tween.h"
#include "framework/rooms/Room.h"
#include "town/light/FlatLightManagerData.h"

class FlatLightAmbient;
class FlatLightBase;
class FlatLightEngine;
class FlatLightReceiver;
class FlatLightSource;
class ManagerRunner;
class RoomManager;
class SpriteRenderer;

// Colours everything by day and night, indoors and out. No light is drawn: each lit part multiplies its own
// colours with the light that falls on it.
//
// Day turns into night within a second. All else shows in the frame in which it changes, and while nothing
// changes there is nothing to do.
class FlatLightController {
 public:
  enum class OptiDistance { VectorDistance = 0, SquareRoot = 1 };
  enum class OptiRefresh { Discreet = 0, Constant = 1 };

  OptiDistance optiDistance =
      OptiDistance::VectorDistance;                 // what lamps fade with: the distance or its square
  OptiRefresh optiRefresh = OptiRefresh::Discreet;  // or everything in every frame
  bool enabled = false;
  MAYBE Ref<FlatLightManagerData> data;
  // 0 is day, 1 is night.
  float percent = 0;         // as it was last asked for
  float currentPercent = 0;  // on its way there
  float realPercent = 0;
  bool allowDarkening = true;  // of ambients
  bool allowLightening = true;
  // Kept for files; they change nothing.
  EnvironmentType currentGlobalLightType = EnvironmentType::Indoors;
  bool isDaytime = true;
  bool safeAddRemove = false;
  bool movedSource = false;
  bool movedReceiver = false;

  void Init(ManagerRunner* runner, FlatLightEngine* engine);

  void SetAmbient(float newPercent);     // gets there within a second
  void JumpToAmbient(float newPercent);  // is there
  void Refresh();                        // everything takes its light anew in this frame
  // Another light outdoors than the data's, as in rain. None brings that back.
  struct OutsideLight {
    Gradient outside, overrideOutside;
  };
  void SetOutsideLight(std::optional<OutsideLight> light);

  bool IsOutsideLight() const;  // the current room lies outdoors
  Color GetGlobalLight(bool direct, bool overriden) const;
  // What falls on a part without lamps.
  Color LightFor(EnvironmentType ambientOverride) const;
  Color LightOfSources(const FlatLightBase& part) const;
  // How dark it is indoors, with all ambients.
  float GetRealAmbientAmount(float startValue) const;
  float GetRealAmbientAmount() const { return GetRealAmbientAmount(currentPercent); }

  FlatLightReceiver* FindReceiverOfRenderer(const SpriteRenderer* renderer) const;

  // --- for the parts, as long as they are switched on ---
  template <class T>
  class Parts {
   public:
    void Add(T* part) {
      part->_place = Count(_parts);
      _parts.push_back(part);
    }
    void Remove(T* part) {
      if (part->_place < 0) return;
      _parts.back()->_place = part->_place;
      _parts[part->_place] = _parts.back();
      _parts.pop_back();
      part->_place = -1;
    }
    bool IsEmpty() const { return _parts.empty(); }
    // The last first: what is visited may leave, or take others along.
    template <class Visit>
    void ForEach(Visit&& visit) const {
      for (std::size_t i = _parts.size(); i-- > 0;) {
        if (i < _parts.size()) visit(*_parts[i]);
      }
    }

   private:
    std::vector<T*> _parts;
  };
  RUNTIME Parts<FlatLightBase> receivers;
  RUNTIME Parts<FlatLightSource> sources;
  RUNTIME Parts<FlatLightAmbient> ambients;

  void HasChanged(FlatLightBase* part);  // it takes the light anew in this frame
  void FollowTweens(FlatLightBase* part);

  // --- for FlatLightEngine, in every frame ---
  void BeforeTweens();
  void AfterTweens();
  void Animate(float seconds);  // one step from day to night or back
  void RefreshLighting();
  void RefreshChanged();

 private:
  Ref<RoomManager> _roomManager;
  Ref<FlatLightEngine> _engine;
  std::optional<OutsideLight> _outsideLight;
  std::vector<Ref<FlatLightBase>> _changedParts;
  std::vector<Ref<FlatLightBase>> _tweenedParts;
  bool _areTweensDue = false;  // in this frame
};
