#include "town/things/DraggablePointerTapOnColliderEventHandler.h"

#include "framework/interaction/Draggable.h"

void DraggablePointerTapOnColliderEventHandler::OnStart() {
  DraggableInsideColliderChecker::OnStart();
  ShowColliderToTest(false);
  if (!draggable) return;
  draggable->onPointerTap += {this, &DraggablePointerTapOnColliderEventHandler::TellIfOver};
  draggable->onPointerMoved += {this, &DraggablePointerTapOnColliderEventHandler::ItemLeft};
}

void DraggablePointerTapOnColliderEventHandler::TellIfOver() {
  ShowColliderToTest(true);
  if (!CheckIfInsideOrOnCollider()) return;
  Tell(OnTapped, Tapped);
}

void DraggablePointerTapOnColliderEventHandler::ItemLeft() {
  Tell(OnLeftCollider, LeftCollider);
  ShowColliderToTest(false);
}

void DraggablePointerTapOnColliderEventHandler::ShowColliderToTest(bool show) {
  if (toggleColliderToTest && colliderToTest) colliderToTest->object->SetActive(show);
}
