#pragma once

#include "engine/animation/Animator.h"

// Something on the screen that loads what it shows, and tells when it is busy.
class WorkingBehaviour : public Component {
 public:
  Event<WorkingBehaviour*, bool> StateChanged;

  bool IsWorking() const { return _isWorking; }
  void SetIsWorking(bool working);

 private:
  bool _isWorking = false;
};

// Shows whether another one is busy.
class WorkSign : public Component {
 public:
  NOT_STORED Ref<WorkingBehaviour> _workingBehaviour;

 private:
  void OnStart() override;
  virtual void WorkStateChanged(WorkingBehaviour* sender, bool state) = 0;
};

// With an animation.
class AnimateWork : public WorkSign {
 public:
  NOT_STORED Ref<Animator> _loadingAnimator;
  NOT_STORED std::string _isWorkingAnimatorKey = "IsLoading";

 private:
  void WorkStateChanged(WorkingBehaviour* sender, bool state) override;
};

// With objects that come and go.
class SceneObjectEnabledWork : public WorkSign {
 public:
  struct ActiveState {
    void SetState() const { Target->SetActive(State); }

    Ref<SceneObject> Target;
    bool State = false;
  };

  NOT_STORED std::vector<ActiveState> _working;     // when it begins
  NOT_STORED std::vector<ActiveState> _notWorking;  // when it has ended

 private:
  void WorkStateChanged(WorkingBehaviour* sender, bool state) override;
};
