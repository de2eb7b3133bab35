#pragma once

#include "engine/controls/Graphic.h"
#include "framework/screens/ButtonBase.h"
#include "town/menus/GiftShow.h"

// One page of the book: its pictures, the children of `items`, in the order in which they come.
class GiftPage : public Component {
 public:
  NOT_STORED std::string app;  // the game of the family whose page it is
  NOT_STORED Ref<Transform> items;

  void Show(int received) const;  // the others are shadows
};

// A book with a page for each game of the family. Every day on which a child plays brings the next picture
// for the page of the present game.
class GiftMenu : public Component {
 public:
  static constexpr const char* kGiftTimerKey = "gifttimer";  // the day of the last picture, as 2020-01-31

  NOT_STORED float delayAfterStart = 15;  // seconds
  NOT_STORED Ref<SceneObject> book;       // what is shown of it
  NOT_STORED std::vector<Ref<GiftPage>> pages;
  NOT_STORED Ref<ButtonBase> butNext, butPrev;
  NOT_STORED Ref<GiftShow> showoff;
  NOT_STORED Ref<AudioClip> bookOpen, bookClose, bookStick;

  void OpenBook();
  void CloseBook();
  void Next() { ShowPage(_pageIndex + 1); }
  void Previous() { ShowPage(_pageIndex - 1); }

 private:
  void OnStart() override;
  static bool IsNewDay();
  static bool IsWelcome();
  void StartGiftTimer();
  void Add();
  void RefreshAfterAdd();
  void ShowPage(int index);
  int OwnPage() const;

  int _pageIndex = 0;
};
