/** Texts about the eating styles. Each line of the facts is a separate entry. */
export const eatingStyleTexts = {
  eating_style_real_foods: 'Classic',
  eating_style_mediterranean: 'Mediterranean',
  eating_style_nordic: 'Nordic',
  eating_style_vegetarian: 'Vegetarian',
  eating_style_paleo: 'Paleo',
  eating_style_ketogenic: 'Keto',
  eating_style_vegan: 'Vegan',

  eating_style_real_foods_all_caps: 'CLASSIC',
  eating_style_mediterranean_all_caps: 'MEDITERRANEAN',
  eating_style_nordic_all_caps: 'NORDIC',
  eating_style_vegetarian_all_caps: 'VEGETARIAN',
  eating_style_paleo_all_caps: 'PALEO',
  eating_style_ketogenic_all_caps: 'KETO',
  eating_style_vegan_all_caps: 'VEGAN',

  // This word is part of a title: "More vegan recipes".
  more: 'More',
  recipes: 'recipes',
  eating_style_real_foods_all_lower: 'classic',
  eating_style_mediterranean_all_lower: 'Mediterranean',
  eating_style_nordic_all_lower: 'Nordic',
  eating_style_vegetarian_all_lower: 'vegetarian',
  eating_style_paleo_all_lower: 'paleo',
  eating_style_ketogenic_all_lower: 'keto',
  eating_style_vegan_all_lower: 'vegan',

  eating_style_description_real_foods:
    'A bit of everything, cooked from fresh ingredients, with little that comes ready-made.',
  eating_style_description_mediterranean:
    'Vegetables, beans, fish and olive oil, with whole grains and little red meat.',
  eating_style_description_nordic:
    'Fish, berries, root vegetables and rye, much of it from close by and in season.',
  eating_style_description_vegetarian:
    'Vegetables, grains, beans, eggs and dairy, without meat or fish.',
  eating_style_description_paleo:
    'Meat, fish, vegetables, fruit and nuts, without grains, beans or dairy.',
  eating_style_description_ketogenic:
    'Mostly fats, some protein and very few carbohydrates, so no bread, pasta or sugar.',
  eating_style_description_vegan:
    'Only what comes from plants: vegetables, fruit, grains, beans, nuts and seeds.',

  eating_style_macronutrient_targets: 'Macronutrient targets',
  carbohydrates_legend_key: 'Carbohydrates',
  protein_legend_key: 'Protein',
  fats_legend_key: 'Fats',

  eating_style_things_to_know: 'Things to know',
  eating_style_potential_benefits: 'What speaks for it',
  eating_style_potential_pitfalls: 'What to watch',
  eating_style_key_foods: 'Key foods',
  eating_style_pro_tip: 'Tip',
  eating_style_selection_button_text: 'Choose this style',
  eating_style_selected_button_text: 'Your present style',
  image_badge_active: 'Active',

  eating_style_benefits_real_foods:
    'No food is off the menu\nEasy to share with family and friends\nLess salt and sugar than ready-made meals',
  eating_style_benefits_mediterranean:
    'Widely studied, and good for the heart\nPlenty of fiber from vegetables and beans\nEasy to keep up for years',
  eating_style_benefits_nordic:
    'Good fats from fish and seeds\nPlenty of fiber from rye, oats and barley\nSeasonal food that often costs less',
  eating_style_benefits_vegetarian:
    'Plenty of fiber and vitamins\nLittle saturated fat\nA smaller footprint than a menu with meat',
  eating_style_benefits_paleo:
    'Plenty of vegetables and protein\nHardly any added sugar\nMeals that keep you full',
  eating_style_benefits_ketogenic:
    'Hardly any sugar\nMeals that keep you full\nNo need to do without rich food',
  eating_style_benefits_vegan:
    'Plenty of fiber and vitamins\nNo cholesterol and little saturated fat\nThe smallest footprint of all styles',

  eating_style_pitfalls_real_foods: 'Portions are up to you\nCooking fresh takes some planning',
  eating_style_pitfalls_mediterranean:
    'Olive oil and nuts are rich in energy\nFresh fish can be costly',
  eating_style_pitfalls_nordic:
    'Some foods are hard to find elsewhere\nSmoked fish holds much salt',
  eating_style_pitfalls_vegetarian: 'Iron needs some attention\nCheese can add up quickly',
  eating_style_pitfalls_paleo:
    'Without dairy, calcium needs some attention\nMeat and fish make shopping costlier',
  eating_style_pitfalls_ketogenic:
    'The first days can be tiring\nFiber needs some attention\nWith diabetes or in pregnancy, ask your doctor first',
  eating_style_pitfalls_vegan:
    'Vitamin B12 has to come from a supplement\nIron, calcium and omega-3 need some attention',

  eating_style_foods_real_foods:
    'Vegetables and fruit\nWhole grains\nPoultry, fish and eggs\nMilk and yogurt',
  eating_style_foods_mediterranean:
    'Olive oil\nVegetables and beans\nFish and seafood\nWhole grains',
  eating_style_foods_nordic:
    'Salmon and herring\nRye, oats and barley\nRoot vegetables and cabbage\nBerries',
  eating_style_foods_vegetarian: 'Beans and lentils\nEggs and dairy\nWhole grains\nNuts and seeds',
  eating_style_foods_paleo: 'Lean meat and fish\nVegetables and fruit\nEggs\nNuts and seeds',
  eating_style_foods_ketogenic:
    'Fish and meat\nEggs and cheese\nAvocado and olive oil\nLeafy greens',
  eating_style_foods_vegan: 'Beans, lentils and tofu\nWhole grains\nNuts and seeds\nLeafy greens',

  eating_style_tip_real_foods:
    'Fill half your plate with vegetables, and the rest takes care of itself.',
  eating_style_tip_mediterranean:
    'Use olive oil where you used butter. It is the easiest first step.',
  eating_style_tip_nordic: 'Frozen berries are as good as fresh ones, and there all year.',
  eating_style_tip_vegetarian:
    'Something with vitamin C beside beans or lentils helps you take up iron.',
  eating_style_tip_paleo: 'Roast a tray of vegetables on Sunday, and half of the week is cooked.',
  eating_style_tip_ketogenic: 'Drink more than you are used to, above all in the first week.',
  eating_style_tip_vegan: 'Keep a few cans of beans at home, and dinner is never far away.',
} as const;
