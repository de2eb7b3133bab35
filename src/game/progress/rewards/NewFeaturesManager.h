#pragma once

#include "engine/audio/AudioClip.h"
#include "engine/objects/Task.h"
#include "framework/services/AnalyticsEventPipe.h"
#include "game/progress/cards/PackInfoData.h"
#include "game/progress/cards/RewardHolders.h"
#include "game/progress/rewards/CardCollection.h"
#include "game/progress/rewards/RoomRewards.h"
#include "game/progress/rewards/ScreenWays.h"
#include "game/progress/rewards/Vip.h"

class FuelMiniGameButtonController;
class ManagerRunner;
class MenuOrvelPass;
class MenuRightUpperCornerButtons;
class RewardedAdHandler;
class RoomButtons;

// One of the two rows of the season pass.
struct RUNTIME PassTrack {
  const OrvelPassRewardDataHolder* prizes;
  bool isVip;
};

// What the player has earned besides currencies.
//
// All of it lies in the progress record of the SaveManager and nowhere else: it is asked for and changed
// here. What the record does not know yet is as designers have set it. Changes are on disk at the end of the
// frame.
class NewFeaturesManager : public ManagerBase {
 public:
  using ScreenIndex = ScreenWays::ScreenIndex;

  Ref<PackInfoTypes> packInfoTypes;
  Ref<AudioClip> wonRewardSound;
  // Buttons of the main scene enter themselves.
  MAYBE Ref<MenuRightUpperCornerButtons> rightUpperCornerButtons;
  MAYBE Ref<FuelMiniGameButtonController> fuelButtonController;
  MAYBE TYPED("MenuMiniGames") Ref<RoomButtons> miniGameMenu;
  MAYBE Ref<MenuOrvelPass> orvelPassMenu;
  std::vector<Ref<OrvelPassRewardData>> RewardIcons;  // claimed, and still to be shown by a reward screen
  MAYBE Ref<RewardedAdHandler> rewardHandler;         // the first one of the scenes unless set
  Ref<GiftRewardDataHolder> giftStoreRewardData;
  NOT_STORED std::vector<Ref<SkinRewardData>> skinRewardDatas;  // to be announced in their rooms

  Event<> OnCurrencyGraphicallyUpdated;  // counters of Stars run to the present amount
  Event<> OnVipEnabled;

  void UpdateCurrencyGraphically() { OnCurrencyGraphicallyUpdated(); }

  CardCollection cards;

  // --- packs that are not open yet, the oldest first ---
  RUNTIME Ref<PackInfoData> FirstPack;  // a kind that is to be opened before the others
  std::vector<PackInfoData*> GetSavedPackInfoDatas() const;
  void AddPack(const PackInfoData* kind, int count = 1);
  bool TakePack(const PackInfoData* kind);  // false when there is none

  // --- levels of the pass, bags of the gift store: all by their place in their list ---
  OrvelPassRewardDataHolder::Reward Level(const PassTrack& track, int level) const;
  void SetLevel(const PassTrack& track, int level, const OrvelPassRewardDataHolder::Reward& state);
  void ResetPassProgress();
  std::string PassProgress() const;                // as text, for ReturnToPass
  void ReturnToPass(const std::string& progress);  // what was earned since counts, too
  bool IsBagClaimed(int bag) const;
  void ClaimBag(int bag);

  // --- films for a prize ---
  bool HasAds();  // that could be watched now
  Task<bool> DidWatchAd();
  static bool HasInternet();
  void ShowNoInternetPopupWindow();

  // --- VIP ---
  bool IsVip() const { return _vip.IsOn(); }
  void StartVipNow();
  void CheckVipAvailability() { _vip.Check(); }

  // --- ways to the screens, and back ---
  ScreenIndex GetScreenIndex() const { return _ways.Wanted(); }
  void LoadStickerBookRoom();
  void LoadOpenPack() { _ways.LeadTo(ScreenIndex::PackOpening); }
  void LoadOrvelPass();
  void LoadRoboRoullette() { _ways.LeadTo(ScreenIndex::RoboWheel); }
  bool LoadCustomRoom(Room* room) { return ScreenWays::LeadTo(room); }
  void ReturnToGame() { ScreenWays::LeadBack(); }

  int Order() const override { return ManagerOrder::STICKER_MANAGER; }
  void HandleAwake(ManagerRunner* runner) override;

 private:
  void ShowButtonsOf(Room* room);
  void GiveLooksOf(Room* room);

  RewardedAdHandler* Films();  // nullptr in a game without ads

  Vip _vip;
  ScreenWays _ways;
  AnalyticsEventPipe _analytics;

 public:
  // Kept for files.
  KEPT_BEFORE(skinRewardDatas) std::vector<Ref<ShareableTag>> freemiumCharacterTags;
};
