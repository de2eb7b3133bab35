/*
 * Gives out one picture a day and shows the collected ones in a book. StartGiftTimer keeps itself
 * going: it checks the day and the moment, calls Add when both suit, and sets its next run. Add
 * raises the stored number and sends a copy of the picture flying; when that is over,
 * RefreshAfterAdd repaints an open book. Settings hold the day and the number of the last picture,
 * so both outlast the session, and ShowPage reads the number anew each time.
 */
#include "town/menus/GiftMenu.h"

#include "engine/controls/Canvas.h"
#include "engine/controls/ReadyPictures.h"
#include "engine/device/Device.h"
#include "engine/device/Settings.h"
#include "engine/drawing/Screen.h"
#include "engine/objects/Copy.h"
#include "engine/time/Date.h"
#include "framework/rooms/RoomManager.h"
#include "framework/shell/InputManager.h"
#include "framework/shell/ManagerRunner.h"
#include "framework/shell/PhoneSystemManagerBase.h"
#include "framework/shell/sound/SoundManager.h"
#include "framework/utility/Days.h"
#include "framework/utility/ListExtensions.h"
#include "town/menus/MenuCharacter.h"
#include "town/menus/MenuMain.h"
#include "town/menus/MenuManager.h"

namespace {

constexpr const char* kCurrentItemKey = "gift_";  // and the game: the number of its last picture, from 0
// Seconds.
constexpr float kBetweenChecks = 5;
constexpr float kFirstPeace = 90;  // for a child that is new here; the first present of the days comes later
constexpr Color kNotYet{0, 0, 0, 0.5f};

// Seconds.
float UntilTomorrow() {
  const Date::Parts now = Date::Local().ToParts();
  // The extra second lands safely in the next day: at 23:59:50 this gives 11.
  return float(86400 - now.hour * 3600 - now.minute * 60 - now.second + 1);
}

std::string CountKey() { return kCurrentItemKey + Device::Get().app; }

void Paint(const SceneObject* item, const Color& color) {
  for (Graphic* graphic : item->AllBelow<Graphic>(Inactive::Include)) graphic->color = color;
}

}  // namespace

void GiftPage::Show(int received) const {
  for (int i = 0; i < items->ChildCount(); ++i) {
    // Received is a count, not an index: with 3, the children 0, 1 and 2 are shown in full.
    Paint(items->Child(i)->object, i < received ? Color::kWhite : kNotYet);
  }
}

void GiftMenu::OnStart() {
  book->SetActive(false);
  KeepPicturesReady(book);
  butNext->OnTapped += {this, &GiftMenu::Next};
  butPrev->OnTapped += {this, &GiftMenu::Previous};
  showoff->onHide += {this, &GiftMenu::RefreshAfterAdd};
  // Without a stored day no picture has come yet, and the longer wait applies.
  Invoke(&GiftMenu::StartGiftTimer, Settings::Has(kGiftTimerKey) ? delayAfterStart : kFirstPeace);
  if (auto* runner = ManagerRunner::FindManagerRunner()) {
    runner->OnFocus += {this, [this] {
                          if (Settings::Has(kGiftTimerKey)) StartGiftTimer();  // days may have passed
                        }};
  }
}

// --- a picture a day ---

// What was written in another way counts as long ago.
bool GiftMenu::IsNewDay() {
  const std::string last = Settings::GetText(kGiftTimerKey);
  int year, month, day;
  // All three numbers must be read, or the day counts as new.
  if (std::sscanf(last.c_str(), "%4d-%2d-%2d", &year, &month, &day) != 3) return true;
  try {
    return Days::HasPassed(Days::Of(Date::FromParts(year, month, day)), Days::Of(Date::Local()));
  } catch (const std::out_of_range&) {
    // Three numbers need not form a real date; such a text counts as long ago as well.
    return true;
  }
}

