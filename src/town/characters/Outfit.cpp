/*
 * Dresses a wearer by hanging copies of the clothes' sprite layers on five parts of her body,
 * while the folded picture is hidden. A socket that receives the item leads to Equip, which
 * listens to her pose, makes the copies and pushes out rival clothes; leaving the socket leads to
 * Unequip, which undoes this. Pose events swap the sprites on the copies, and UpdateVisualClones
 * decides which copies are active. That depends on _isShown and on the neighbours in her outfit
 * socket, so a change to one item also refreshes the others.
 */
#include "town/characters/Outfit.h"

#include "engine/objects/Copy.h"
#include "engine/physics/BoxCollider2D.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketTagValues.h"
#include "framework/utility/Debug.h"
#include "framework/utility/ListExtensions.h"
#include "framework/utility/TextExtensions.h"
#include "framework/utility/space/BoundsExtensions.h"
#include "town/characters/CharacterMannequin.h"
#include "town/components/HidingGroup.h"
#include "town/light/FlatLightReceiver.h"

namespace {

constexpr std::size_t kLongestName = 40;  // letters, in a report

// Where a copy hangs on its part of the body. It stays so: only pictures change with the pose.
void Place(Transform* copy, const OutfitSpriteLayer& layer, CharacterState state) {
  copy->SetLocalScale(Vector3::kOne);
  // In any other state only the scale is reset, and the copy keeps the place and angle it was
  // copied with.
  if (state != CharacterState::Standing && !IsSitting(state)) return;
  copy->SetLocalPosition({layer.offset.x, layer.offset.y, 0});
  copy->SetLocalAngle(IsSitting(state) ? layer.sittingRotation : layer.standingRotation);
}

void Show(const std::vector<Ref<SpriteRenderer>>& copies, bool isShown) {
  for (SpriteRenderer* copy : Existing(copies)) {
    // Unequip also runs from OnDestroy, when copies may already be on their way out.
    if (!IsBeingDestroyed(copy->object)) copy->object->SetActive(isShown);
  }
}

}  // namespace

// --- the parts of the body ---

struct Outfit::Part {
  // These point into the outfit itself, so a Part is a light view that Parts() makes anew and that
  // must not outlive its outfit.
  std::vector<OutfitSpriteLayer>* layers;
  std::vector<Ref<SpriteRenderer>>* copies;
  std::vector<OutfitSpriteLayer>* shown;  // whose pictures, place and colours count: those of the other side
                                          // when it is mirrored

  void ShowPose(bool isBent, bool onlySpecial = false) const {
    // A mirrored side may have another number of layers than the side it borrows from. With 3
    // copies and 2 shown layers, the third copy keeps its sprite.
    for (std::size_t i = 0; i < std::min(copies->size(), shown->size()); ++i) {
      const OutfitSpriteLayer& layer = (*shown)[i];
      SpriteRenderer* copy = (*copies)[i];
      if (copy && (!onlySpecial || layer.special != 0)) {
        copy->sprite = isBent ? layer.spriteOneAdult : layer.spriteZeroAdult;
      }
    }
  }
};

// In the order of CharacterBase::OutfitData.
std::array<Outfit::Part, 5> Outfit::Parts() {
  // Mirroring swaps only the third pointer: the left copies are still made from the left layers,
  // which therefore have to exist. Other methods use fixed indexes here, 0 for the torso, 1 and 2
  // for the arms, 3 and 4 for the legs.
  return {{{&torso, &torsoClone, &torso},
           {&armRight, &armRightClone, &armRight},
           {&armLeft, &armLeftClone, mirrorArms ? &armRight : &armLeft},
           {&legRight, &legRightClone, &legRight},
           {&legLeft, &legLeftClone, mirrorLegs ? &legRight : &legLeft}}};
}

// --- life ---

