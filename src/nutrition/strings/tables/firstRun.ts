/**
 * Texts on the way to the first menu: the hub's row and card, the introduction, the confirmation.
 */
export const firstRunTexts = {
  nutrition_domain_hub_ingress_title: 'Nutrition',
  nutrition_domain_hub_carousel_card_title: 'Nutrition',
  hub_card_ftue_message: 'Get a menu for your week that suits how you eat.',

  ftue_hero_headline: 'A menu for your week',
  ftue_hero_subtext:
    'Say how you eat, and get meals for each day. One press puts what to buy on your list.',
  ftue_hero_btn_text_create_menu: 'Create menu',
  ftue_hero_video_accessibility_label: 'Introduction video',
  ftue_hero_video_accessibility_hint: 'Double-tap to play',
  ftue_eating_styles_title: 'Or start with an eating style',

  ftue_explore_recipes_section_title: 'Recipes you can trust',
  ftue_explore_recipes_section_subtitle:
    'Your menu leaves out what you avoid. You can delete any meal, and add one you like better.',

  backed_by_science_title: 'Backed by science',
  backed_by_science_content:
    'Eating styles follow published guidelines on food. Each has targets for carbohydrates, protein and fats, and your menu is measured against them.',

  generate_meal_confirmation_title: 'This is how we plan your week',
  generate_meal_confirmation_on_your_menu: 'On your menu',
  generate_meal_confirmation_default_meals_per_week:
    'Breakfast, lunch and dinner, 21 meals per week',
  generate_meal_confirmation_eating_style: 'Eating style',
  // This follows the names of the meals: "Breakfast, Lunch (14 meals per week)".
  generate_meal_confirmation_meals_per_week: '({count} meals per week)',
  generate_meal_confirmation_mmpc_meals: 'Only the meals that you add yourself',
  generate_meal_preference_update_message: 'You can change all of this later, below your menu.',
  generate_meal_confirmation_button: 'Create my menu',
  generate_meal_mmpc_confirmation_button: 'Go to my menu',

  // The presentation service knows the answer by this name.
  zpx_metadata_is_ftue_completed: 'isFtueCompleted',
} as const;
