#pragma once

#include "engine/audio/AudioClip.h"
#include "engine/controls/Image.h"
#include "framework/shell/ManagerRunner.h"

// A box that opens on the screen, and what comes out of it. Its animation calls the methods; meanwhile
// nothing else comes up.
class DailyGiftUnbox : public Component {
 public:
  Event<> OnAnimationComplete;

  NOT_STORED Ref<Image> background;  // keeps fingers from the room
  NOT_STORED Ref<Image> box;
  NOT_STORED std::vector<Ref<Image>> icons;
  NOT_STORED std::vector<Ref<AudioClip>> sounds;

  // Without a picture the box keeps its own. Icons beyond those that are needed are not seen.
  void Fill(Sprite* boxPicture, const std::vector<Ref<Sprite>>& things);

  void PlaySounds(int index);  // of the thing with that number; 0 is the box
  void PlaySounds2(int index);
  void CompleteAnimation();

 private:
  void OnCreate() override;

  int _bought = 0;  // things in it
  RefCounter::Handle _peace;
};