void Outfit::OnCreate() {
  OutfitBase::OnCreate();
  // On a mannequin the item has none: then the save knows.
  if (Owner() && originalDraggableCollider == Vector4()) yOffsetInHand = Owner()->yOffsetInHand;
  if (Handler()) {
    Handler()->shouldBeReceivedBySocket += {this, &Outfit::ShouldBeReceived};
    Handler()->onOverSocketStay += {this, [this](const Socket* socket) { UnfoldBefore(socket); }};
  }
  for (const Part& part : Parts()) {
    for (OutfitSpriteLayer& layer : *part.layers) {
      // A layer with a single picture keeps it when the limb bends, instead of going blank.
      if (!layer.spriteOneAdult) layer.spriteOneAdult = layer.spriteZeroAdult;
    }
  }
  if (spriteSetsParent) {
    spriteSetsParent->object->SetActive(false);
  } else {
    Debug::LogWarningCat("Sprite Sets Parent not set for Outfit <b>", Name(), "</b>!");
  }
  // An item that already has a wearer when it is created has to listen to her here, as Equip does
  // for one newly put on.
  if (!character) return;
  ShowFolded(false);  // in saves of before, some that came back from the bin are seen twice
  character->onBodyStateChanged += {this, &Outfit::OnBodyStateChanged};
  character->onHandsStateChanged += {this, &Outfit::OnHandStateChanged};
}

void Outfit::OnDestroy() {
  Unequip();
  _analyticsEventPipe.Dispose();
}

// --- held over somebody: a preview shows how it looks on her, and nothing hides that ---

void Outfit::UnfoldBefore(const Socket* socket) {
  // Only after a real drag, and only over a place for clothes. If she does not get it,
  // OnSocketExit folds it again.
  if (Owner()->WasDragged() && socket->HasTag(SocketTagValues::CHARACTER_OUTFIT())) ShowFolded(false);
}

void Outfit::OnSocketExit(Socket*) {
  if (!character) ShowFolded(true);
}

void Outfit::ShowFolded(bool isShown) {
  if (foldedParent && !IsBeingDestroyed(foldedParent->object)) foldedParent->object->SetActive(isShown);
}

// --- on and off ---

bool Outfit::ShouldBeReceived(Socket* socket) const {
  const auto* wearer = socket->object->GetAbove<CharacterBase>(Inactive::Include);
  // True here means only that this check has no objection: the rules below are for clothes on
  // somebody.
  if (!wearer || !socket->HasTag(SocketTagValues::CHARACTER_OUTFIT())) return true;
  if ((wearer->Age() == CharacterAge::Baby) != IsForBabies()) return false;
  // What comes back by itself waits until she has taken off what the child has given her.
  const auto* item = Get<Draggable>();
  // A dropped item may push out its rival, which ReplaceOthers does later. A respawning shirt is
  // refused as long as another shirt is in the socket.
  if (!item || !item->isRespawning) return true;
  return std::ranges::none_of(socket->elements, [this](SocketHandlerBase* worn) {
    const auto* other = worn ? worn->Get<OutfitBase>() : nullptr;
    return other && TakesPlaceOf(*other);
  });
}

bool Outfit::TakesPlaceOf(const OutfitBase& other) const {
  if (&other == this) return false;
  // Baby clothes rival whatever else is worn. Otherwise one shared kind is enough: an item that is
  // both isShirt and isPants replaces a shirt as well as trousers, while a shirt and a jacket stay
  // on together.
  return IsForBabies() || (isShirt && other.isShirt) || (isJacket && other.isJacket) ||
         (isPants && other.isPants);
}

void Outfit::OnSocketReceived(Socket* socket) {
  // Has to be known before Equip, since ReplaceOthers hides rivals for a preview and drops them
  // for a real item.
  isPreview = HasText(Name(), "preview");
  auto* wearer = socket->object->GetAbove<CharacterBase>(Inactive::Include);
  Equip(wearer, socket);
  if (isPreview || As<CharacterMannequin>(wearer)) return;
  _analyticsEventPipe.InvokeCustomEvent("outfit", "name", NameForReport(object->name));
}

// Makes one short key of a display name. "Outfit Dad's Coat (2)" becomes "outfit dad's coat (2)",
// then " dads coat ", then "_dads_coat_" and at last "dads_coat".
std::string Outfit::NameForReport(std::string name) {
  std::ranges::transform(name, name.begin(), [](char c) { return c >= 'A' && c <= 'Z' ? char(c + 32) : c; });
  name = Without(Without(name, "outfit"), "'");
  // Without an opening bracket the search starts at the end and finds nothing, so the name stays
  // whole. A closing bracket ahead of the opening one is passed over.
  const auto open = name.find('('), close = name.find(')', std::min(open, name.size()));
  if (close != name.npos) name.erase(open, close + 1 - open);
  std::ranges::replace(name, ' ', '_');
  name.erase(0, name.find_first_not_of('_'));
  // If no other character is left, the search gives npos, and adding 1 wraps it to 0, which clears
  // the name.
  name.erase(name.find_last_not_of('_') + 1);
  std::size_t letters = 0, end = 0;
  for (; end < name.size(); ++end) {
    // In UTF-8 the bytes after the first of a letter begin with the bits 10. Counting only first
    // bytes, the loop stops where letter 41 begins, so no letter is cut in half.
    const bool beginsLetter = (name[end] & 0xC0) != 0x80;
    if (beginsLetter && letters++ == kLongestName) break;
  }
  return name.substr(0, end);
}

