/*
 * Writes down the calls that animation events make, and offers public fields of several kinds for
 * tracks to change.
 */
#pragma once

#include <string>
#include <vector>

#include "engine/drawing/Sprite.h"
#include "engine/objects/SceneObject.h"

// Hears the events of an animation.
class Bell : public Component {
 public:
  Ref<Sprite> picture;
  Color tint = Color::kWhite;
  int rings = 0;
  bool isLit = false;
  // The animation tests expect a track that names this field to be refused.
  RUNTIME std::vector<std::string> heard;

  void Ring() { heard.push_back("ring"); }
  void Ring(int times) { heard.push_back("ring " + std::to_string(times)); }
  void Say(const std::string& word) { heard.push_back(word); }
  // Destroys this component along with its object, so nothing of it may be used afterwards.
  void Leave() { DestroyNow(object); }
};
