/*
 * Leafs through the children as a row in which current is the first one seen. Init collects them
 * into modules, LayOut puts them at their final slots, and ShowPage slides from one page to
 * another with a tween for each thing. A timer of the same duration then calls TellScrolled, which
 * ends the slide and tells the listeners. While isScrolling is set further pages are refused, and
 * EndSlide is the way out of that state.
 */
#include "town/components/Scrollable.h"

#include "engine/tween/Tweens.h"
#include "framework/interaction/RawConditions.h"
#include "framework/interaction/Socket.h"
#include "framework/shell/sound/SoundManager.h"
#include "framework/utility/ListExtensions.h"

namespace {

const ConditionWords<Scrollable> scrollableWords{{"is_scrollable", ConditionWord::Where::Above}};

constexpr float kMoment = 0.01f;  // seconds in which an item that changes its place settles

}  // namespace

void Scrollable::OnStart() {
  // Left true by a save in the middle of a slide, it would make ShowPage return at once.
  isScrolling = false;
  if (firstStart) {
    Init();
  } else {
    LayOut();  // it may have been saved while it slid
  }
  for (const Transform* child : transform->Children()) {
    auto* socket = child->object->Get<Socket>();
    if (!socket) continue;
    socket->onReceivedWithPreviews += {this, &Scrollable::InitSoon};
    socket->onRemovedWithPreviews += {this, &Scrollable::InitSoon};
    socket->onAwaited += {this, &Scrollable::ShowPlace};
  }
}

// --- what belongs to it ---

void Scrollable::Init() {
  // Needs the old modules to stop their tweens, so it comes before they are cleared. It also
  // resets isScrolling, without which ShowPage below would refuse.
  EndSlide();
  modules.clear();
  for (Transform* child : transform->Children()) {
    const auto* socket = child->object->Get<Socket>();
    // Children without a socket always belong to the row.
    if (emptySockets != EmptySockets::Show && socket && socket->Count() == 0) {
      if (emptySockets == EmptySockets::Hide) child->object->SetActive(false);
    } else {
      modules.push_back({child});
    }
  }
  firstStart = false;
  ShowPage(current, true);
}

void Scrollable::InitSoon() {
  if (emptySockets == EmptySockets::Show) return;
  // Several changes in one moment end in a single Init, counted from the last of them.
  CancelInvoke(&Scrollable::Init);
  Invoke(&Scrollable::Init, kMoment);
}

// An item that belongs into a place that is hidden because it is empty would never come back.
void Scrollable::ShowPlace(Socket* socket) {
  const auto isShown = [socket](const Module& module) { return module.item == socket->transform; };
  if (emptySockets != EmptySockets::Hide || std::ranges::any_of(modules, isShown)) return;
  // If nothing has arrived by the time Init runs, it is hidden again.
  socket->object->SetActive(true);
  InitSoon();
}

// The row must not be empty; callers check that first.
Transform* Scrollable::ItemAt(int index) const { return modules[Around(index, modules.size())].item; }

void Scrollable::Put(Transform* thing, int slot) const {
  Vector3 place = thing->LocalPosition();
  (scrollType == ScrollType::Horizontal ? place.x : place.y) = spacing * float(slot);
  thing->SetLocalPosition(place);
}

void Scrollable::LayOut() {
  const int count = Count();
  if (count == 0) return;
  // Without loop the last page stays full: of 5 things with 2 seen, current is at most 3. With
  // fewer things than are seen it is 0.
  current = loop ? Around(current, modules.size()) : std::clamp(current, 0, std::max(count - items, 0));
  for (int i = 0; i < count; ++i) {
    Transform* thing = ItemAt(current + i);
    if (!thing) continue;
    thing->object->SetActive(i < items);
    if (i < items) Put(thing, i);
  }
}

// --- sliding ---

void Scrollable::ShowPage(int page, bool force) {
  if (isScrolling) return;
  const int count = Count(), before = current;
  // With 5 things, 2 seen and current 2, page 4 becomes 3, a slide by one. A step forward never
  // turns into one back.
  if (!loop) page = page > current ? std::max(std::min(page, count - items), current) : std::max(page, 0);
  const int steps = page - current;
  if (!force && (steps == 0 || count <= items)) return;
  isScrolling = true;
  if (steps == 0 || count == 0) {
    LayOut();
  } else {
    // Those that leave go first, the others follow as soon as there is room: all at the same speed.
    const int way = std::abs(steps);
    const float each = duration / float(way);
    for (int i = 0; i < count; ++i) {
      // Counts from the front of whichever page lies further ahead in the row, so i means the same
      // in both directions.
      Transform* thing = ItemAt(std::min(current, page) + i);
      if (!thing) continue;
      thing->object->SetActive(i < items + way);
      if (i >= items + way) continue;
      // The slots at the two ends of the way, cut to one outside the view on either side. With 3
      // seen and a slide by 2, thing 1 goes between 1 and -1, thing 4 between 3 and 2. In 0.5
      // seconds a slot takes 0.25, so going forward thing 4 waits 0.25 and arrives with the rest.
      const int near = std::max(i - way, -1), far = std::min(i, items);
      const float seconds = each * float(far - near);
      if (steps > 0) {
        Slide(thing, far, near, seconds, near < 0 ? 0 : duration - seconds);
      } else {
        Slide(thing, near, far, seconds, i < way ? duration - seconds : 0);
      }
    }
    current = Around(page, modules.size());
    PlaySound(scrollStart);
  }
  _lastScrollWasNext = before < current;
  Invoke(&Scrollable::TellScrolled, duration);
  Tell(OnScrolling, Scrolling);
}

void Scrollable::Slide(Transform* thing, int from, int to, float seconds, float delay) const {
  // An older tween would go on pulling the thing away from its new start.
  Tweens::Kill(thing);
  Put(thing, from);
  const float end = spacing * float(to);
  Tween* way = scrollType == ScrollType::Horizontal ? Tweens::MoveLocalX(thing, end, seconds)
                                                    : Tweens::MoveLocalY(thing, end, seconds);
  way->SetDelay(delay)->SetEase(ease);
  const bool isLeaving = to < 0 || to >= items;
  if (isLeaving) way->onComplete += {thing, [thing] { thing->object->SetActive(false); }};
}

// Whatever changes the row while it slides ends that.
void Scrollable::EndSlide() {
  if (!isScrolling) return;
  isScrolling = false;
  CancelInvoke(&Scrollable::TellScrolled);
  for (const Module& module : modules) {
    if (module.item) Tweens::Kill(module.item);
  }
  // ShowPage has already set current to the new page, so this jumps to where the slide would have
  // ended.
  LayOut();
}

void Scrollable::TellScrolled() {
  // Ends the slide before anyone is told, so a listener can start the next one.
  EndSlide();
  Tell(OnScrolled, Scrolled);
  PlaySound(scrollStop);
  if (_lastScrollWasNext) {
    // With 5 things and 2 seen this is true from current 2 on, as 2 + 2 reaches 4.
    Tell(OnNext, Next, items + current >= Count() - 1);
  } else {
    Tell(OnPrevious, Previous, current < 1);
  }
}

void Scrollable::PlaySound(AudioClip* clip) const {
  SoundManager::Play(clip, {.volume = scrollVolume, .target = transform->Parent()});
}
