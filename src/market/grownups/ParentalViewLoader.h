#pragma once

#include "framework/files/hosted/FileClientCore.h"
#include "market/grownups/ParentalViewSystem.h"

// Asks a grown-up before anything leads out of the game: to other games, to the store, to the net.
class ParentalViewLoader : public Component {
 public:
  NOT_STORED bool isForReset = false;  // it only asks before the whole town begins anew

  ParentalViewSystem& System();

 private:
  void OnStart() override;
  void OnDestroy() override { System().Dispose(false); }  // the question stays

  STORED Ref<TemplateProvider> _templateProvider;                               // of the question
  STORED TYPED("ScriptableCrossPromoEvents") Ref<Component> _crossPromoEvents;  // kept for files

  std::shared_ptr<ParentalViewSystem> _system;

  // Kept for files.
  KEPT_BEFORE(_templateProvider) STORED Ref<FileClientCore> _fileClientCore;
};

// For buttons that designers wire to it: closes the question, as the back key and every door do anyway.
class ParentalViewBehaviour : public Component {
 public:
  Ref<ParentalViewLoader> _parentalViewLoader;

  void Hide() { _parentalViewLoader->System().Dispose(false); }  // the question stays until it is answered
  void ForceHide() { _parentalViewLoader->System().Dispose(true); }  // it is gone in the next frame
};