void Outfit::Equip(CharacterBase* characterBase, Socket* socket) {
  if (!characterBase) return;
  if (!socket) socket = characterBase->socketData.outfit;
  // All checks come before the first change, so a refused call leaves the outfit as it was.
  if (!socket || !socket->HasTag(SocketTagValues::CHARACTER_OUTFIT())) return;
  character = characterBase;
  transform->SetLocalPosition({});
  character->onBodyStateChanged += {this, &Outfit::OnBodyStateChanged};
  character->onHandsStateChanged += {this, &Outfit::OnHandStateChanged};

  // Equipping again without taking it off first would otherwise leave the old copies on her.
  DestroyClones();
  const auto parts = Parts();
  for (int i = 0; i < Count(parts); ++i) {
    CloneSpriteLayer(parts[i], character->outfitData.GetByIndex(i));
  }
  ShowFolded(false);
  if (!foldedParent) Debug::LogWarningCat("Folded Parent not set for Outift <b> ", Name(), "</b>.");
  if (Owner() && Owner()->draggableCollider) Owner()->draggableCollider->SetEnabled(false);

  // A lock left from before would make UpdateVisualClones return at once, and the new copies would
  // miss their first state.
  _updateOutfitClones = true;
  // The whole torso gets its picture once here, because OnBodyStateChanged changes only its
  // special layers.
  parts[0].ShowPose(IsSitting(character->state));
  OnBodyStateChanged(character, character->state);
  OnHandStateChanged(character, character->handRightFull, character->handLeftFull);
  // Comes after the poses and the showing, because the collider is measured from the copies that
  // are visible.
  if (As<CharacterMannequin>(character.Get())) SetMannequinColliderAndOffset();
  ReplaceOthers(socket);
  // A jacket with sleeves that has just come on hides the sleeves of the shirt beneath.
  ForOthers([](Outfit& other) { other.UpdateVisualClones(); });
}

// Works without a wearer too, as OnDestroy needs; only the steps after the check for one depend on
// her. The mannequin's collider goes first, while character still tells that it is a mannequin.
void Outfit::Unequip() {
  if (As<CharacterMannequin>(character.Get())) ResetMannequinColliderAndOffset();
  DestroyClones();
  for (HidingGroup* group : Existing(std::exchange(_hidingGroups, {}))) group->Remove(transform);
  ShowFolded(true);
  if (Owner() && Owner()->draggableCollider) Owner()->draggableCollider->SetEnabled(true);
  if (!character) return;
  character->onBodyStateChanged -= {this, &Outfit::OnBodyStateChanged};
  character->onHandsStateChanged -= {this, &Outfit::OnHandStateChanged};
  // The others must refresh as if this item were gone, yet ForOthers finds them through character,
  // which is therefore cleared last. With _isShown off, a shirt under this sleeved jacket shows
  // its sleeves again. The flag is then put back for the next wearer.
  const bool wasShown = std::exchange(_isShown, false);
  ForOthers([](Outfit& other) { other.UpdateVisualClones(); });
  _isShown = wasShown;
  character = nullptr;
}

// A shirt drops the shirt that she wore; a preview only hides it.
void Outfit::ReplaceOthers(Socket* socket) {
  // Goes through a copy of the list, since TryToRemove changes the socket's own.
  for (SocketHandlerBase* item : Existing(std::vector(socket->elements))) {
    auto* other = item->Get<OutfitBase>();
    if (!other || !TakesPlaceOf(*other)) continue;
    if (isPreview) {
      _hidingGroups.emplace_back(HidingGroup::AddTransformToHidingGroup(other->transform, transform));
    } else if (!other->isPreview) {
      // It may have been hidden, for example behind a preview, and has to be seen once it is
      // dropped.
      other->object->SetActive(true);
      socket->TryToRemove(item, true, false);
    }
  }
}

// --- the copies on the wearer ---

