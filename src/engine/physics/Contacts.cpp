// The contact graph: each pair of colliders hears one begin, then stays, then one end, whatever reports do.
// Assumes that the solver tells of solid pairs; overlaps of triggers are found here, with the broad phase.
// Steps: note touches while the solver runs, compare triggers after it, report begins and stays, then ends.
// `_contacts` owns the pairs in order of their begin, `_ending` those whose end is being told; the list of a
// collider is its adjacency list and only refers to them.

#include "engine/physics/Contacts.h"

#include <algorithm>

#include "engine/objects/Layers.h"
#include "engine/objects/World.h"
#include "engine/physics/Collider2D.h"
#include "engine/physics/ColliderTree.h"
#include "engine/physics/ContactReport.h"
#include "engine/physics/Rigidbody2D.h"

namespace {

PerGame<Contacts> contacts;

}  // namespace

void Contact::FindBodies() {
  for (Side& side : sides) side.body = side.collider->Body();
}

Contacts& Contacts::Get() { return *contacts; }

Contacts::Contacts() {
  FrameLoop::Add(Phase::Contacts, [] { contacts->Report(); });
  // Whoever hears of an end can still look at what is being destroyed.
  FrameLoop::Add(Phase::Destruction, [] { contacts->ReportEnds(); });
  FrameLoop::Add(Phase::LastDestruction, [] { contacts->ReportEnds(); });
}

// --- who touches whom ---

Contact* Contacts::Find(const Collider2D* a, const Collider2D* b, bool isTrigger) const {
  if (b->_contacts.size() < a->_contacts.size()) std::swap(a, b);
  const auto found = std::ranges::find_if(a->_contacts, [&](const Contact* contact) {
    return contact->isTrigger == isTrigger &&
           (contact->sides[0].collider == b || contact->sides[1].collider == b);
  });
  return found == a->_contacts.end() ? nullptr : *found;
}

Contact& Contacts::FindOrAdd(Collider2D* a, Collider2D* b, bool isTrigger) {
  if (Contact* found = Find(a, b, isTrigger)) return *found;
  if (_spare.empty()) _spare.push_back(std::make_unique<Contact>());
  Contact& added = *_contacts.emplace_back(std::move(_spare.back()));
  _spare.pop_back();
  added = {{{{a, nullptr}, {b, nullptr}}}, isTrigger};
  a->_contacts.push_back(&added);
  b->_contacts.push_back(&added);
  return added;
}

void Contacts::BeginTouch(Collider2D* a, Collider2D* b) { ++FindOrAdd(a, b, false).touches; }

void Contacts::EndTouch(Collider2D* a, Collider2D* b) {
  Contact* contact = Find(a, b, false);
  if (contact && --contact->touches == 0) End(*contact);
}

void Contacts::End(Contact& contact) {
  contact.FindBodies();  // before they are gone, too
  _hasEnds = true;
}

void Contacts::CutOff(Collider2D* collider) {
  for (Contact* contact : std::exchange(collider->_contacts, {})) {
    contact->isCutOff = true;
    End(*contact);
    for (const Contact::Side& side : contact->sides) {
      if (side.collider != collider) std::erase(side.collider->_contacts, contact);
    }
  }
}

// --- triggers ---

// The physics library makes no contacts between two bodies of which neither is dynamic, so triggers are
// compared here. Only what has changed since the last step needs a look.
void Contacts::UpdateTriggers() {
  ++_step;
  const auto& colliders = ColliderTree::Get().Colliders();
  for (Collider2D* collider : colliders) {
    if (collider->_isNews) CompareTriggers(collider);
  }
  for (Collider2D* collider : colliders) {
    if (!std::exchange(collider->_isNews, false)) continue;
    for (Contact* contact : collider->_contacts) {
      if (!contact->isTrigger || contact->seen == _step) continue;
      contact->touches = 0;
      End(*contact);
    }
  }
}

void Contacts::CompareTriggers(Collider2D* collider) {
  const Rigidbody2D* body = collider->Body();
  const ColliderShape& shape = collider->Shape();
  if (shape.IsEmpty() || (body && !body->simulated)) return;
  using Among = ColliderTree::Among;
  const Among among = collider->isTrigger ? Among::All : Among::Triggers;
  ColliderTree::Get().VisitOverlapping(shape, among, [&](Collider2D* other) {
    if (other->object == collider->object) return;
    const Rigidbody2D* othersBody = other->Body();
    if (othersBody && (othersBody == body || !othersBody->simulated)) return;
    // Layers count only when a contact begins: a report may change them while it lasts.
    const Contact* known = Find(collider, other, true);
    if (known && known->seen == _step) return;
    if (known ? AreIgnored(collider, other) : !CanMeet(*collider, *other)) return;
    if (!shape.Overlaps(other->Shape())) return;
    Contact& contact = FindOrAdd(collider, other, true);
    contact.touches = 1;
    contact.seen = _step;
  });
}

