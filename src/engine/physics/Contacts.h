#pragma once

#include <array>
#include <memory>
#include <unordered_set>
#include <vector>

#include "engine/objects/Component.h"

class Collider2D;
class Rigidbody2D;

// Two colliders that touch, one of them a trigger or both solid.
struct Contact {
  struct Side {
    Collider2D* collider;
    Rigidbody2D* body;
  };
  std::array<Side, 2> sides;
  bool isTrigger;
  int touches = 0;        // solid: pairs of their pieces; trigger: 1 while they overlap
  unsigned seen = 0;      // the last step in which a trigger was compared
  bool isTold = false;    // its begin
  bool isCutOff = false;  // one side was switched off, even if it is on again by now

  bool IsOver() const { return touches == 0 || isCutOff; }
  void FindBodies();
};

// Knows who touches whom, and tells them.
class Contacts {
 public:
  Contacts();
  static Contacts& Get();

  // By the solver, once for each pair of pieces.
  void BeginTouch(Collider2D* a, Collider2D* b);
  void EndTouch(Collider2D* a, Collider2D* b);

  void UpdateTriggers();
  void CutOff(Collider2D* collider);  // ends all its contacts; new ones begin anew
  void Report();
  void ReportEnds();

  void Ignore(const Collider2D* a, const Collider2D* b, bool ignore);
  bool AreIgnored(const Collider2D* a, const Collider2D* b) const;
  void Forget(const Collider2D* collider);
  // Whether their layers and the switch between them let them notice each other.
  bool CanMeet(const Collider2D& a, const Collider2D& b) const;

 private:
  Contact* Find(const Collider2D* a, const Collider2D* b, bool isTrigger) const;
  Contact& FindOrAdd(Collider2D* a, Collider2D* b, bool isTrigger);
  void End(Contact& contact);
  void CompareTriggers(Collider2D* collider);
  static void Tell(const Contact& contact, Hook hook);

  std::vector<std::unique_ptr<Contact>> _contacts;  // in the order in which they began
  std::vector<std::unique_ptr<Contact>> _ending;
  std::vector<std::unique_ptr<Contact>> _spare;  // kept for their memory: something always touches something
  bool _hasEnds = false;
  unsigned _step = 0;

  using Pair = std::pair<int, int>;  // instance ids, the smaller first
  struct Hash {
    std::size_t operator()(const Pair& pair) const {
      return std::hash<std::int64_t>()(std::int64_t{pair.first} << 32 | pair.second);
    }
  };
  std::unordered_set<Pair, Hash> _ignored;
};
