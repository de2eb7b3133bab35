#pragma once

#include <vector>

#include "engine/controls/RectTransform.h"
#include "engine/tween/Tween.h"
#include "framework/interaction/Zone.h"
#include "town/characters/CharacterController.h"
#include "town/menus/BaseMenuItem.h"

class Draggable;
struct DraggableEventData;
class MenuCharacterElement;
class MenuManager;

// The strip of people: it rises from below while the view sinks, and shows everybody of one category who
// cannot be seen in the room, wherever she is. Pulled up, a person comes to the finger; dropped here, she
// waits in the strip until somebody takes her out again.
//
// People from other rooms are loaded for their pictures alone, and end with the strip unless they were taken
// out. Who was dropped here stays in the room, inactive, and is saved with it.
class MenuCharacter : public BaseMenuItem {
 public:
  static constexpr std::string_view kComponentsHolderName = "ComponentsHolder";
  static constexpr int kFavourites = 7;  // the category after those of CharacterData

  Event<int> OnOpened, OnClosed;  // with the category
  Event<MenuCharacterElement*> OnFavouriteSet;
  Event<std::vector<Ref<CharacterController>>> OnMenuCharactersLoaded;  // before their pictures are taken
  Event<CharacterController*> OnCharacterAdded, OnCharacterRemoved;     // by a finger

  Interogation<> shouldOpen, shouldClose;

  Ref<Transform> elementsParent;  // the content of the strip's scroll view
  Ref<MenuCharacterElement> elementSample;
  MAYBE Ref<Zone> zone;                    // below the camera: people are held in the world
  float showHideDuration = 0.5f;           // seconds
  float elementShowDelay = 0.15f;          // seconds between two pictures
  float maineCameraYSlideOffset = -2.74f;  // world units

  RUNTIME Ref<Sprite> favOnSprite, favOffSprite;
  RUNTIME int currentCategory = 0;
  RUNTIME bool isOpen = false;  // until it is down again

  void Init(MenuManager* menuManager);

  using BaseMenuItem::Hide;
  using BaseMenuItem::Show;
  // The category that it shows closes it, unless `force` asks for new pictures.
  void Show(int index, bool force);
  void Hide(int reopenIndex, bool force);  // and opens again with that category, if it is 0 or more
  void HideInstant(bool force);            // within the call, with all that comes after the way down

  void AddCharacter(Draggable* draggable);
  bool IsCharacterInMenu(const CharacterController* character) const;
  bool IsFavoriteCategoryOpened() const { return currentCategory == kFavourites; }

  // Out of whatever holds her, to the top of what the room saves.
  static void BringIntoRoom(CharacterController* character);

 private:
  std::vector<MenuCharacterElement*> Elements() const;
  SceneObject* Strip() const { return transform->Child(0)->object; }

  Tween* Slide(float height, float cameraOffset);
  void SetOpen(bool isNowOpen);
  void FinishClosing();
  void DestroyElementsAndCharacters();
  void ResetMainMenuAutoCloseTimer();
  void PointerDown(Vector2 worldPosition, int pointerID);
  Routine GiveWay(int pointerID);

  Routine LoadCharacters();
  void SaveToDisk(CharacterController* character);
  bool LoadNextCharacter();
  std::vector<Ref<CharacterController>> LoadedCharacters() const;
  bool BelongsHere(const CharacterController* character) const;
  static bool IsCharacterVisible(const CharacterController* character);
  MenuCharacterElement* InstantiateElementFromCharacter(CharacterController* character);
  void ShowNextElement();

  void StoreDropped(ZoneEventData*, DraggableEventData* event);
  void Store(CharacterController* character, float x);
  int PlaceAt(float x) const;
  void KeepFavourite(MenuCharacterElement* element);
  void LetOut(MenuCharacterElement* element);

  Ref<MenuManager> _menuManager;
  Ref<Transform> _characterHolder;
  std::vector<Ref<MenuCharacterElement>> _elementsWaitingToShow;
  TweenHandle _tweener, _cameraTweener;
  RoutineHandle _givesWay;
  bool _isClosing = false;
  int _next = -1;  // the category that comes then
};
