#include "town/characters/Gloves.h"

#include "engine/drawing/SpriteRenderer.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketHandlerBase.h"
#include "framework/rooms/RoomManager.h"
#include "framework/utility/Debug.h"
#include "framework/utility/space/TransformExtensions.h"
#include "town/characters/CharacterBase.h"

namespace {

// A pair that was taken off lies beside its wearer, who would hide it otherwise. All in units, from the
// middle of the left shoe; the other one lies to the right of it.
constexpr float kRightOfHer = 1, kLeftOfHer = 1.4f;  // from her middle
constexpr float kFromTheEnd = 0.8f;                  // of the room
constexpr float kStep = 0.7f, kFarthest = 5;         // where other things lie there, it looks further away

}  // namespace

// --- on somebody ---

void Gloves::FindSocketAndInstantiate(Socket* socket) {
  if (object->GetAbove<CharacterBase>(Inactive::Include)) {
    return DraggableTwins::FindSocketAndInstantiate(socket);
  }
  Debug::LogWarning("You should use the Gloves script only on gloves which are used on characters", object);
}

bool Gloves::MayGetTwin(const Socket* socket) const {
  return socket->object->GetAbove<CharacterBase>(Inactive::Include) ==
         object->GetAbove<CharacterBase>(Inactive::Include);
}

// --- off ---

void Gloves::FillReferences() {
  if (SpriteRenderer* other = Other()) other->sprite = transform->FirstChild()->Get<SpriteRenderer>()->sprite;
}

void Gloves::OnCreate() {
  DraggableTwins::OnCreate();
  if (!socketHandlerBase) return;
  socketHandlerBase->onOverSocketEnter += {this, [this](Socket* socket) { ShowPair(socket, false); }};
  socketHandlerBase->onOverSocketExit += {this, [this](Socket* socket) { ShowPair(socket, true); }};
  socketHandlerBase->onReceivingBySocket += {this, [this](Socket* socket) { ShowPair(socket, false); }};
  socketHandlerBase->onRemovedFromSocket += {this, [this](Socket* socket) {
                                               ShowPair(socket, true);
                                               StepAside(socket);
                                             }};
}

SpriteRenderer* Gloves::Other() const {
  const Transform* picture = transform->FirstChild();
  const Transform* other = picture ? picture->FindChild("other") : nullptr;
  return other ? other->Get<SpriteRenderer>() : nullptr;
}

// As long as each one sits on its own side, or shows that it would.
void Gloves::ShowPair(const Socket* socket, bool isShown) {
  SpriteRenderer* other = socket->HasTag(cloneSockets) ? Other() : nullptr;
  if (other) other->SetEnabled(isShown);
}

// On her feet they would look as if she still wore them, and on others they would hide these.
void Gloves::StepAside(const Socket* socket) {
  const auto* wearer = socket->object->GetAbove<CharacterBase>(Inactive::Include);
  auto* item = Get<Draggable>();
  const bool isFalling = !transform->Parent() && !item->IsInHand();
  if (!wearer || !socket->HasTag(cloneSockets) || !isFalling) return;
  const auto* rooms = Find<RoomManager>();
  const Room* room = rooms ? rooms->CurrentRoom() : nullptr;
  const auto isTaken = [&](IBlocker* one) {
    const auto* other = dynamic_cast<const Draggable*>(one);
    return other && other != item && !wearer->transform->IsBelow(other->transform);
  };
  const float middle = wearer->transform->Position().x;
  for (float way = 0; way < kFarthest; way += kStep) {
    for (const float x : {middle + kRightOfHer + way, middle - kLeftOfHer - way}) {
      if (room && (x < room->LeftLimit + kFromTheEnd || x > room->RightLimit - kFromTheEnd)) continue;
      SetXPosition(this, x);
      if (std::ranges::none_of(item->GetBlockersUnderMe({}).blockers, isTaken)) return;
    }
  }
}
