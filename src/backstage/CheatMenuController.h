#pragma once

#include "backstage/CheatPages.h"

class MainStickerAlbumController;

// Gives whoever tests the town what a child has to play for. Hidden until its button is tapped, which shows
// red while it is open.
class CheatMenuController : public Component {
 public:
  struct BaseButtonMenu {
    std::string Name;
    Ref<Button> button;
    bool isActive = false;  // kept for files
  };

  // Kept for files, here and on the page of packs.
  MAYBE Ref<::MainStickerAlbumController> MainStickerAlbumController;
  std::vector<BaseButtonMenu> baseButtons;  // for cards, packs and Stars, in that order
  Ref<Button> toggleButton;                 // stands elsewhere
  Ref<Transform> CheatMenuTr;
  Ref<Transform> ButtonHolderHolder;  // of the page that is open
  Ref<CheatCardButtonHolder> buttonHolderTemplate;
  Ref<CheatPackController> packButtonHolderTemplate;

  // For designers.
  void AddStars();
  void AddDiamonds();
  void AddHearts();
  void AddFuel();
  void BuyVIP();
  void CloseMenus() { ClearButtonHolders(); }  // the page of packs stays
  void ShowButtonHolder();
  void ClearButtonHolders();
  void ActivateCheatMenu() { SetOpen(true); }
  void DeactivateCheatMenu() { SetOpen(false); }

 private:
  void OnCreate() override;
  void SetOpen(bool isOpen);
  void GiveOrShow(int index);

  Ref<CheatPackController> _packs;
  std::vector<Ref<CheatCardButtonHolder>> _holders;
};
