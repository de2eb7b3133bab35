#pragma once

#include "town/things/SpriteCompare.h"

class Socket;

// What a DishMaker can cook.
struct Recipe {
  std::string name;  // a note for designers
  Ref<SceneObject> dish;
  std::vector<Ref<Sprite>> ingredients;  // what they look like; one thing counts for all that are equal
  std::vector<bool> ingredientsChecker;  // which of them are there
  bool tryToGetASprite = false;          // of things without an animator, too
  bool compareColors = true;             // otherwise the size is enough
  Vector2 samplingAmmount{3, 3};
  SpriteCompare::Corner samplingCorner = SpriteCompare::Corner::Centerish;
};

// Cooks a dish of what lies in a full pot. It knows ingredients by their pictures, with the SpriteCompare on
// its object, and makes something bad of all that no recipe wants.
class DishMaker : public Component {
 public:
  static constexpr float spawnDishDellay = 0.5f;  // seconds

  std::vector<Recipe> recipes;  // the first one that fits counts
  std::vector<Ref<SceneObject>> badFoods;
  Ref<Socket> foodSocket;
  FrameworkEvent ingredientsReady;
  int ingredientCounter = 0;
  int approvedIngredients = 0;
  std::vector<Ref<SceneObject>> foodIngredients;  // the oldest first

  void MakeDish();
  void SocketCheck();

 private:
  void OnStart() override;
  bool IsFull() const;
  Recipe* GetRecipe();
  bool Fits(Recipe& recipe);
  bool LooksLike(const Sprite* ingredient, const Sprite* food, const Recipe& recipe);
  void SpawnDish(SceneObject* dish);
};
