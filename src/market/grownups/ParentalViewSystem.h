#pragma once

#include "engine/audio/AudioMixerGroup.h"
#include "framework/screens/TemplateProvider.h"

// A question that grown-ups can answer and small children cannot. It ends with its answer.
class IParentalGate {
 public:
  virtual ~IParentalGate() = default;
  virtual Task<bool> ShowAsync(CancellationToken token) = 0;  // whether it was answered rightly
};

// A question that sounds like the game that asks it.
class ICustomAudioMixer {
 public:
  virtual ~ICustomAudioMixer() = default;
  virtual void SetCustomAudioMixerGroup(AudioMixerGroup* group) = 0;
};

// Shows such a question. Has to be held by a shared pointer, for a question that is seen keeps its system
// alive.
class ParentalViewSystem : public std::enable_shared_from_this<ParentalViewSystem> {
 public:
  explicit ParentalViewSystem(Ref<TemplateProvider> provider) : _templateProvider(std::move(provider)) {}

  // Invoked before the question is seen or heard. The second argument is nullptr when it uses the common
  // mixer.
  Event<IParentalGate*, ICustomAudioMixer*> Instantiated;

  Task<bool> Show();
  // Lets go of the question that is seen, and closes it if it is to be cancelled.
  void Dispose(bool cancel);

 private:
  Task<bool> ShowInternal(CancellationToken token);

  Ref<TemplateProvider> _templateProvider;
  CancellationSource _cancellationTokenSource;
};
