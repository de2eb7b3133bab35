/*
 * Counts finished bubbles down to a win and makes each level one bubble longer. The bubble maker
 * reports each bubble that counts, and the length of the next level is saved as progress.
 */
#include "game/puzzles/bubbles/MiniGameBubble.h"

#include "game/puzzles/bubbles/Bees.h"
#include "game/puzzles/bubbles/Minigame1BubbleMaker.h"
#include "game/puzzles/frame/MiniGameManager.h"
#include "game/puzzles/frame/MinigameUIController.h"

void MiniGameBubble::OnCreate() {
  // Without saved progress, the preset number stays.
  if (const int known = Find<MiniGameManager>()->GetCurrentMiniGameProgress(); known > 0)
    bubblesNeeded = known;
  object->GetBelow<Minigame1BubbleMaker>()->OnMade += {this, &MiniGameBubble::BubbleSuccesfullyMade};
  GoToNextLevel();
}

void MiniGameBubble::GoToNextLevel() {
  object->GetBelow<Minigame1BubbleMaker>()->ResetMiniGame();
  SetRemaining(bubblesNeeded);
  LevelBegins();
}

void MiniGameBubble::SetRemaining(int count) {
  _remainingBubblesNeeded = count;
  Frame()->ShowRemaining(count);
}

void MiniGameBubble::BubbleSuccesfullyMade() {
  if (_remainingBubblesNeeded > 1) return SetRemaining(_remainingBubblesNeeded - 1);
  Win(bubblesNeeded);
  // The win above uses the finished level's number: after 5 bubbles it gets 5, and 6 is saved.
  Find<MiniGameManager>()->SaveCurrentMiniGameProgress(++bubblesNeeded);
}

// --- help ---

void MiniGameBubble::CutRemainingBubblesCountInHalf() {
  // Rounds down but leaves at least one, as only a finished bubble can win: 5 becomes 2, and 1
  // stays 1.
  SetRemaining(std::max(_remainingBubblesNeeded / 2, 1));
}

void MiniGameBubble::ProtectBees(bool isOn) { object->GetBelow<BeeHolder>()->Protect(isOn); }

void MiniGameBubble::ShowRainbow(bool isOn) { object->GetBelow<Minigame1BubbleMaker>()->ShowRainbow(isOn); }
