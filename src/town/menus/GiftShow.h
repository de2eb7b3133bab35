#pragma once

#include "engine/audio/AudioClip.h"
#include "engine/controls/Image.h"

// Shows off what a child has just got: before a darkened screen, among turning rays, it grows, and then flies
// to where it belongs.
class GiftShow : public Component {
 public:
  MAYBE NOT_STORED Ref<Image> darkBG;     // the first image below unless set
  NOT_STORED Ref<Transform> itemParent;   // grows, with the rays in it
  NOT_STORED Ref<Transform> enterEffect;  // bursts where the item lands
  NOT_STORED float showoffTime = 2;       // seconds
  NOT_STORED Ref<AudioClip> audioClip;

  Event<> onHide;

  // Takes the item over. Another one that comes meanwhile is not shown.
  void Play(SceneObject* item, const Vector3& position);

 private:
  void EndEffect();
  void Stop();

  Ref<SceneObject> _item;
};
