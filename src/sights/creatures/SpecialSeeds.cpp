#include "sights/creatures/SpecialSeeds.h"

#include "engine/physics/BoxCollider2D.h"
#include "engine/physics/Rigidbody2D.h"
#include "engine/tween/Tweens.h"
#include "framework/actions/ActionAudioControl.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/Socket.h"
#include "framework/rooms/BeforeSave.h"
#include "framework/rooms/SaveManager.h"
#include "sights/creatures/FairvaleGlimmerwing.h"
#include "town/kitchen/FoodItem.h"
#include "town/menus/MenuManager.h"

namespace {

constexpr std::string_view kGameWithoutMagic = "lagoon";

constexpr float kRise = 2;  // world units
constexpr float kRiseSeconds = 1;
constexpr float kTurn = -359;  // degrees: all the way round, not the shortest one
constexpr float kTurnSeconds = 5;

constexpr float kTiny = 0.2f;
constexpr float kScaleSeconds = 0.2f;
constexpr float kTinySeconds = 5;

constexpr float kFadeSeconds = 1;
constexpr float kShineSeconds = 6;

bool IsMagicGame() {
  const auto* saves = Find<SaveManager>();
  return !saves || saves->SaveInfo().GameName != kGameWithoutMagic;
}

}  // namespace

void SpecialSeeds::OnStart() {
  if (auto* food = Get<FoodItem>()) {
    food->OnSendConsumingTarget += {this, &SpecialSeeds::Eating};
    food->OnConsumed += {this, &SpecialSeeds::Eaten};
  } else if (auto* menus = Find<MenuManager>()) {
    menus->menuCharacter->OnOpened += {this, &SpecialSeeds::ResetEffects};
  }
}

void SpecialSeeds::Eaten() {
  if (!target) return;
  const bool isMagic = IsMagicGame();
  if (auto* sound = Get<ActionAudioControl>()) sound->SetEnabled(isMagic);
  auto* character = isMagic ? target->object->GetAbove<CharacterController>() : nullptr;
  if (!character || character->object->GetBelow<FairvaleGlimmerwing>(Inactive::Include)) return;
  SceneObject* body = character->transform->Child(0)->object;
  if (body->Get<SpecialSeeds>()) return;
  auto* magic = body->Add<SpecialSeeds>();
  magic->effect = effect;
  magic->tintColor = tintColor;
  magic->target = character->transform;
  magic->StartEffect();
}

// --- the effect ---

void SpecialSeeds::StartEffect() {
  BeforeSave({this, &SpecialSeeds::ResetEffects});
  if (object->GetAbove<Socket>()) return;  // who sits stays as she is
  switch (effect) {
    case SpecialEffects::floating:
      _running = Start(Float());
      break;
    case SpecialEffects::minimizing:
      _running = Start(Shrink());
      break;
    case SpecialEffects::tinting:
      _running = Start(Shine());
      break;
    case SpecialEffects::none:
      break;
  }
}

Routine SpecialSeeds::Float() {
  CharacterController* character = Character();
  auto* draggable = character->Get<Draggable>();
  character->FreezeLimbs();
  character->SetMenuActive(false);
  character->ChangeRightHandState(true);
  character->ChangeLeftHandState(true);
  draggable->draggableRigidbody2D->simulated = false;
  draggable->HoldFast(true);
  Tweens::Kill(target);  // a swimmer's waves would draw her back
  Tweens::MoveY(target, target->Position().y + kRise, kRiseSeconds)->SetEase(Ease::Linear);
  co_await Seconds{kRiseSeconds};
  Tweens::RotateLocal(target, {0, 0, kTurn}, kTurnSeconds, RotateMode::Full)->SetEase(Ease::Linear);
  co_await Seconds{kTurnSeconds};
  ResetEffects();
}

Routine SpecialSeeds::Shrink() {
  const auto* draggable = target->Get<Draggable>();
  target->Get<DraggableSocketHandler>()->SetEnabled(false);  // she would grow in a seat
  Character()->SetMenuActive(false);
  _height = target->Position().y - draggable->GetLowestPoint();
  for (std::size_t i = 0;
       Collider2D * one : {draggable->draggableCollider.Get(), draggable->supportCollider.Get()}) {
    if (auto* box = As<BoxCollider2D>(one)) _boxes[i++] = {box, box->Size(), box->Offset()};
  }
  const auto scale = [this] { return _scale; };
  const auto scaleTo = [this](float to) { ScaleTo(to); };
  Tweens::Change(this, scale, scaleTo, kTiny, kScaleSeconds)->SetEase(Ease::Linear);
  co_await Seconds{kScaleSeconds + kTinySeconds};
  Tweens::Change(this, scale, scaleTo, 1, kScaleSeconds)->SetEase(Ease::Linear);
  co_await Seconds{kScaleSeconds};
  ResetEffects();
}

// Her feet stay where they are.
void SpecialSeeds::ScaleTo(float scale) {
  target->SetPosition(target->Position() + Vector3{0, (scale - _scale) * _height, 0});
  transform->SetLocalScale({scale, scale, 1});
  _scale = scale;
  for (const Box& box : _boxes) {
    if (!box.collider) continue;
    box.collider->SetSize(box.size * scale);
    box.collider->SetOffset(box.offset * scale);
  }
}

Routine SpecialSeeds::Shine() {
  _skin = Character()->skinColor;
  const auto skin = [this] { return _skin; };
  const auto tintTo = [this](const Color& color) { TintTo(color); };
  Tweens::Change(this, skin, tintTo, tintColor, kFadeSeconds)->SetEase(Ease::Linear);
  co_await Seconds{kFadeSeconds + kShineSeconds};
  Tweens::Change(this, skin, tintTo, Character()->skinColor, kFadeSeconds)->SetEase(Ease::Linear);
  co_await Seconds{kFadeSeconds};
  ResetEffects();
}

void SpecialSeeds::TintTo(const Color& color) {
  _skin = color;
  Character()->SetSkinColor(color, false);
}

// Gives her back as she was, however far it has come.
void SpecialSeeds::ResetEffects() {
  const bool wasRunning = _running.IsRunning();
  _running.Stop();
  Tweens::Kill(this);
  if (wasRunning && target) {
    CharacterController* character = Character();
    auto* draggable = character->Get<Draggable>();
    switch (effect) {
      case SpecialEffects::floating:
        Tweens::Kill(target);
        target->SetLocalAngle(0);
        character->UnfreezeLimbs();
        character->SetHandsToDefault();
        draggable->draggableRigidbody2D->simulated = true;
        draggable->HoldFast(false);
        draggable->BeginFall();
        break;
      case SpecialEffects::minimizing:
        ScaleTo(1);
        character->Get<DraggableSocketHandler>()->SetEnabled(true);
        break;
      default:
        character->ResetSkinColor();
    }
    character->SetMenuActive(true);
  }
  DestroyNow(this);
}
