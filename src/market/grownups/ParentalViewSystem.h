#pragma once

#include "framework/screens/TemplateProvider.h"

// A question that grown-ups can answer and small children cannot. It ends with its answer.
class IParentalGate {
 public:
  virtual ~IParentalGate() = default;
  virtual Task<bool> ShowAsync() = 0;  // whether it was answered rightly
};

// Shows such a question to whoever wants to leave the game: to other games, to the store, to the net.
class ParentalViewSystem : public Component {
 public:
  NOT_STORED Ref<TemplateProvider> _templateProvider;  // of the question

 private:
  void OnStart() override;
  static Task<bool> Show(Ref<TemplateProvider> provider);  // goes on when the scene has gone
};