void Outfit::CloneSpriteLayer(const Part& part, Transform* parent) {
  const auto& layers = *part.layers;
  if (layers.empty() || !parent || !layers.front().renderer) return;
  // Only the first layer's object is copied, so the renderers of the other layers must lie below
  // it, in the order of the layers.
  const SceneObject* original = layers.front().renderer->object;
  SceneObject* copy = Copy(original, parent);
  copy->name = original->name + "(Outfit Clone)";
  if (!object->IsSaved()) copy->hideFlags |= kNeverSaved;
  if (!part.shown->empty()) Place(copy->transform, part.shown->front(), character->state);

  std::vector<SpriteRenderer*> originals, copies;
  original->GetAllBelow(originals, Inactive::Include);
  copy->GetAllBelow(copies, Inactive::Include);
  part.copies->assign(copies.begin(), copies.end());
  // A mismatch is only reported. ShowPose stops at the shorter list, so the copies that have a
  // layer still work.
  if (copies.size() != layers.size()) {
    Debug::LogErrorCat("Cloning Outfit SpriteRenderers got an Unexpected Error on <b>", Name(),
                       "</b>.\nParent: <b>", parent->object->name, "</b>, Lengths: <b>", copies.size(),
                       "</b>/<b>", layers.size(), "</b>");
  }

  // The light knows how the originals look by day.
  auto* light = Get<FlatLightReceiver>();
  for (std::size_t i = 0; light && i < copies.size(); ++i) {
    // Originals and copies come from the same hierarchy, so equal indexes mean the same picture.
    const bool isKnown = light->IsControllingRenderer(originals[i]);
    light->AddTarget(copies[i], isKnown ? light->GetOriginalColor(originals[i]) : copies[i]->color);
  }
}

void Outfit::DestroyClones() {
  std::vector<SpriteRenderer*> gone;
  for (const Part& part : Parts()) {
    // The lists are emptied before anything is destroyed, so later calls do not meet dying copies.
    const auto copies = std::exchange(*part.copies, {});
    for (SpriteRenderer* copy : Existing(copies)) gone.push_back(copy);
    // The first copy sits on the top object, and destroying that takes the rest of the part with
    // it.
    SpriteRenderer* top = copies.empty() ? nullptr : copies.front().Get();
    if (top && !IsBeingDestroyed(top->object)) Destroy(top->object);
  }
  if (auto* light = Get<FlatLightReceiver>()) light->RemoveTargets(gone, true);
}

// The arms are left out, as they follow the hands and not the body.
void Outfit::OnBodyStateChanged(CharacterBase*, CharacterState state) {
  const auto parts = Parts();
  const bool isSitting = IsSitting(state);
  parts[0].ShowPose(isSitting, true);
  parts[3].ShowPose(isSitting);
  parts[4].ShowPose(isSitting);
  UpdateVisualClones();
}

void Outfit::OnHandStateChanged(CharacterBase*, bool right, bool left) {
  const auto parts = Parts();
  parts[1].ShowPose(right);
  parts[2].ShowPose(left);
  UpdateVisualClones();
}

// A jacket that appears or goes changes what others show.
void Outfit::SetAllClonesState(bool active) {
  // Kept even without a wearer: OnEnable usually comes before Equip, which then finds the flag
  // set.
  _isShown = active;
  if (!character) return;
  UpdateVisualClones();
  ForOthers([](Outfit& other) { other.UpdateVisualClones(); });
}

void Outfit::UpdateVisualClones() {
  if (!_updateOutfitClones) return;
  // Trousers alone show no arms, and a jacket alone no legs. A shirt may show legs, so a long one
  // can have layers there.
  const bool showsArms = isShirt ? !IsUnderSleeves() : isJacket || IsForBabies();
  const bool showsLegs = isShirt || isPants || IsForBabies();
  Show(torsoClone, _isShown);
  for (const auto* arm : {&armRightClone, &armLeftClone}) Show(*arm, _isShown && showsArms);
  for (const auto* leg : {&legRightClone, &legLeftClone}) Show(*leg, _isShown && showsLegs);
}

void Outfit::ForOthers(const std::function<void(Outfit&)>& visit) const {
  // Without a wearer nobody is visited, so callers must run this while character is still set.
  const Socket* socket = character ? character->socketData.outfit.Get() : nullptr;
  if (!socket) return;
  for (const SocketHandlerBase* item : Existing(std::vector(socket->elements))) {
    auto* other = item->Get<Outfit>();
    if (other && other != this) visit(*other);
  }
}