// --- reports ---

void Contacts::Tell(const Contact& contact, Hook hook) {
  for (int i = 0; i < 2; ++i) {
    const Contact::Side &own = contact.sides[i], &other = contact.sides[1 - i];
    SceneObject* met = other.body && !contact.isTrigger ? other.body->object : other.collider->object;
    const ContactReport report{own.collider, other.collider, other.body, met};
    World::Get().Tell(own.collider->object, hook, report);
    if (own.body && own.body->object != own.collider->object) {
      World::Get().Tell(own.body->object, hook, report);
    }
  }
}

// Things lie in piles, and hardly any of them wants to hear of it in every step.
static bool HearsStays(const SceneObject* object) {
  return World::Hears(object, Hook::OnTriggerStay) || World::Hears(object, Hook::OnContactStay);
}

void Contacts::Report() {
  ReportEnds();
  bool isAnybodyListening = false;
  for (Collider2D* collider : ColliderTree::Get().Colliders()) {
    const Rigidbody2D* body = collider->Body();
    collider->_hearsStays = HearsStays(collider->object) || (body && HearsStays(body->object));
    isAnybodyListening |= collider->_hearsStays;
  }
  const std::size_t count = _contacts.size();
  // A crowd has thousands of contacts. Those that were told of stand before the new ones.
  std::size_t i = 0;
  if (!isAnybodyListening) {
    const auto told = [](const auto& contact) { return contact->isTold; };
    i = std::size_t(std::ranges::partition_point(_contacts, told) - _contacts.begin());
  }
  for (; i < count; ++i) {
    Contact& contact = *_contacts[i];
    if (contact.IsOver()) continue;  // ended by a report before
    const bool isNew = !std::exchange(contact.isTold, true);
    if (!isNew && !contact.sides[0].collider->_hearsStays && !contact.sides[1].collider->_hearsStays)
      continue;
    contact.FindBodies();
    if (contact.isTrigger) {
      Tell(contact, isNew ? Hook::OnTriggerEnter : Hook::OnTriggerStay);
    } else {
      Tell(contact, isNew ? Hook::OnContactBegin : Hook::OnContactStay);
    }
  }
}

void Contacts::ReportEnds() {
  while (std::exchange(_hasEnds, false)) {  // reports may end more
    std::size_t lasting = 0;
    for (auto& contact : _contacts) {
      if (contact->IsOver()) {
        _ending.push_back(std::move(contact));
      } else {
        std::swap(_contacts[lasting++], contact);
      }
    }
    _contacts.resize(lasting);
    for (const auto& contact : _ending) {
      if (contact->isCutOff) continue;
      for (const Contact::Side& side : contact->sides) std::erase(side.collider->_contacts, contact.get());
    }
    for (const auto& contact : _ending) {
      if (contact->isTold) Tell(*contact, contact->isTrigger ? Hook::OnTriggerExit : Hook::OnContactEnd);
    }
    std::ranges::move(_ending, std::back_inserter(_spare));
    _ending.clear();
  }
}

// --- switches between two colliders ---

namespace {

std::pair<int, int> PairOf(const Collider2D* a, const Collider2D* b) {
  return std::minmax(a->InstanceId(), b->InstanceId());
}

}  // namespace

void Contacts::Ignore(const Collider2D* a, const Collider2D* b, bool ignore) {
  if (ignore) {
    _ignored.insert(PairOf(a, b));
  } else {
    _ignored.erase(PairOf(a, b));
  }
}

bool Contacts::AreIgnored(const Collider2D* a, const Collider2D* b) const {
  return !_ignored.empty() && _ignored.contains(PairOf(a, b));
}

void Contacts::Forget(const Collider2D* collider) {
  const int id = collider->InstanceId();
  std::erase_if(_ignored, [id](const Pair& pair) { return pair.first == id || pair.second == id; });
}

bool Contacts::CanMeet(const Collider2D& a, const Collider2D& b) const {
  const LayerMask met{Layers::Mask(a.object->layer)};
  return met.Contains(b.object->layer) && !AreIgnored(&a, &b);
}
