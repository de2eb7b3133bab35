#pragma once

#include "town/characters/CharacterController.h"

class Socket;

// Gives who sits here another skin for a while: one of a few colours, none of them lighter than her own. She
// has her own again before she is saved.
class CharacterColorChange : public Component {
 public:
  std::vector<Color> colorsWhite;  // for those who are lighter than blackCheck
  std::vector<Color> colorsBlack;
  Color blackCheck;
  MAYBE Ref<SpriteRenderer> colorSprite;  // shows the one that is chosen
  Ref<Socket> socket;
  float colorChangeTime = 0;  // seconds until she has it
  float colorResetTime = 30;  // seconds that she has it
  FrameworkEvent onColorChangeStart, onColorChangeEnd;
  FrameworkEvent onColorChangeCanceled;  // at each save

  // For buttons.
  void SetupCharacter();
  void IncrementColorIndex() { Step(1); }
  void DecrementColorIndex() { Step(-1); }

  void SetupColors(bool isBlack, Color carColor);
  static float GetColorBrigthness(Color color);
  static float GetColorDifference(Color c1, Color c2) {
    return GetColorBrigthness(c1) - GetColorBrigthness(c2);
  }

 private:
  struct Change {
    Ref<CharacterController> character;
    RoutineHandle routine;
  };

  void OnStart() override;
  void OfferColors();
  void Step(int by);
  void ShowColor(const Color& color) const;
  CharacterController* Guest() const;
  Routine ChangeColor(Ref<CharacterController> character);
  void GiveBackSkins();

  std::vector<Change> _changes;
  std::vector<Color> _colors;  // to choose from
  int _index = 0;
};
