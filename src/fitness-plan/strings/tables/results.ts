/** Texts on a goal's figure, for the results pages and explanations. */
export const resultsTexts = {
  intake_results_image_headline_text: 'Where you start',
  results_end_page_button_text: 'Continue',

  mini_results_image_headline_text: 'Where you are now',
  mini_results_subheader_text: 'Week {weekNum}, {monthAndDay}',
  loading_mini_results_page: 'Loading your results...',

  metric_details_headline_lose_fat: 'Body fat',
  metric_details_headline_gain_muscle: 'Muscle mass',
  metric_details_headline_move_better: 'Movement score',
  metric_details_headline_cardio_overall: 'Resting heart rate',

  // Texts above the figure.
  intake_metric_details_current_goal_state_text_lose_fat: 'Your latest body fat',
  intake_metric_details_current_goal_state_text_gain_muscle: 'Your latest muscle mass',
  intake_metric_details_current_goal_state_text_move_better: 'Your latest movement score',
  intake_metric_details_current_goal_state_text_cardio_overall: 'Your latest resting heart rate',
  mini_metric_details_current_goal_state_text_lose_fat: 'Your latest body fat',
  mini_metric_details_current_goal_state_text_gain_muscle: 'Your latest muscle mass',
  mini_metric_details_current_goal_state_text_move_better: 'Your latest movement score',
  mini_metric_details_current_goal_state_text_cardio_overall: 'Your latest resting heart rate',

  // Texts on the picture.
  metric_details_lose_fat_image_text: 'Your plan follows your body fat.',
  metric_details_gain_muscle_image_text: 'Your plan follows your muscle mass.',
  metric_details_move_better_image_text: 'Your plan follows your movement score.',
  metric_details_cardio_overall_image_text: 'Your plan follows your resting heart rate.',

  metric_details_lose_fat_info: 'For your age and sex, {percent_range}% is recommended.',
  metric_details_lose_fat_info_without_range: 'What is recommended depends on your age and sex.',
  metric_details_gain_muscle_info: 'This is the part of your weight that is muscle.',
  metric_details_move_better_info: 'The score goes from 0 to 100. From 80 on, you move with ease.',
  metric_details_cardio_overall_info:
    'Most adults have 60 to 100 beats per minute at rest, and people who train a lot have fewer.',

  secondary_metrics_body_fat_headline: 'Body fat',
  secondary_metrics_muscle_mass_headline: 'Muscle mass',
  secondary_metrics_weight_headline: 'Weight',
  secondary_metrics_ffmi_headline: 'Fat-free mass index',
  secondary_metrics_mobility_headline: 'Mobility',
  secondary_metrics_stability_headline: 'Stability',
  secondary_metrics_posture_headline: 'Posture',

  // The text is both the link and the title of what it opens.
  metric_details_lose_fat_bottom_sheet_about_text: 'About body fat',
  metric_details_gain_muscle_bottom_sheet_about_text: 'About muscle mass',
  metric_details_move_better_bottom_sheet_about_text: 'About the movement score',
  metric_details_cardio_overall_bottom_sheet_about_text: 'About resting heart rate',
  metric_details_bottom_sheet_got_it: 'Got it',

  results_lose_fat_bottom_sheet_about_info_0:
    'Body fat is the part of your weight that is fat. Everybody needs some.',
  results_lose_fat_bottom_sheet_about_info_1:
    'Training, food and sleep change it. Your weight can stay the same meanwhile.',
  results_lose_fat_bottom_sheet_about_info_2:
    'It changes slowly. During your plan, a scan every two weeks shows where it goes.',
  results_gain_muscle_bottom_sheet_about_info_0:
    'Muscle mass is the part of your weight that is muscle.',
  results_gain_muscle_bottom_sheet_about_info_1:
    'Strength training builds it, with enough protein and rest.',
  results_gain_muscle_bottom_sheet_about_info_2:
    'It changes slowly. During your plan, a scan every two weeks shows where it goes.',
  results_cardio_overall_bottom_sheet_about_info_0:
    'Your resting heart rate is how often your heart beats in a minute when you rest.',
  results_cardio_overall_bottom_sheet_about_info_1:
    'Cardio workouts make your heart stronger, so it needs fewer beats.',
  results_cardio_overall_bottom_sheet_about_info_2:
    'Stress, little sleep or a cold can raise it for some days.',

  // Texts on the ranges of the movement score, which are the same five as in the assessment's
  // results.
  results_move_better_brask_score_education_range_1_headline: 'Getting started: 0 to 59',
  results_move_better_brask_score_education_range_1:
    'Some movements are hard for you. A few exercises each week can change that fast.',
  results_move_better_brask_score_education_range_2_headline: 'Building up: 60 to 69',
  results_move_better_brask_score_education_range_2:
    'You manage most movements, with some limits that exercises can widen.',
  results_move_better_brask_score_education_range_3_headline: 'Good: 70 to 79',
  results_move_better_brask_score_education_range_3:
    'You move well, and some parts of your body could do better.',
  results_move_better_brask_score_education_range_4_headline: 'Very good: 80 to 89',
  results_move_better_brask_score_education_range_4: 'You move with ease and control.',
  results_move_better_brask_score_education_range_5_headline: 'Excellent: 90 to 100',
  results_move_better_brask_score_education_range_5:
    'You move freely and steadily, as few people do.',
} as const;
