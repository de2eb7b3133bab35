/*
 * Fills the opening box and serves its animation, which plays the sounds through it and ends with
 * CompleteAnimation, while a handle from DoNotInterrupt is held from creation until then.
 */
#include "town/gifts/DailyGiftUnbox.h"

#include "framework/shell/sound/SoundManager.h"
#include "framework/utility/ListExtensions.h"

namespace {

constexpr float kLeaves = 3;  // seconds after its end

}  // namespace

void DailyGiftUnbox::OnCreate() {
  if (auto* runner = ManagerRunner::FindManagerRunner()) _peace = runner->DoNotInterrupt.GetHandle();
}

void DailyGiftUnbox::Fill(Sprite* boxPicture, const std::vector<Ref<Sprite>>& things) {
  if (boxPicture) box->sprite = boxPicture;
  // With five things and three icons this is 3, and two things stay unseen.
  _bought = int(std::min(things.size(), icons.size()));
  for (int i = 0; i < Count(icons); ++i) {
    icons[i]->object->SetActive(i < _bought);
    if (i >= _bought) continue;
    icons[i]->sprite = things[i];
    icons[i]->SetNativeSize();
  }
}

void DailyGiftUnbox::PlaySounds(int index) {
  // With two things in the box 0, 1 and 2 sound, and 3 stays silent. PlaySounds2 makes no such
  // check.
  if (index <= _bought) PlaySounds2(index);
}

void DailyGiftUnbox::PlaySounds2(int index) {
  if (const auto* sound = At(sounds, index)) SoundManager::Play(*sound, {.is3D = false});
}

void DailyGiftUnbox::CompleteAnimation() {
  // Released first, so listeners run when the hold is already gone.
  _peace.Dispose();
  OnAnimationComplete();
  background->SetEnabled(false);  // fingers reach the room again
  Destroy(object, kLeaves);
}
