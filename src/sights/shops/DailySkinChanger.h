#pragma once

#include "engine/controls/Image.h"
#include "engine/controls/Text.h"
#include "framework/interaction/Clickable.h"
#include "framework/rooms/BuyHandlers.h"
#include "town/components/DynamicGetters.h"

class Canvas;
class CheckSignature;

// A stall with other goods each day: things, and looks for what stands in some room. Whoever signs a cheque
// gets them, and a truck brings them. It is open while a certain game of the family is on the device.
class DailySkinChanger : public SkinBuyHandler {
 public:
  struct DailySkinSet {
    bool isBought = false, isDelivered = false;  // as the save says
    int price = 0;
    Ref<Sprite> icon;  // on the cheque
    MAYBE Ref<Transform> item;
    // Below it a Clickable whose name has "pricetag", in a row of three: for sale, on its way, and gone.
    MAYBE Ref<Clickable> buybutton;
    MAYBE Ref<SkinTag> skintag;
    MAYBE Ref<KeyTag> keyTag;  // what kind of thing it is
    std::string roomname;      // where a look goes
    bool isDraggable = false;
  };

  std::vector<Ref<Transform>> sets;  // one for each day, all below one object
  std::vector<DailySkinSet> skins;   // of all days
  MAYBE Ref<Text> priceText;
  MAYBE Ref<Image> iconImage;
  std::string androidBundle;  // the game that has to be there
  std::string iosBundle;
  MAYBE Ref<DynamicGetReference> chequeObject;
  int overideSet = -1;             // this one every day
  MAYBE Ref<KeyTag> nodropKeytag;  // of things that stay on the stall
  int currentSetIndex = 0;
  int year = 0, day = 0;  // kept for files

  void BuyItem(Transform* buyButton);  // brings the cheque
  void BuyItem(int index);
  void SetStoredSettings(int yearTime, int dayOfYear);

 private:
  void OnStart() override;
  void OnFocus(bool isPlayed) override;
  void SetupCanvasAndSignatureChecker();
  bool IsAppInstalled() const;

  int SetOfToday() const;
  void DisplayTodaySkins();

  void SetUpItem(DailySkinSet& set, bool isGameInstalled);
  void LookUp(DailySkinSet& set);
  void AcceptCheque();
  void ShowCheque(bool isShown);

  Ref<Canvas> _checkCanvas;
  Ref<CheckSignature> _pad;
  int _buyingItem = -1;

 public:
  // Kept for files.
  KEPT_BEFORE(androidBundle) Ref<Sprite> buySprite, soldSprite;
  KEPT_BEFORE(androidBundle) std::string deliveredText, soldOutText;
};
