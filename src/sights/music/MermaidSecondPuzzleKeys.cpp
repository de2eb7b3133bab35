/*
 * Answers a key in the key socket with a piece in the chest: the key's name picks a store, and the
 * first piece found below that store moves over.
 */
#include "sights/music/MermaidSecondPuzzleKeys.h"

#include "framework/interaction/DraggableSocketHandler.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketHandlerBase.h"
#include "framework/utility/TextExtensions.h"

void MermaidSecondPuzzleKeys::OnStart() {
  keySocket->onReceivedHandlerBase += {this, &MermaidSecondPuzzleKeys::SpawnPuzzle};
}

void MermaidSecondPuzzleKeys::SpawnPuzzle(SocketHandlerBase* key) {
  if (!puzzleGame->chestSocketCanAccept) return;
  const std::pair<std::string_view, Socket*> stores[] = {
      {"mermaid", mermaidPuzzles}, {"vorrik", vorrikPuzzles}, {"quenna", quennaPuzzles}};
  for (const auto& [picture, store] : stores) {
    if (!HasText(key->Name(), picture)) continue;
    auto* piece = store->object->GetBelow<DraggableSocketHandler>();
    // An empty store leaves the flag alone, so keys of the other pictures still work.
    if (!piece) return;
    PutIntoChest(piece, store, chestSocket);
    // LockIn sets this back once the piece is in its place.
    puzzleGame->chestSocketCanAccept = false;
    return;
  }
}
