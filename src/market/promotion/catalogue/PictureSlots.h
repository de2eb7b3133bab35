#pragma once

#include <map>

#include "engine/animation/Animator.h"
#include "market/promotion/catalogue/HostedPicture.h"

// A place for pictures that comes and goes with an animation.
struct AnimationEntry {
  std::string _isVisibleAnimatorKey = "IsVisible";
  Ref<::Animator> Animator;
  std::vector<Ref<RawImage>> Images;

  void SetIsVisible(bool isVisible) const { Animator->SetBool(_isVisibleAnimatorKey, isVisible); }
};

// Pictures from the net that take turns on several such places: the next one gets the new pictures and fades
// in, the one before fades out and keeps its own until it is its turn again.
class RUNTIME PictureSlots {
 public:
  explicit PictureSlots(const std::vector<AnimationEntry>& entries) : _entries(entries) {}

  // One key for each image of a place. Answers whether all are seen.
  Task<bool> Show(Component* view, std::shared_ptr<IFileClient> client, std::vector<std::string> keys);
  void Clear();
  const Texture* Seen() const;  // the first one of the place that is seen, or nullptr

 private:
  const std::vector<AnimationEntry>& _entries;
  std::map<const RawImage*, HostedPicture> _pictures;
  std::size_t _seen = 0;
};
