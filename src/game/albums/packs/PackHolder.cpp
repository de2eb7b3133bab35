#include "game/albums/packs/PackHolder.h"

#include "engine/maths/Lists.h"

void PackHolder::ShowPacks() {
  const int count = mainStickerAlbumController->GetPackCount();
  GoToWheelButton->object->SetActive(count == 0);
  GoToOpenButton->object->SetActive(count > 0);
  for (int i = 0; i < Count(packPlaceHolders); ++i) {
    Image* place = packPlaceHolders[i];
    const PackInfoData* pack = mainStickerAlbumController->GetPackElementFromEndAt(i);
    place->object->SetActive(pack);
    if (pack) place->sprite = pack->full;
  }
  cardCount->text = std::to_string(count);
}