bool Outfit::IsUnderSleeves() const {
  bool isUnder = false;
  ForOthers([&](const Outfit& other) {
    // A hidden jacket does not count, so the sleeves of the shirt come back when it is switched
    // off.
    isUnder = isUnder || (other._isShown && other.isJacket && other.jacketHasSleeves);
  });
  return isUnder && shirtHasSleeves;
}

std::vector<SpriteRenderer*> Outfit::GetClonedRenderers(bool needTorso, bool needArms, bool needLegs,
                                                        bool needInactives) const {
  std::vector<SpriteRenderer*> found;
  const std::pair<const std::vector<Ref<SpriteRenderer>>*, bool> parts[] = {{&torsoClone, needTorso},
                                                                            {&armRightClone, needArms},
                                                                            {&armLeftClone, needArms},
                                                                            {&legRightClone, needLegs},
                                                                            {&legLeftClone, needLegs}};
  for (const auto& [copies, isNeeded] : parts) {
    for (SpriteRenderer* copy : Existing(*copies)) {
      // needInactives lets in renderers that are disabled, but copies whose object is inactive are
      // left out even then.
      if (isNeeded && copy->object->IsActive() && (needInactives || copy->IsEnabled())) {
        found.push_back(copy);
      }
    }
  }
  return found;
}

// --- colours ---

void Outfit::TintLayers(int channel, const Color& tint) {
  Color* kept = At(tintChannels, channel);
  if (!kept) return;
  *kept = tint;
  for (const TintedRenderer& part : folded) {
    if (part.channel == channel) CharacterBase::SetRendererColor(part.renderer, tint);
  }
  for (const Part& part : Parts()) {
    for (std::size_t i = 0; i < std::min(part.layers->size(), part.shown->size()); ++i) {
      const OutfitSpriteLayer& layer = (*part.layers)[i];
      // The channel comes from the side that is shown, the tintable flag from the layer itself.
      // With mirrorArms, layer 0 of the left arm is dyed with the channel of layer 0 of the right
      // arm.
      if ((*part.shown)[i].channel != channel) continue;
      CharacterBase::SetRendererColor(layer.renderer, layer.tintable ? tint : Color::kWhite);
    }
  }
}

void Outfit::SetTorsoSprites(int layerIndex, Sprite* firstSprite, Sprite* secondSprite) {
  OutfitSpriteLayer* layer = At(torso, layerIndex);
  if (!layer) return;
  layer->spriteZeroAdult = firstSprite;
  layer->spriteOneAdult = secondSprite;
  // The whole torso is redrawn, since a pose event would leave layers without special unchanged
  // until the next Equip. Pass both sprites: OnCreate alone fills in a second one.
  if (character) Parts()[0].ShowPose(IsSitting(character->state));
}

// --- on a mannequin: fingers take it where it is drawn ---

void Outfit::SetMannequinColliderAndOffset() {
  Collider2D* collider = Owner() ? Owner()->draggableCollider.Get() : nullptr;
  const auto copies = GetClonedRenderers(true, false, true, false);
  if (!collider || copies.empty()) return;
  auto* box = As<BoxCollider2D>(collider);
  // All zeros means that nothing is kept yet. Fitting again without a reset must not overwrite the
  // true values with fitted ones.
  if (originalDraggableCollider == Vector4()) {
    const Vector2 offset = collider->Offset(), size = box ? box->Size() : Vector2();
    originalDraggableCollider = {offset.x, offset.y, size.x, size.y};
    yOffsetInHand = std::exchange(Owner()->yOffsetInHand, 0.0f);
  }
  const Bounds drawn = CalculateBoundsFromRenderers(this, copies);
  // The bounds are in world space and the offset counts from the collider: a centre at (2, 3) with
  // the collider at (2, 1) gives (0, 2).
  collider->SetOffset((drawn.center - collider->transform->Position()).XY());
  if (box) box->SetSize(drawn.Size().XY());
}

void Outfit::ResetMannequinColliderAndOffset() {
  // Clearing it marks the item as off the mannequin, so a second reset does nothing and the next
  // fitting keeps fresh values.
  const Vector4 original = std::exchange(originalDraggableCollider, {});
  Collider2D* collider = Owner() ? Owner()->draggableCollider.Get() : nullptr;
  if (!collider || original == Vector4()) return;
  collider->SetOffset({original.x, original.y});
  if (auto* box = As<BoxCollider2D>(collider)) box->SetSize({original.z, original.w});
  Owner()->yOffsetInHand = yOffsetInHand;
}
