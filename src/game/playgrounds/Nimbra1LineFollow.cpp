/*
 * Redraws the line through the bodies in each late update, until the deadline passes or the flag
 * is cleared.
 */
#include "game/playgrounds/Nimbra1LineFollow.h"

#include "engine/drawing/LineRenderer.h"
#include "engine/time/Time.h"

namespace {

constexpr float kSettling = 5;  // seconds in which a swing that a save has stopped comes to rest

}  // namespace

void Nimbra1LineFollow::OnStart() { StartFollow(kSettling); }

void Nimbra1LineFollow::StartFollow(float time) {
  _canUpdate = true;
  _end = time > 0 ? Time::Now() + double(time) : double(kInfinity);
}

void Nimbra1LineFollow::OnLateUpdate() {
  if (!_canUpdate) return;
  DrawLine();
  // Tested after drawing, so SetCanUpdate(true) past the deadline still gives one drawing: `_end`
  // stays as it was.
  _canUpdate = Time::Now() < _end;
}

void Nimbra1LineFollow::DrawLine() {
  auto* line = Get<LineRenderer>();
  if (!line) return;
  line->positions.clear();
  for (const Rigidbody2D* body : Existing(rigidBodies)) {
    line->positions.push_back(body->transform->Position());
  }
}
