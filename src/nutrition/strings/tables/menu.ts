/** Texts of the meal planner: the week's menu, the options of a meal, and the week's figures. */
export const menuTexts = {
  meal_planner_page_title: 'Nutrition',
  meal_planner_this_week: 'This week',
  meal_planner_next_week: 'Next week',
  meal_planner_previous_week_accessibility_label: 'Go back to this week',
  meal_planner_next_week_accessibility_label: 'Go to next week',
  meal_planner_planning: 'Planning your week...',
  meal_planner_not_updated: "Your menu couldn't be updated, so it may be a little old.",
  meal_planner_planning_failed_title: "Your week couldn't be planned",
  meal_planner_planning_failed_text: 'Your preferences are saved. Please try again in a moment.',

  meal_planner_edit_button: 'Edit menu',
  shopping_list_ingress_title: 'Shopping list',

  meal_planner_up_next_carousel_title_today: 'Up next today',
  meal_planner_up_next_carousel_title_today_tomorrow: 'Up next today and tomorrow',
  meal_planner_empty_card_subtitle: 'Nothing more on the menu today',

  meal_planner_menu_title: 'Menu',
  menu_add_meal_accessibility_label: 'Add a meal on {day}',
  week_menu_empty_day: 'No meals planned',
  week_menu_empty_day_link: 'Plan a meal',
  menu_item_checkmark_button_accessibility_hint_checked: 'Double-tap if you did not eat this',
  menu_item_checkmark_button_accessibility_hint_unchecked: 'Double-tap if you ate this',
  menu_item_unsuitable: "Doesn't fit how you eat",
  menu_item_overflow_menu_accessibility_label: 'More options',
  menu_item_overflow_accessibility_label: 'More options for {name}',
  ftue_mid_week_start_message:
    'Your first week is a short one. The next menu covers all seven days.',
  ftue_mid_week_start_message_manual:
    'Your first week is a short one. Add meals to any day from today on.',

  // Actions for a meal, and for all of them:
  meal_planner_add_to_shopping_list: 'Add to shopping list',
  meal_planner_delete_component: 'Delete from menu',
  meal_planner_add_all_to_shopping_list_button: 'Add all to shopping list',
  meal_planner_toast_title_deleted: 'Deleted: {meal}',
  meal_planner_toast_touchable_deleted: 'Undo',
  // For the screen reader.
  meal_planner_put_back: 'Back on your menu: {meal}',
  meal_planner_toast_title_added: 'Added to your shopping list',
  meal_planner_toast_touchable_added: 'View',
  meal_planner_add_all_to_shopping_list_toast_title: 'The meals to come are on your list',
  meal_planner_add_all_to_shopping_list_toast_touchable: 'View',
  meal_planner_ingredients_unknown:
    'The ingredients of {meals} are unknown, so they are not on your shopping list.',
  meal_planner_delete_failed: "The meal couldn't be deleted. Please try again.",
  meal_planner_undo_failed: "The meal couldn't be put back. Please try again.",
  meal_planner_adherence_failed: "Your tick couldn't be saved. Please try again.",
  meal_planner_add_to_shopping_list_failed:
    "Your shopping list couldn't be changed. Please try again.",

  edit_menu_title: 'Edit menu',
  edit_menu_empty_title: 'No meals on this menu',
  edit_menu_empty: 'Once you have planned some, you can delete them here.',
  edit_menu_delete_accessibility_label: 'Delete {name}',

  // Sentences such as "Add more protein and fats to match your eating style."
  menu_on_track: 'Your menu matches your eating style.',
  menu_off_track_prefix: 'Add more',
  menu_off_track: 'to match your eating style.',
  and_list_joiner: 'and',

  weekly_food_metrics_title: 'Fruit and vegetables',
  weekly_food_metrics_description: 'What this menu holds for one person',
  weekly_food_metrics_footnote: 'One serving is about a handful.',
  weekly_food_metrics_fruits: 'Fruit',
  weekly_food_metrics_vegetables: 'Vegetables',
  serving: 'serving',
  servings: 'servings',

  recommended_recipes_carousel_subtitle: 'Chosen for how you eat',

  tip_card_close_button_accessibility_label: 'Close tip',
  tip_card_close_button_accessibility_hint: 'Double-tap to close this tip for good',
  tip_card_header: 'Tip',
  tip_cook_ahead_subtitle: 'Cook once, eat twice',
  tip_cook_ahead_description: "Make a double portion tonight, and tomorrow's lunch is ready.",
  tip_colorful_plate_subtitle: 'Put color on your plate',
  tip_colorful_plate_description:
    'Vegetables of different colors hold different vitamins, so mix them through the week.',
} as const;
