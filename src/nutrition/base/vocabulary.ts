// The closed vocabularies of meals and preferences, which the phone's storage, filters and the meal
// plan service share.

type MemberOf<Vocabulary> = Vocabulary[keyof Vocabulary];

export const ConsumableType = { RECIPE: 'RECIPE' } as const;
export type ConsumableType = MemberOf<typeof ConsumableType>;

export const EatingStyle = {
  KETOGENICFRIENDLY: 'KETOGENIC_FRIENDLY',
  MEDITERRANEAN: 'MEDITERRANEAN',
  PALEOFRIENDLY: 'PALEO_FRIENDLY',
  NORDIC: 'NORDIC',
  VEGAN: 'VEGAN',
  VEGETARIAN: 'VEGETARIAN',
  CLEANEATING: 'CLEAN_EATING',
  CLASSIC: 'CLASSIC',
} as const;
export type EatingStyle = MemberOf<typeof EatingStyle>;

export const FavoriteIngredient = {
  APPLES: 'APPLES',
  BANANAS: 'BANANAS',
  BEEF: 'BEEF',
  BELLPEPPERS: 'BELL_PEPPERS',
  BROCCOLI: 'BROCCOLI',
  CARROTS: 'CARROTS',
  CHICKEN: 'CHICKEN',
  EGGS: 'EGGS',
  KALE: 'KALE',
  ONIONS: 'ONIONS',
  PASTA: 'PASTA',
  PORK: 'PORK',
  POTATOES: 'POTATOES',
  RICE: 'RICE',
  SPINACH: 'SPINACH',
  SWEETPOTATOES: 'SWEET_POTATOES',
  TOFU: 'TOFU',
  TOMATOES: 'TOMATOES',
  YOGURT: 'YOGURT',
} as const;
export type FavoriteIngredient = MemberOf<typeof FavoriteIngredient>;

export const FoodToAvoid = {
  BEETS: 'BEETS',
  BEEF: 'BEEF',
  BELLPEPPERS: 'BELL_PEPPERS',
  // This spelling is the one that is stored.
  BRUSSELSPROUTS: 'BRUSSEL_SPROUTS',
  CHICKEN: 'CHICKEN',
  CHILI: 'CHILI',
  CILANTRO: 'CILANTRO',
  EGGPLANT: 'EGGPLANT',
  EGGS: 'EGGS',
  GARLIC: 'GARLIC',
  LAMB: 'LAMB',
  MUSHROOMS: 'MUSHROOMS',
  OLIVES: 'OLIVES',
  ONIONS: 'ONIONS',
  PEANUTS: 'PEANUTS',
  PORK: 'PORK',
  SEAFOOD: 'SEAFOOD',
  TOFU: 'TOFU',
} as const;
export type FoodToAvoid = MemberOf<typeof FoodToAvoid>;

/** The types of meals, in the order of a day. */
export const MealType = {
  BREAKFAST: 'BREAKFAST',
  LUNCH: 'LUNCH',
  DINNER: 'DINNER',
  SNACK: 'SNACK',
} as const;
export type MealType = MemberOf<typeof MealType>;
