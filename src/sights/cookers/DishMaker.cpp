/*
 * Turns the contents of a full socket into a dish. Each arrival or departure rebuilds the list of
 * ingredients, and a pot that has just become full is announced. MakeDish then compares pictures,
 * not kinds of food, to find a recipe, and takes a random bad food if none fits. The contents are
 * used up at once, while the dish appears in the same socket after a delay.
 */
#include "sights/cookers/DishMaker.h"

#include "engine/maths/Lists.h"
#include "engine/objects/Copy.h"
#include "engine/time/Random.h"
#include "framework/actions/ActionSpriteAnimator.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketGuests.h"
#include "town/things/UseUp.h"

namespace {

const Sprite* LookOf(const SceneObject* food, bool anySprite) {
  // An animator has the last word: if it has no sprites, the food has no look, even where the
  // recipe allows other renderers.
  if (auto* animator = food->Get<ActionSpriteAnimator>()) {
    return animator->sprites.empty() ? nullptr : animator->sprites.front().Get();
  }
  auto* renderer = anySprite ? food->GetBelow<SpriteRenderer>() : nullptr;
  return renderer ? renderer->sprite.Get() : nullptr;
}

}  // namespace

void DishMaker::OnStart() {
  foodSocket->onReceivedHandlerBase += {this, &DishMaker::SocketCheck};
  foodSocket->onRemovedHandlerBase += {this, &DishMaker::SocketCheck};
  SocketCheck();
}

void DishMaker::SocketCheck() {
  // The old count is kept so that checking a full pot again announces nothing.
  const int before = std::exchange(ingredientCounter, 0);
  foodIngredients.clear();
  for (const SocketHandlerBase* food : GuestsOf(*foodSocket)) {
    foodIngredients.emplace_back(food->object);
    ++ingredientCounter;
  }
  if (IsFull() && ingredientCounter != before) ingredientsReady.Invoke();
}

bool DishMaker::IsFull() const { return ingredientCounter == foodSocket->maxAcceptedItems; }

// --- recipes ---

Recipe* DishMaker::GetRecipe() {
  for (Recipe& recipe : recipes) {
    // The first recipe that fits wins, so their order matters. One without ingredients would fit
    // any pot, with 0 found of 0.
    if (!recipe.ingredients.empty() && Fits(recipe)) return &recipe;
  }
  return nullptr;
}

// Ingredients are ticked here, not foods: one food may tick several, and a food that ticks none
// does not spoil the dish. If two of three ingredients are found, 2 is not 3 and the recipe fails.
bool DishMaker::Fits(Recipe& recipe) {
  recipe.ingredientsChecker.assign(recipe.ingredients.size(), false);
  for (const SceneObject* food : Existing(foodIngredients)) {
    const Sprite* look = LookOf(food, recipe.tryToGetASprite);
    for (std::size_t i = 0; i < recipe.ingredients.size(); ++i) {
      if (LooksLike(recipe.ingredients[i], look, recipe)) recipe.ingredientsChecker[i] = true;
    }
  }
  approvedIngredients = int(std::ranges::count(recipe.ingredientsChecker, true));
  return approvedIngredients == Count(recipe.ingredients);
}

bool DishMaker::LooksLike(const Sprite* ingredient, const Sprite* food, const Recipe& recipe) {
  auto* comparator = Get<SpriteCompare>();
  if (!comparator || !ingredient || !food) return false;
  // All recipes share one comparator, so it gets this recipe's settings before each comparison.
  comparator->spriteSamplingCorner = recipe.samplingCorner;
  comparator->samplingAmmount = recipe.samplingAmmount;
  return comparator->CompareDimensions(ingredient, food) &&
         (!recipe.compareColors || comparator->CompareColors(ingredient, food));
}

// --- cooking ---

void DishMaker::MakeDish() {
  if (!IsFull()) return;
  const Recipe* recipe = GetRecipe();
  SceneObject* dish = recipe ? recipe->dish.Get() : Random::Pick(badFoods);
  if (!dish) return;  // what is in the pot stays
  // Walks over a copy of the list, because SocketCheck clears foodIngredients when food leaves the
  // socket.
  for (const SceneObject* food : Existing(std::vector(foodIngredients)))
    UseUp(food->Get<Draggable>(), this, false);
  Invoke(&DishMaker::SpawnDish, spawnDishDellay, dish);
}

void DishMaker::SpawnDish(SceneObject* dish) {
  // The template itself stays untouched and can serve for the next dish.
  dish = Copy(dish, foodSocket->transform->Position(), Quaternion::kIdentity);
  if (auto* food = dish->Get<Draggable>()) food->destroyForever = true;
  foodSocket->TryToReceive(dish);
}
