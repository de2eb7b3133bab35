/*
 * Collects the parts of a washing machine from the children of a scenery object, then moves,
 * lights and labels them for its owner. Find comes first and has to return true, as methods such
 * as Begin and Lock use the parts without a check. Begin and End are a pair: End halts what Begin
 * sets going.
 */
#include "sights/appliances/WasherBody.h"

#include "engine/physics/Collider2D.h"
#include "framework/actions/ActionSceneObjectSwap.h"
#include "framework/utility/space/TransformExtensions.h"

namespace {

// A number out of range gives null instead of a bad child access; inactive parts are found as
// well.
template <class T>
T* PartOf(const SceneObject* body, int child) {
  const bool isThere = child >= 0 && child < body->transform->ChildCount();
  return isThere ? body->transform->Child(child)->object->GetBelow<T>(Inactive::Include) : nullptr;
}

}  // namespace

bool WasherBody::Find(const SceneObject* body, const Parts& parts) {
  _door = body->GetBelow<ActionSpriteAnimator>();
  _shake = body->Get<ActionTransform>();
  _drum = PartOf<ActionTransform>(body, parts.drum);
  _splashes = PartOf<ParticleSystem>(body, parts.drum);
  _button = PartOf<Clickable>(body, parts.button);
  _tray = PartOf<Clickable>(body, parts.tray);
  _hasSoap = PartOf<DataHolderBool>(body, parts.tray);
  _timer = PartOf<TextMesh>(body, parts.timer);
  _takeOut = PartOf<Clickable>(body, parts.takeOut);
  _lamp = PartOf<SpriteRenderer>(body, parts.lamp);
  // The drum needs a child of its own, as Cloths() takes the first without asking.
  return _door && _shake && _drum && _splashes && _button && _tray && _hasSoap && _timer && _takeOut &&
         _lamp && _drum->transform->ChildCount() > 0;
}

void WasherBody::Lock(bool locked) const {
  // The button isn't locked, so a wash can still be stopped by it.
  ComponentSetActive<Collider2D>(_door, !locked);
  Switch(_tray->clickableCollider, !locked);
}

void WasherBody::ShutTray() const {
  if (auto* tray = _tray->Get<ActionSceneObjectSwap>()) tray->Revert();
}

void WasherBody::Begin(Sprite* lampOn) const {
  _shake->Execute();
  _drum->Execute();
  _lamp->sprite = lampOn;
  if (auto* foam = _splashes->transform->FirstChild()) foam->object->SetActive(_hasSoap->GetValue(0));
  _splashes->Play();
}

// 5 shows as "50:00" and 0 as "00:00".
void WasherBody::ShowTime(int tenMinutes) const { _timer->text = std::to_string(tenMinutes) + "0:00"; }

void WasherBody::End(Sprite* lampOff) const {
  _timer->text.clear();
  _splashes->Stop();
  _lamp->sprite = lampOff;
  _hasSoap->SetValue(false, 0, false);
  for (ActionTransform* motion : {_drum.Get(), _shake.Get()}) {
    motion->Halt(false);  // one that goes there and back would begin anew at its end
    motion->transform->SetLocalAngle(0);
  }
}
