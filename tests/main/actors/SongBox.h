#pragma once

#include "framework/rooms/BeforeSave.h"
#include "framework/shell/sound/LoopedSound.h"

// Plays its next song for each coin, and whoever is near has to laugh.
class SongBox : public Component {
 public:
  std::vector<Ref<AudioClip>> songs;
  int next = 0;           // among the songs
  Ref<SceneObject> lamp;  // is on while it plays

  void PlayNext();
  void Stop();

 private:
  void OnStart() override { BeforeSave({this, &SongBox::Stop}); }

  LoopedSound _song;
};
