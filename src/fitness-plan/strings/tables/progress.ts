/** Texts of the goal's chart, and of the invitations to a measurement in its place. */
export const progressTexts = {
  progress_widget_body_fat_title: 'Body fat',
  progress_widget_muscle_mass_title: 'Muscle mass',
  progress_widget_movement_score_title: 'Movement score',
  progress_widget_resting_heart_rate_title: 'Resting heart rate',

  progress_widget_body_fat_target: 'Target: {min} to {max}% less',
  progress_widget_muscle_mass_target: 'Target: {min} to {max}% more',
  progress_widget_resting_heart_rate_target: 'Target: {min} to {max} bpm less',

  progress_static_recommendations_heart_rate: 'A good goal is 60 beats per minute or less',
  progress_static_recommendations_movement: 'A good goal is a score of 80 or more',

  progress_down: 'Down {change} during your plan',
  progress_up: 'Up {change} during your plan',
  progress_unchanged: 'Unchanged during your plan',

  progress_target_bottom_sheet_title: 'About your target',
  progress_target_bottom_sheet_content_lose_fat:
    'This is how much body fat people lose in {planLength} weeks when they train as often as you plan to. It is counted in percent of your weight. Food and sleep matter too, so your result may differ.',
  progress_target_bottom_sheet_content_muscle_mass:
    'This is how much muscle people build in {planLength} weeks when they train as often as you plan to. It is counted in percent of your weight. Food and sleep matter too, so your result may differ.',
  progress_target_bottom_sheet_content_cardio:
    'This is how far the resting heart rate falls in {planLength} weeks for people who train as often as you plan to. Sleep and stress matter too, so your result may differ.',
  progress_target_bottom_sheet_close_button: 'Got it',

  progress_chart_accessibility_label: '{metric} from {first} to {last}',
  progress_error: "Your progress couldn't be loaded.",

  // Texts for a plan without a target. The invitation is large in the first week, and then only a
  // line.
  generic_plan_lose_fat_big_promo: 'See your body fat change',
  generic_plan_build_muscle_big_promo: 'See your muscle mass change',
  generic_plan_move_better_big_promo: 'See your movement score change',
  generic_plan_lose_fat_promo_description: 'With a body scan, your plan gets a target and a chart.',
  generic_plan_build_muscle_promo_description:
    'With a body scan, your plan gets a target and a chart.',
  generic_plan_move_better_promo_description:
    'With a movement assessment, your plan gets a target and a chart.',
  generic_plan_lose_fat_gain_muscle_promo_cta: 'Take a body scan',
  generic_plan_move_better_promo_cta: 'Take the assessment',
  generic_plan_lose_fat_small_promo: 'Take a body scan to follow your body fat',
  generic_plan_build_muscle_small_promo: 'Take a body scan to follow your muscle mass',
  generic_plan_move_better_small_promo: 'Take the assessment to follow your score',

  // These texts are for people with a recent measurement.
  generic_plan_scanned_description: 'Your latest body scan gives your plan a target and a chart.',
  generic_plan_assessed_description:
    'Your latest movement assessment gives your plan a target and a chart.',
  generic_plan_measured_cta: 'Set a target',
  generic_plan_measured_small_promo: 'Set a target for your plan',
} as const;
