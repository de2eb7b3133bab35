#pragma once

#include "engine/physics/BoxCollider2D.h"
#include "framework/actions/ActionAudioControl.h"
#include "framework/actions/ActionSpriteAnimator.h"
#include "framework/identity/KeyTag.h"
#include "framework/interaction/Zone.h"

struct DraggableEventData;
struct ZoneEventData;

// Howls and flashes when somebody carries out what nobody has paid for, also in a bag.
class ShopliftingAlarm : public Component {
 public:
  float alarmTime = 0;  // seconds, 2 or more
  Ref<ActionSpriteAnimator> alarmLight;
  MAYBE Ref<ActionAudioControl> alarmSound;
  Ref<BoxCollider2D> collToDeactivate;  // while it howls
  Ref<Zone> zone;
  Ref<ActionSpriteAnimator> CCTV;  // a camera that looks around as often as its EventDelayer says
  Ref<KeyTag> keyTag;              // of all that the shop sells

 private:
  void OnStart() override;
  void LookForStolenThings(ZoneEventData*, DraggableEventData* event);
  bool IsStolen(const Component* thing) const;
  Routine SoundAlarm();
  void SetHowling(bool on);
  void BeReady();
  void Rest();

  RoutineHandle _alarm;
};
