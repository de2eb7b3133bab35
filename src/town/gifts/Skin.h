#pragma once

#include <set>

#include "engine/drawing/SpriteRenderer.h"
#include "framework/events/FrameworkEvent.h"
#include "framework/identity/ShareableTag.h"

// A thing that can be given other looks: a rug, a sofa, a wall. It shares them with all things of its name,
// in every game of the family.
class Skin : public Component {
 public:
  std::vector<Ref<SkinTag>> skinTags;                      // all that suit it; the first is its own
  MAYBE std::vector<Ref<SpriteRenderer>> spriteRenderers;  // in the order of the sprites of each look
  // A brush above it, with a Clickable. A second child takes the place of the first while there is a look
  // that nobody has seen.
  MAYBE Ref<SpriteRenderer> skinReceivedIcon;
  int defaultSkins = 1;  // how many of the first ones it has from the start
  FrameworkEvent SkinReceived, SkinChanged;

  void CheckContent() const;

  bool HasTag(const SkinTag* tag) const;  // that look suits it
  bool Received(const SkinTag* tag) const;
  const std::vector<Ref<SkinTag>>& SkinsReceived() const { return _skinsReceived; }

  bool AddSkin(SkinTag* tag);  // false when it does not suit, or is no news
  const SkinTag* Shown() const;
  void Show();
  void Show(const SkinTag* tag);  // the child has chosen it

  // Shows the brush, if there is something to choose. Answers whether it did.
  bool SetActive(bool active, const std::set<std::string>& newSkins);

 private:
  void OnStart() override;
  void AddDefaultSkins();
  void OpenController();

  STORED std::vector<Ref<SkinTag>> _skinsReceived;
};
