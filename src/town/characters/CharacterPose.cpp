/*
 * Takes a character out of her scene for a picture and puts her back. The constructor moves her,
 * Stand changes her state, hands, limbs, eyes and colours, and both leave steps in one list that
 * bring the old values back. The destructor runs these from last to first, however far the posing
 * got.
 */
#include "town/characters/CharacterPose.h"

#include "town/characters/CharacterFace.h"
#include "town/contextmenus/ContextMenu.h"
#include "town/light/FlatLightReceiver.h"

namespace {

constexpr Vector3 kFarAway{-9999, -9999, 0};

}  // namespace

CharacterPose::CharacterPose(CharacterController* character) : _character(character) {
  Transform* body = character->transform;
  _undo.push_back([body, parent = Ref<Transform>(body->Parent()), index = body->SiblingIndex(),
                   position = body->LocalPosition(), rotation = body->LocalRotation(),
                   scale = body->LocalScale(), isActive = body->object->IsActive()] {
    body->object->SetActive(isActive);
    // The parent comes first: the index and the local values count within it.
    body->SetParent(parent, false);
    body->SetSiblingIndex(index);
    body->SetLocalPosition(position);
    body->SetLocalRotation(rotation);
    body->SetLocalScale(scale);
  });
  body->SetParent(nullptr);
  body->SetPosition(kFarAway);
  body->SetRotation(Quaternion::kIdentity);
  body->SetLocalScale(Vector3::kOne);
  body->object->SetActive(true);
}

CharacterPose::~CharacterPose() {
  // She is checked before every step, so the rest is skipped once she no longer exists.
  for (auto undo = _undo.rbegin(); _character && undo != _undo.rend(); ++undo) (*undo)();
}

void CharacterPose::Stand() {
  CharacterController* who = _character;
  if (who->state != CharacterState::Standing) {
    _undo.push_back([who, state = who->state] { who->ChangeBodyState(state); });
    who->ChangeBodyState(CharacterState::Standing);
  }
  // Recorded before the hands are reset below, or the defaults would be what comes back.
  _undo.push_back([who, isRight = who->handRightFull, isLeft = who->handLeftFull] {
    who->ChangeRightHandState(isRight);
    who->ChangeLeftHandState(isLeft);
  });
  who->SetHandsToDefault();
  for (ContextMenu* menu : who->object->AllBelow<ContextMenu>(Inactive::Include)) menu->Close(0, true, true);
  for (Limbs* limbs : who->object->AllBelow<Limbs>()) {
    limbs->SetToDefaults(true);
    _undo.push_back([limbs] { limbs->SetFromCapture(); });
  }
  OpenEyes();
  Unlight();
}

void CharacterPose::OpenEyes() {
  const CharacterFace* face = _character->Face();
  SpriteRenderer* eyes = face ? face->visualData.eyes.Get() : nullptr;
  // Only the closed sprite is replaced; any other look of the eyes stays in the picture.
  if (!eyes || eyes->sprite != face->visualData.eyesClose) return;
  _undo.push_back([eyes, closed = eyes->sprite] { eyes->sprite = closed; });
  eyes->sprite = face->visualData.eyesOpen;
}

void CharacterPose::Unlight() {
  for (const FlatLightReceiver* receiver : _character->object->AllBelow<FlatLightReceiver>()) {
    for (SpriteRenderer* renderer : Existing(receiver->renderers)) {
      // If two receivers share a renderer, the first step holds the lit colour and the second the
      // plain one; undone in reverse, the lit one is set last.
      _undo.push_back([renderer, lit = renderer->color] { renderer->color = lit; });
      renderer->color = receiver->GetOriginalColor(renderer);
    }
  }
}
