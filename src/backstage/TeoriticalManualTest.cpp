/*
 * Shows people of the present room one at a time as copies and puts copied clothes on them.
 * ShowCharacter makes the copies when there are none, hides the one on show and starts a routine
 * that undresses the next and moves it into view. PutOn and PutOnOutfit then empty a socket and
 * fill it from the wardrobe. They share _currentCharacter, without which they do nothing. The
 * copies end before the room is saved.
 */
#include "backstage/TeoriticalManualTest.h"

#include "engine/drawing/Camera.h"
#include "engine/objects/Copy.h"
#include "engine/physics/Rigidbody2D.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketTagValues.h"
#include "framework/rooms/BeforeSave.h"
#include "framework/rooms/Room.h"
#include "framework/utility/ListExtensions.h"
#include "framework/utility/space/SceneObjectCapture.h"
#include "town/characters/CharacterClone.h"
#include "town/phone/AppStatusController.h"

namespace {

constexpr float kFloor = 0.8f;  // world height on which people stand in every room

using Sockets = CharacterBase::SocketData;
// Joins the socket of a person with the tag that fitting things carry. Both are reached
// indirectly, so one table serves whoever is on show.
struct PlaceOfAccessory {
  Ref<Socket> Sockets::*socket;
  SocketTag* (*tag)();
};
// PutOn uses an Accessory as the index here, so the rows must keep the order of that enum.
const PlaceOfAccessory kPlaces[] = {{&Sockets::hat, &SocketTagValues::CHARACTER_HAT},
                                    {&Sockets::face, &SocketTagValues::CHARACTER_FACE},
                                    {&Sockets::neck, &SocketTagValues::CHARACTER_NECK},
                                    {&Sockets::shoeRight, &SocketTagValues::CHARACTER_SHOE_RIGHT},
                                    {&Sockets::gloveRight, &SocketTagValues::CHARACTER_GLOVE_RIGHT}};

// From the skin outwards.
using enum Wardrobe::Clothes;
// The place in this list is the category of PutOnOutfit. Each number is one piece: kShirt | kPants
// is a single piece that is both, while {kPants, kShirt} would be two.
const std::vector<std::vector<int>> kOutfits = {{kPants, kShirt, kJacket},
                                                {kShirt | kPants, kJacket},
                                                {kPants, kShirt | kJacket},
                                                {kShirt | kPants | kJacket},
                                                {kForBabies}};

// All of it are copies, too. With a shoe its twin goes.
void Undress(Socket* socket) {
  if (!socket) return;
  // Goes through a copy of the list, because taking an item out may change the socket's own one.
  for (SocketHandlerBase* item : Existing(std::vector(socket->elements))) {
    item->DiscardFromCurrentSocket(false);
    DestroyNow(item->object);
  }
}

void Dress(Socket* socket, SceneObject* item) {
  // A copy that the socket refuses would otherwise be left lying in the room.
  if (item && !socket->TryToReceive(item, nullptr, nullptr, ReceivingSetting::DisableTweens()))
    DestroyNow(item);
}

}  // namespace

// Ends the copies ahead of saving, so that they do not get into the saved room as further people.
void TeoriticalManualTest::OnCreate() { BeforeSave({this, &TeoriticalManualTest::EndClones}); }

// --- people ---

void TeoriticalManualTest::CloneCharacters() {
  // Copies are made once and kept until EndClones empties the list; a room that is not loaded yet
  // is tried again at the next call.
  if (!_characterClones.empty() || !CurrentRoom()->IsLoaded()) return;
  for (const auto* character : CurrentRoom()->SaveScene()->All<CharacterController>(Inactive::Include)) {
    CloneCharacter(character);
  }
}

