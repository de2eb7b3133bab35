/*
 * Keeps a choice of colour or pattern, and applies it to the clothes in torsoSocket on MakeChange.
 * The methods for choosing only store currentColor, currentIndex or isPattern and may move the
 * glow; isPattern then decides which kind of work is done. Dyeing takes all the clothes out and
 * puts them back a frame later. Printing swaps sprites in place, on the first outfit only. Whether
 * patterns are offered depends on a sticker layer in that same outfit.
 */
#include "game/playgrounds/Nimbra1ClothMachine.h"

#include "framework/actions/DataHolders.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/SocketGuests.h"
#include "framework/utility/ListExtensions.h"
#include "framework/utility/TextExtensions.h"
#include "framework/utility/space/SpriteColor.h"

namespace {

// The choice that is not in use is moved out of sight, not switched off.
constexpr float kPutAway = 100;  // local height of what is not shown
constexpr float kHalfSeen = 0.5f;

bool IsSticker(const SpriteRenderer* layer) { return layer && HasText(layer->Name(), "sticker"); }

void SetHeight(Transform* part, float height) {
  part->SetLocalPosition({part->LocalPosition().x, height, part->LocalPosition().z});
}

// The channel that somebody has dyed before, or else the first one.
int ColorChannelOf(const Outfit& outfit) {
  const auto& channels = outfit.tintChannels;
  const auto dyed = std::ranges::find_if(channels, [](const Color& color) { return color != Color::kWhite; });
  // Channels white, red, white give 1, so the red one is dyed over. If all are white, or there are
  // none, the result is 0.
  return dyed == channels.end() ? 0 : int(dyed - channels.begin());
}

}  // namespace

void Nimbra1ClothMachine::OnStart() {
  SetHeight(buttonGlow, kPutAway);
  // Drops a colour that came with the stored fields: at alpha 0 ChangeClothColor does nothing
  // until a colour is picked.
  currentColor.a = 0;
  ShowPatterns();
  Select(isPattern);
  // Clothes that already lie in the machine are looked at here, since the event is hooked up only
  // afterwards.
  if (!Outfits().empty()) OnReceive();
  if (torsoSocket) torsoSocket->onReceivedHandlerBase += {this, &Nimbra1ClothMachine::Received};
}

void Nimbra1ClothMachine::ShowPatterns() {
  _scroll = patternSelect->object->GetBelow<Scrollable>(Inactive::Include);
  if (!_scroll) return;
  const auto shown = _scroll->object->AllBelow<SpriteRenderer>(Inactive::Include);
  // Counts the places to show a pattern, not the patterns themselves, and does so even if the
  // lists below do not match.
  _patternCount = Count(shown);
  // One index is used for both lists. If their lengths differ, the pictures that are already there
  // stay.
  if (patterns.size() != patternsFolded.size()) return;
  for (std::size_t i = 0; i < std::min(shown.size(), patterns.size()); ++i) shown[i]->sprite = patterns[i];
}

std::vector<Outfit*> Nimbra1ClothMachine::Outfits() const {
  std::vector<Outfit*> outfits;
  for (const SocketHandlerBase* item : GuestsOf({torsoSocket})) {
    // Guests without an Outfit are left out.
    if (auto* outfit = item->Get<Outfit>()) outfits.push_back(outfit);
  }
  return outfits;
}

// --- what there is to choose from ---

void Nimbra1ClothMachine::Select(bool patternsToo) {
  isPattern = patternsToo;
  SetHeight(colorSelect, isPattern ? kPutAway : 0);
  SetHeight(patternSelect, isPattern ? 0 : kPutAway);
  SpriteRenderer* chosen = isPattern ? patternButton : colorButton;
  for (SpriteRenderer* button : {colorButton.Get(), patternButton.Get()}) {
    SetSpriteColor(button, Color::kWhite.WithAlpha(button == chosen ? 1 : kHalfSeen));
  }
  Mark(chosen->transform);
}

void Nimbra1ClothMachine::Mark(Transform* target) {
  if (!target) return;
  buttonGlow->SetParent(target, false);
  buttonGlow->SetLocalPosition({});
}

