#include "sights/shops/WallPainting.h"

#include "engine/objects/Copy.h"
#include "engine/time/Time.h"
#include "framework/actions/DataHolders.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/DraggableEventData.h"
#include "framework/shell/sound/AudioController.h"
#include "framework/shell/sound/SoundManager.h"
#include "framework/utility/MathExtensions.h"
#include "town/light/FlatLightReceiver.h"

namespace {

constexpr float kTrailLasts = 0.5f;  // seconds
constexpr float kPartPerSecond = 0.5f;

}  // namespace

void WallPainting::OnStart() {
  wallFlatLightReceiver = Get<FlatLightReceiver>();
  wallSpriteRenderer = Get<SpriteRenderer>();
  SceneObject* trail = Copy(trailTemplate, transform);
  trail->hideFlags |= kNeverSaved;
  trailRenderer = trail->GetBelow<LineRenderer>();
  if (paintSound) audioController = SoundManager::Allocate(paintSound, false, true, transform);
  paintZone->onDraggableEnter += {this, &WallPainting::TakeBrush};
  paintZone->onDraggableDrag += {this, &WallPainting::PaintOn};
  paintZone->onDraggableExit += {this, &WallPainting::LoseBrush};
}

bool WallPainting::IsBrush(const Draggable* thing) const {
  return thing->IsOfKind(brushKeyTag) && thing->Get<DataHolderColor>();
}

void WallPainting::TakeBrush(ZoneEventData*, DraggableEventData* event) {
  if (currentBrushDraggable || !IsBrush(event->draggable)) return;
  currentBrushDraggable = event->draggable;
  auto* paint = currentBrushDraggable->Get<DataHolderColor>();
  const Color color = paint->GetValue(std::max(paint->currentIndex, 0));
  if (!Compare(color, newColor)) {
    newColor = color;
    colorPercentage = 0;
    if (wallFlatLightReceiver) oldColor = wallFlatLightReceiver->GetOriginalColor(wallSpriteRenderer);
  }
  _following.Stop();
  if (trailRenderer) _following = Start(FollowBrush(color));
}

void WallPainting::PaintOn(ZoneEventData*, DraggableEventData* event) {
  if (event->draggable != currentBrushDraggable) return;
  if (colorPercentage < 1 && wallFlatLightReceiver) {
    colorPercentage += Time::Frame() * kPartPerSecond;
    wallFlatLightReceiver->SetOriginalColor(wallSpriteRenderer, Lerp(oldColor, newColor, colorPercentage),
                                            true);
  }
  if (audioController && !audioController->IsPlaying()) audioController->Play();
}

void WallPainting::LoseBrush(ZoneEventData*, DraggableEventData* event) {
  if (event->draggable == currentBrushDraggable) currentBrushDraggable = nullptr;
}

// Until the end of the trail has caught up with the brush, which may be gone by then.
Routine WallPainting::FollowBrush(Color color) {
  trailRenderer->startColor = color;
  trailRenderer->endColor = color.WithAlpha(0);
  std::vector<Vector3>& points = trailRenderer->positions;
  std::vector<double> times;
  points.clear();
  do {
    if (currentBrushDraggable) {
      const Transform* brush = currentBrushDraggable->transform;
      points.insert(points.begin(), (brush->ChildCount() > 0 ? brush->Child(0) : brush)->Position());
      times.insert(times.begin(), Time::Now());
    }
    while (!times.empty() && times.back() < Time::Now() - kTrailLasts) {
      times.pop_back();
      points.pop_back();
    }
    co_await NextFrame{};
  } while (trailRenderer && !times.empty());
}