// Without what makes her known in the town, or the true one would go.
void TeoriticalManualTest::CloneCharacter(const CharacterController* character) {
  SceneObject* copy = CopyAsTemplate(character->object);
  copy->name = character->object->name;
  // Stays inactive while parts are removed, and until ShowInUnderwear wants it.
  copy->SetActive(false);
  if (auto* part = copy->Get<Shareable>()) DestroyNow(part);
  if (auto* part = copy->Get<CharacterClone>()) DestroyNow(part);
  if (auto* part = copy->Get<AppStatusController>()) DestroyNow(part);
  // Neither fingers nor physics may move the copy away from where PutIntoView sets it.
  copy->Get<Draggable>()->SetEnabled(false);
  copy->Get<Rigidbody2D>()->simulated = false;
  BringToLife(copy);
  Scenes::Move(copy, object->scene);
  _characterClones.emplace_back(copy->Get<CharacterController>());
}

void TeoriticalManualTest::EndClones() {
  HideCharacter();
  // The list is emptied before the first copy is destroyed, so it never holds one that is on its
  // way out.
  for (CharacterController* clone : std::exchange(_characterClones, {})) DestroyNow(clone->object);
}

void TeoriticalManualTest::ShowCharacter(int step) {
  CloneCharacters();
  if (_characterClones.empty()) return;
  HideCharacter();
  // The index begins at -1. Step 1 gives 0; step -1 gives -2, which is held at -1 before Around
  // brings it into the range of the list.
  _currentCharacterIndex = Around(std::max(_currentCharacterIndex + step, -1), _characterClones.size());
  _currentCharacter = _characterClones[_currentCharacterIndex];
  Start(ShowInUnderwear());
}

void TeoriticalManualTest::HideCharacter() {
  // Comes first, because ShowInUnderwear waits for two frames and then uses _currentCharacter,
  // which is nullptr from here on.
  StopRoutines();
  if (_currentCharacter) _currentCharacter->object->SetActive(false);
  _currentCharacter = nullptr;
}

Routine TeoriticalManualTest::ShowInUnderwear() {
  _currentCharacter->object->SetActive(true);
  co_await NextFrame();
  co_await NextFrame();  // by then she wears what she came with
  const Sockets& sockets = _currentCharacter->socketData;
  for (Socket* socket : {sockets.outfit.Get(), sockets.hat.Get(), sockets.face.Get(), sockets.neck.Get(),
                         sockets.shoeRight.Get(), sockets.handRight.Get(), sockets.handLeft.Get()}) {
    Undress(socket);
  }
  PutIntoView();
}

void TeoriticalManualTest::PutIntoView() {
  const Rect sprites = SceneObjectCapture::CalculateSpritesView(_currentCharacter->object);
  // Centres her on the camera and puts her lowest point on the floor. With the camera at x 3, her
  // centre at 1 and her lowest point at 0.5, she moves by 2 and 0.3.
  const Vector2 way{Camera::Main()->transform->Position().x - sprites.Center().x, kFloor - sprites.Min().y};
  _currentCharacter->transform->SetPosition(_currentCharacter->transform->Position() + Vector3(way));
}

void TeoriticalManualTest::ChangeCharacterState() {
  if (!_currentCharacter) return;
  // From any state other than Standing she stands up.
  const bool isStanding = _currentCharacter->state == CharacterState::Standing;
  _currentCharacter->ChangeBodyState(isStanding ? CharacterState::Sitting : CharacterState::Standing);
}

// --- what they wear ---

void TeoriticalManualTest::PutOn(Accessory kind, int step) {
  if (!_currentCharacter) return;
  const PlaceOfAccessory& place = kPlaces[int(kind)];
  Socket* socket = _currentCharacter->socketData.*place.socket;
  Undress(socket);
  // An empty row gives nullptr, which Dress ignores, so the place stays bare.
  Dress(socket, _wardrobe.Next(place.tag(), step));
}

void TeoriticalManualTest::PutOnOutfit(int category) {
  if (!_currentCharacter) return;
  Socket* socket = _currentCharacter->socketData.outfit;
  Undress(socket);
  // The pieces go on in the order of the list. A category outside 0 to 4 makes at() throw, after
  // the old outfit is already gone.
  for (const int clothes : kOutfits.at(category)) Dress(socket, _wardrobe.NextOutfit(clothes));
}
