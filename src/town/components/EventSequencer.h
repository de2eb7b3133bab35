#pragma once

#include <vector>

#include "engine/objects/Routine.h"
#include "framework/events/FrameworkEvent.h"

// Makes things happen one after the other. Each step takes a frame at least.
class EventSequencer : public Component {
 public:
  enum class EndBehaviour { Stop = 0, RewindAndStop = 1, RewindAndPlay = 2 };

  class Module {
   public:
    enum class EndBehaviour {
      Next = 0,
      Shift = 1,  // by the sequencer's endValue
      Jump = 2,   // to the sequencer's endValue
      Stop = 3,
    };

    bool enabled = true;  // or nothing happens in its time
    FrameworkEvent events;
    Event<> onEvents;
    EndBehaviour endBehaviour = EndBehaviour::Next;
    int endValue = 0;  // saves have it; that of the sequencer counts
    // Seconds before and after; a time between the two, if the second is longer.
    float startDelay = 0, endDelay = 0;
    float startDelay2 = 0, endDelay2 = 0;
  };

  int current = 0;  // the step that comes next
  std::vector<Module> modules;
  EndBehaviour endBehaviour = EndBehaviour::Stop;  // after the last step
  int endValue = 0;
  int last = -1;  // the step that was played last
  bool isPlaying = false;
  float timer = 0;  // seconds of the present wait

  // With `rewind` it begins at the first step when it is at the end, or still playing.
  void Play(bool rewind);
  void Stop(bool rewind);
  void RewindAndPlay();
  void RewindAndStop();
  void Rewind() { current = 0; }
  void GoTo(INDEX_OF(modules) int index) { current = index; }
  void ResetTimer() { timer = 0; }

 private:
  void OnStart() override;
  Routine PlaySteps();
  Module& SelectModule();
  bool HasWaited(float seconds);

  RoutineHandle _run;
  int _runs = 0;
  bool _isTelling = false;
};
