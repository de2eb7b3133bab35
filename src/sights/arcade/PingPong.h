#pragma once

#include "engine/tween/Tween.h"
#include "framework/actions/ActionAudioControl.h"
#include "framework/identity/KeyTag.h"
#include "town/characters/CharacterController.h"
#include "town/places/Watch.h"

class Draggable;

// A table with a place on each side. When both players hold a bat, a ball that is put onto one of them flies
// over the table and back, until somebody loses her bat or leaves.
class PingPong : public Component {
 public:
  struct PlayingPlace {
    Ref<Socket> socket;                                  // the seat
    Ref<Collider2D> tableZone;                           // its half of the table
    MAYBE Ref<CharacterController> characterController;  // who sits there
    MAYBE Ref<Collider2D> racketZone;                    // of her bat, from here on
    MAYBE Ref<Socket> ballSocket;
    MAYBE Ref<Draggable> thisRacketDraggable;
    MAYBE Ref<Draggable> duplicatedRacket;  // in her other hand: waits until the first one is gone
  };

  std::vector<PlayingPlace> places;  // two
  Ref<KeyTag> racketKeyTag;
  std::vector<Ref<ActionAudioControl>> audioHolder;  // a hit, a bounce
  bool isPlaying = false;
  MAYBE Ref<Draggable> ball;                     // of the last game
  std::vector<Ref<Draggable>> racketDraggables;  // that can play

  void EndGame();

 private:
  void OnStart() override;
  void GoOn();
  void Sit(PlayingPlace& place, CharacterController* who);
  void FindRackets();
  void FindRacket(PlayingPlace& place) const;
  bool CanPlay() const { return racketDraggables.size() == 2; }

  void BallSocketReceive(SocketHandlerBase* item);
  const Collider2D* NextZone() const;
  void MoveBall();
  void Bounce();
  void Sound(std::size_t which) const;

  Watch _hands{{this, &PingPong::FindRackets}, {this, &PingPong::FindRackets}};
  Watch _bats{{this, &PingPong::BallSocketReceive}};
  TweenHandle _across, _height;
  std::size_t _server = 0;  // the place
  std::size_t _leg = 0;     // of each round over the table and back
};
