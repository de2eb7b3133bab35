/*
 * Puts a falling character into a socket when a trigger reports any part of her. It does nothing
 * if the socket is taken.
 */
#include "sights/water/Nimbra2WaterCharacterSocket.h"

#include "engine/physics/Rigidbody2D.h"
#include "framework/interaction/DraggableSocketHandler.h"
#include "framework/interaction/Socket.h"
#include "town/characters/CharacterController.h"

SceneObject* Nimbra2WaterCharacterSocket::GetCharacterSceneObject(const SceneObject* characterSceneObject) {
  // The trigger may have met an arm or a leg, so the search goes upwards to the whole character.
  auto* character = characterSceneObject ? characterSceneObject->GetAbove<CharacterController>() : nullptr;
  return character ? character->object : nullptr;
}

// Whoever stands beside it falls a little at each load, and would throw out who sits there.
void Nimbra2WaterCharacterSocket::TryToSetCharacterInSocket(SceneObject* target) {
  if (socket->IsFull()) return;
  const SceneObject* character = GetCharacterSceneObject(target);
  const auto* body = character ? character->Get<Rigidbody2D>() : nullptr;
  if (!body || !body->simulated) return;
  auto* handler = character->Get<DraggableSocketHandler>();
  // Who already sits in some socket is left there.
  if (handler && !handler->InSocket()) socket->TryToReceive(handler);
}
