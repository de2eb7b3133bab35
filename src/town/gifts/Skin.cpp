/*
 * Collects the looks a thing has received, records them in SaveManager under the name of its
 * object, and puts the chosen one on its renderers. OnStart gathers them from the save, the
 * defaults and the claimed tags, all through AddSkin, which decides what is taken. Shown picks the
 * look whose name is selected in the save, and Show copies its sprites. The brush leads to
 * SkinsManager, which opens the chooser and calls back with the choice.
 */
#include "town/gifts/Skin.h"

#include <algorithm>

#include "framework/interaction/Clickable.h"
#include "framework/rooms/SaveManager.h"
#include "framework/utility/Debug.h"
#include "town/gifts/SkinsManager.h"

void Skin::CheckContent() const {
  for (const SkinTag* tag : skinTags) SkinsManager::CheckLook(tag, spriteRenderers.size());
}

void Skin::OnStart() {
  const auto* skins = Find<SkinsManager>();
  if (!skins || !skins->data) return;
  if (const auto* state = Find<SaveManager>()->GetSkinState(object->name)) {
    // A copy, since AddSkin writes to SaveManager and could change the list while it is read.
    for (const std::string& name : std::vector(state->skinTags)) {
      if (const SkinData* look = skins->data->GetSkin(name)) AddSkin(look->skinTag);
    }
  }
  AddDefaultSkins();
  for (SkinTag* tag : Find<SaveManager>()->freemiumFeatureJsonData.claimedSkinTags) AddSkin(tag);
  auto* brush = skinReceivedIcon ? skinReceivedIcon->Get<Clickable>() : nullptr;
  if (brush) brush->onPointerTap += {this, &Skin::OpenController};
  Show();
}

bool Skin::HasTag(const SkinTag* tag) const { return tag && tag->IsAmong(skinTags); }
bool Skin::Received(const SkinTag* tag) const { return tag && tag->IsAmong(_skinsReceived); }

void Skin::AddDefaultSkins() {
  if (skinTags.empty()) {
    return Debug::LogWarningCat(
        Class().name, " No default skin(s) for ", object->name,
        " Make sure the first skin tag is set and the skin manager is setup properly!");
  }
  // With defaultSkins at 2 and a single tag, only that one is added.
  for (int i = 0; i < std::min<int>(defaultSkins, skinTags.size()); ++i) AddSkin(skinTags[i]);
}

bool Skin::AddSkin(SkinTag* tag) {
  if (!tag || !HasTag(tag) || Received(tag)) return false;
  // Its own one comes first, also when a present is quicker.
  if (_skinsReceived.empty() && tag != skinTags.front()) AddDefaultSkins();
  SkinReceived.Invoke();
  _skinsReceived.push_back(tag);
  Find<SaveManager>()->AddSkin(object->name, tag->name);
  // The first look is the one it starts with and no news. From the second on, each goes on the
  // list of unseen ones.
  if (_skinsReceived.size() > 1) Find<SkinsManager>()->AddAndSaveLastReceivedSkin(tag);
  return true;
}

const SkinTag* Skin::Shown() const {
  const auto* state = Find<SaveManager>()->GetSkinState(object->name);
  for (const SkinTag* tag : _skinsReceived) {
    if (tag && state && state->Selected() == tag->name) return tag;
  }
  // Reached when nothing is chosen, or when the choice is a look this thing has not received.
  return _skinsReceived.empty() ? nullptr : _skinsReceived.front();
}

void Skin::Show() {
  const SkinData* look = Find<SkinsManager>()->data->GetSkin(Shown());
  if (!look) return;
  // With three renderers and two sprites the third keeps its picture.
  for (std::size_t i = 0; i < std::min(spriteRenderers.size(), look->sprites.size()); ++i) {
    if (!spriteRenderers[i]) {
      Debug::LogWarningCat(Class().name, object->name, " skin not setup properly: missing sprite @", i);
      continue;
    }
    spriteRenderers[i]->sprite = look->sprites[i];
    SkinChanged.Invoke();
  }
}

void Skin::Show(const SkinTag* tag) {
  if (!Received(tag)) return;
  // Saved first, because Show asks Shown, which reads the choice back from the save.
  Find<SaveManager>()->SelectSkin(object->name, tag->name);
  Show();
}

bool Skin::SetActive(bool active, const std::set<std::string>& newSkins) {
  // Hiding works with any number of looks; showing needs at least two.
  if (!skinReceivedIcon || (active && _skinsReceived.size() < 2)) return false;
  skinReceivedIcon->object->SetActive(active);
  const Transform* brush = skinReceivedIcon->transform;
  if (brush->ChildCount() > 1) {
    const bool isNew =
        std::ranges::any_of(_skinsReceived, [&](const SkinTag* tag) { return newSkins.contains(tag->name); });
    brush->Child(0)->object->SetActive(!isNew);
    brush->Child(1)->object->SetActive(isNew);
  }
  return active;
}

void Skin::OpenController() { Find<SkinsManager>()->ToggleController(this); }