bool Nimbra1ClothMachine::HasPattern() const {
  const auto outfits = Outfits();
  // Looks at the first outfit only, as ChangePattern does.
  return !outfits.empty() && std::ranges::any_of(outfits.front()->torso, [](const OutfitSpriteLayer& layer) {
    return IsSticker(layer.renderer);
  });
}

void Nimbra1ClothMachine::OfferPatterns(bool isOffered) {
  blockSticker->object->SetActive(!isOffered);
  stickerButtonCollider->SetEnabled(isOffered);
  // Without this isPattern could stay set, and MakeChange would try to print on clothes that have
  // no layer for it instead of dyeing them.
  if (!isOffered) SelectColors();
}

void Nimbra1ClothMachine::ChangeColor(SpriteRenderer* swatch) {
  auto* color = swatch ? swatch->Get<DataHolderColor>() : nullptr;
  if (color && !color->values.empty()) ChangeColor(color->values.front(), swatch->transform);
}

void Nimbra1ClothMachine::ChangeColor(Color color, Transform* target) {
  currentColor = color;
  Mark(target);
}

void Nimbra1ClothMachine::ChangePatternIndex(int index) {
  // The index counts from the first row in view. With 4 patterns in a row and the list scrolled to
  // 2, index 1 becomes 1 + 4 * 2 = 9.
  if (_scroll) currentIndex = index + patternsInRow * _scroll->current;
}

void Nimbra1ClothMachine::StepPattern(int step) {
  currentIndex = Around(currentIndex + step, std::size_t(_patternCount));
}

// --- at work ---

void Nimbra1ClothMachine::MakeChange() {
  isPattern ? ChangePattern(currentIndex) : ChangeClothColor(currentColor);
}

void Nimbra1ClothMachine::ChangeClothColor(Color color) {
  // Has to be collected before the socket is emptied, as afterwards there are no guests left to
  // find.
  const auto outfits = Outfits();
  if (color.a <= 0 || isPattern || outfits.empty()) return;
  currentColor = color;
  torsoSocket->TryToRemoveAll(true, false);
  // The first outfit decides on the channel for the others too.
  for (Outfit* outfit : outfits) outfit->TintLayers(ColorChannelOf(*outfits.front()), color);
  Start(PutOnAgain({outfits.begin(), outfits.end()}));
}

// Whoever stands in the machine shows the new look only when the clothes are put on again.
Routine Nimbra1ClothMachine::PutOnAgain(std::vector<Ref<Outfit>> outfits) {
  co_await NextFrame();
  for (Outfit* outfit : outfits) {
    // An outfit that is no longer there after the frame, or that has no Draggable, is passed over.
    auto* item = outfit ? outfit->Get<Draggable>() : nullptr;
    if (!item) continue;
    // Has to be set before the socket receives the item, or putting the clothes back would sound
    // like a drop.
    item->muteNextDropsound = true;
    torsoSocket->TryToReceive(item->object);
  }
}

void Nimbra1ClothMachine::ChangePattern(int index) {
  const auto outfits = Outfits();
  const Ref<Sprite>* pattern = At(patterns, index);
  // An index outside of the list changes nothing, and currentIndex keeps its old value.
  if (!isPattern || outfits.empty() || !pattern) return;
  currentIndex = index;
  Outfit& outfit = *outfits.front();
  for (int i = 0; i < Count(outfit.torso); ++i) {
    SpriteRenderer* layer = outfit.torso[i].renderer;
    if (!IsSticker(layer)) continue;
    layer->sprite = *pattern;
    outfit.SetTorsoSprites(i, *pattern, *pattern);
  }
  const Ref<Sprite>* folded = At(patternsFolded, index);
  for (const Outfit::TintedRenderer& part : outfit.folded) {
    // If there is no folded picture for this index, the folded clothes keep theirs, although the
    // torso has already changed.
    if (folded && IsSticker(part.renderer)) part.renderer->sprite = *folded;
  }
}

void Nimbra1ClothMachine::PlayParticle() {
  ParticleSystemEntity* effect = isPattern ? particleEntityPattern : particleEntity;
  // The effect for colours plays even with no clothes in the machine; the one for patterns needs
  // something to print on.
  if (effect && (!isPattern || HasPattern())) effect->Play();
}