// Where the child sees it, and the button that it flies to.
bool GiftMenu::IsWelcome() {
  const auto* runner = ManagerRunner::FindManagerRunner();
  const auto* phone = Find<PhoneSystemManagerBase>();  // the picture would fly behind it
  const auto* input = Find<InputManager>();
  if (runner->DoNotInterrupt.RefCount() > 0 || (phone && phone->IsPhoneVisible())) return false;
  if (input && !input->GetInputs().empty()) return false;
  const Vector2 middle{float(Screen::Width()) / 2, float(Screen::Height()) / 2};
  if (Canvas::At(middle)) return false;  // a window is open
  const Room* room = CurrentRoom();
  return room && room->IsInhabited() && runner->RunningMiniGames < 1;
}

void GiftMenu::StartGiftTimer() {
  // This is reached both by its own timer and on focus. Dropping the pending call keeps a single
  // chain of checks running.
  CancelInvoke(&GiftMenu::StartGiftTimer);
  if (IsNewDay() && IsWelcome()) {
    // Writing the day makes IsNewDay false below, so the next check waits for tomorrow, even if
    // Add finds no picture left.
    Settings::SetText(kGiftTimerKey, Date::Local().Format("%Y-%m-%d"));
    Add();
  }
  // If the day is new but the moment was unsuitable, it is tried again after a few seconds.
  Invoke(&GiftMenu::StartGiftTimer, IsNewDay() ? kBetweenChecks : UntilTomorrow());
}

void GiftMenu::Add() {
  // The default of -1 makes the first picture number 0; a stored 4 leads to 5.
  const int own = OwnPage(), next = Settings::GetInt(CountKey(), -1) + 1;
  if (own < 0 || next >= pages[own]->items->ChildCount()) return;
  // The page must be shown before the new number is stored: the slot then stays a shadow while its
  // picture is flying, and RefreshAfterAdd fills it in.
  if (book->IsActive()) ShowPage(own);
  Settings::SetInt(CountKey(), next);
  const Transform* slot = pages[own]->items->Child(next);
  const Transform* target = book->IsActive() ? slot : Find<MenuManager>()->menuMain->giftButton->transform;
  SceneObject* picture = Copy(slot->object, transform);
  // The slot may still be painted as a shadow, and the copy would take that over.
  Paint(picture, Color::kWhite);
  showoff->Play(picture, target->Position());
}

void GiftMenu::RefreshAfterAdd() {
  // A closed book needs no repainting, as OpenBook reads the number anew.
  if (!book->IsActive()) return;
  SoundManager::Play(bookStick, {.is3D = false});
  ShowPage(_pageIndex);
}

// --- the book ---

int GiftMenu::OwnPage() const { return IndexOf(pages, Device::Get().app, &GiftPage::app); }

void GiftMenu::OpenBook() {
  if (book->IsActive()) return;
  book->SetActive(true);
  SoundManager::Play(bookOpen, {.is3D = false});
  // If the present game has no page, OwnPage is negative and the book opens at the first one.
  ShowPage(std::max(OwnPage(), 0));
  const auto* menus = Find<MenuManager>();
  if (menus->menuMain) menus->menuMain->Close(0, false, true);
  if (menus->menuCharacter) menus->menuCharacter->Hide(-1, true);
}

void GiftMenu::CloseBook() {
  if (!book->IsActive()) return;
  book->SetActive(false);
  SoundManager::Play(bookClose, {.is3D = false});
}

// Other games keep their own progress.
void GiftMenu::ShowPage(int index) {
  // Next and Previous may ask for a page beyond either end; the present page then stays.
  if (!At(pages, index)) return;
  _pageIndex = index;
  for (int i = 0; i < Count(pages); ++i) pages[i]->object->SetActive(i == index);
  // The stored number counts from 0, so one more is the count received: -1 gives none, 4 gives
  // five.
  pages[index]->Show(index == OwnPage() ? Settings::GetInt(CountKey(), -1) + 1 : 0);
  const auto tint = [](const ButtonBase* arrow, bool isUsable) {
    // This only dims the arrow. A tap on it still arrives and ends at the check above.
    arrow->GetImage()->color.a = isUsable ? 1 : 0.5f;
  };
  tint(butNext, index + 1 < Count(pages));
  tint(butPrev, index > 0);
}
