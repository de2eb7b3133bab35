#pragma once

#include <vector>

#include "engine/audio/AudioClip.h"
#include "engine/maths/AnimationCurve.h"
#include "engine/maths/Lists.h"
#include "engine/objects/Event.h"
#include "engine/objects/SceneObject.h"
#include "framework/events/FrameworkEvent.h"

class Socket;

// A row or column of things to leaf through: its children, a few of which are seen at a time.
class Scrollable : public Component {
 public:
  enum class ScrollType { Horizontal = 0, Vertical = 1 };
  enum class EmptySockets {
    Show = 0,
    Hide = 1,    // and close up
    Ignore = 2,  // close up, but leave them as they are
  };
  class Module {
   public:
    MAYBE Ref<Transform> item;
  };

  // The bool tells that the row has come to its end, OnNext one step early. With `loop` a step over the end
  // is told as OnPrevious.
  Event<> OnScrolling, OnScrolled;
  Event<bool> OnPrevious, OnNext;
  FrameworkEvent Scrolling, Scrolled, Previous, Next;

  ScrollType scrollType = ScrollType::Horizontal;
  float spacing = 0.5f;  // from one to the next
  int items = 1;         // that are seen
  int scroll = 1;        // by how many it slides
  int current = 0;       // the first that is seen
  bool loop = false;
  EmptySockets emptySockets = EmptySockets::Show;
  AnimationCurve ease = AnimationCurve::EaseInOut();
  Ref<AudioClip> scrollStart, scrollStop;
  float scrollVolume = 0;
  std::vector<Module> modules;

  void NextPage() { ShowPage(current + scroll, false); }
  void PreviousPage() { ShowPage(current - scroll, false); }
  // By force even if nothing has to slide.
  void ShowPage(int page, bool force);
  void Init();  // finds its things anew

 private:
  void OnStart() override;
  void InitSoon();
  void ShowPlace(Socket* socket);

  int Count() const { return ::Count(modules); }
  Transform* ItemAt(int index) const;  // from the first one on again behind the last
  void Put(Transform* thing, int slot) const;
  void Slide(Transform* thing, int from, int to, float seconds, float delay) const;
  void LayOut();
  void EndSlide();
  void TellScrolled();
  void PlaySound(AudioClip* clip) const;

  STORED bool firstStart = true;
  STORED bool isScrolling = false;
  STORED float duration = 0.5f;  // seconds of a slide

  bool _lastScrollWasNext = false;
};
