#include "game/albums/packs/CardPlaceHolder.h"

#include <ranges>

#include "engine/objects/SceneObject.h"
#include "engine/time/Time.h"
#include "engine/tween/Tweens.h"
#include "framework/texts/Localization.h"

namespace {

constexpr double kLooking = 1;  // seconds, in which nobody sends away what has just been won

// Puts back what has flown away.
void Land(Transform* transform, const Vector3& place) {
  Tweens::Kill(transform);
  transform->SetLocalPosition(place);
  transform->SetLocalScale({1, 1, 1});
}

auto ForRarest(const std::vector<CardPlaceHolder::VisualEffect>& effects) {
  return effects | std::views::filter([](const auto& effect) {
           return effect.rarityType == AlbumElement::RarityType::ULTRA_RARE;
         });
}

}  // namespace

void CardPlaceHolder::OnCreate() {
  _starPlace = StarCountCounter->transform->LocalPosition();
  flipButton->onClick += {this, &CardPlaceHolder::Celebrate};
  Clear();
}

void CardPlaceHolder::Clear() {
  Tweens::Kill(transform);
  transform->SetLocalScale({});
  ShowGlow(false);
}

void CardPlaceHolder::SetCard(const CardElementData* card, bool duplicate) {
  Clear();
  transform->SetLocalScale({1, 1, 1});
  Land(MoveButton->transform, {});
  Land(StarCountCounter->transform, _starPlace);
  StarCountText->transform->SetLocalScale({1, 1, 1});
  InfoText->transform->SetLocalScale({1, 1, 1});
  back->transform->SetLocalScale({1, 1, 1});
  front->transform->Above(2)->SetLocalScale({0, 1, 1});  // its animation turns it over
  flipButton->interactable = MoveButton->interactable = true;

  isDuplicate = duplicate;
  StarCountCounter->SetActive(duplicate);
  InfoText->text = Localization::Get(duplicate ? "card_again" : "card_new");
  back->sprite = card->cardInfoData->cardBack;
  front->sprite = card->cardInfoData->cardFront;
  StarCountText->text = std::to_string(card->cardInfoData->starCount);
  stickerResizer->ResizeSticker(card, sticker);
  _isRarest = card->Rarity() == AlbumElement::RarityType::ULTRA_RARE;
  ShowGlow(_isRarest);
}

void CardPlaceHolder::ShowGlow(bool isShown) {
  for (const VisualEffect& effect : ForRarest(effects)) {
    for (Image* glow : effect.glowArray) {
      glow->color = effect.glowColor;
      glow->SetEnabled(isShown);
    }
  }
}

void CardPlaceHolder::Celebrate() {
  flipButton->interactable = false;
  _turnTime = Time::Now();
  if (!_isRarest) return;
  for (const VisualEffect& effect : ForRarest(effects)) {
    for (ParticleSystem* sparks : effect.cardParticleSystems) sparks->Play();
  }
}

bool CardPlaceHolder::IsThere() const { return transform->LocalScale().x > 0 && MoveButton->interactable; }

bool CardPlaceHolder::IsSeen() const { return Time::Now() - _turnTime > kLooking; }

Transform* CardPlaceHolder::TakeOff() {
  MoveButton->interactable = false;
  ShowGlow(false);
  (isDuplicate ? StarCountText : InfoText)->transform->SetLocalScale({});
  return isDuplicate ? StarCountCounter->transform : MoveButton->transform;
}
