/*
 * Fills the two pages of the cheat menu, whose buttons hand cards and packs to NewFeaturesManager.
 * For cards, a holder is shown once with a rarity and copies its template for each card that
 * matches; for packs, the three buttons are there already and get their kinds when the page is
 * created.
 */
#include "backstage/CheatPages.h"

#include "engine/objects/NamedCopy.h"
#include "game/progress/rewards/NewFeaturesManager.h"

void CheatButton::SetupButton(CardElementData* card) {
  object->GetBelow<Text>()->text = card->name;
  const auto give = [card = Ref<CardElementData>(card)] {
    Find<NewFeaturesManager>()->cards.GetExactCard(card, true);
  };
  Get<Button>()->onClick += {this, give};
}

void CheatCardButtonHolder::Show(AlbumElement::RarityType rarity,
                                 const std::vector<CardElementData*>& cards) {
  title->text = EnumOf<AlbumElement::RarityType>::info.NameOf(int(rarity));
  for (CardElementData* card : cards) {
    if (card->Rarity() != rarity) continue;
    NamedCopy(buttonModel.Get(), buttonsHolder.Get())->Get<CheatButton>()->SetupButton(card);
  }
}

void CheatPackController::OnCreate() {
  const Ref<Button> buttons[] = {CommonPack, RarePack, URarePack};
  for (std::size_t i = 0; i < std::size(buttons); ++i) {
    // Buttons and kinds are matched by position, and a button without a kind cannot be tapped.
    // With two kinds in the list, CommonPack and RarePack work and URarePack is off.
    buttons[i]->interactable = i < packInfoData.size();
    if (!buttons[i]->interactable) continue;
    const auto add = [kind = packInfoData[i]] { Find<NewFeaturesManager>()->AddPack(kind); };
    buttons[i]->onClick += {this, add};
  }
  DestroyAll->onClick += {this, &CheatPackController::DestroyAllPacks};
}

void CheatPackController::DestroyAllPacks() {
  auto* features = Find<NewFeaturesManager>();
  for (const PackInfoData* pack : features->GetSavedPackInfoDatas()) features->TakePack(pack);
}
