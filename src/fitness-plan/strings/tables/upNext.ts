export const upNextTexts = {
  // Texts of the week's workouts.
  workout_x: 'Workout {INDEX}',
  up_next_completed_workout_label: 'Done on {DATE}',
  up_next_nothing_left: 'Nothing else is planned for this week.',
  up_next_not_loaded: "This week's workouts couldn't be loaded yet.",
  swap_button_text: 'Swap',
  swap_bottom_sheet_header: 'Swap this workout',
  change_bottom_sheet_header: 'Choose another workout',
  swap_bottom_sheet_subheader: 'Workouts to choose from: {WORKOUTS_NUMBER}',

  // Texts of measurements.
  up_next_benchmark_label: 'Progress check',
  up_next_required_label: 'Required',
  up_next_highly_recommended_label: 'Highly recommended',
  up_next_optional_label: 'Optional',
  up_next_body_title: 'Take a body scan',
  up_next_movement_title: 'Take a movement assessment',
  up_next_resting_heart_rate_title: 'Wear your band at night',
  up_next_resting_manual_weight_entry_title: 'Enter your weight',
  lose_fat_assessment_title: 'Measure body fat',
  build_muscle_assessment_title: 'Measure muscle mass',
  build_muscle_lose_fat_description: 'A body scan shows where you stand.',
  improve_mobility_assessment_title: 'Measure how you move',
  improve_mobility_assessment_description: 'An assessment shows where you stand.',
  improve_cardio_assessment_title: 'Resting heart rate',
  improve_cardio_assessment_description: 'Wear your band at night to measure it.',

  up_next_body_scan_action_sheet_title: 'Time for a body scan',
  up_next_body_scan_action_sheet_body:
    'It shows what your workouts have changed. If now is not a good time, we will ask again in two weeks.',
  up_next_body_scan_action_sheet_link_button_text: 'Not now',

  // Texts of check-ins. In these workouts, the person is asked how they are doing.
  check_in_button_text: 'Check-in',
  check_in_bottom_sheet_title: 'What is a check-in?',
  check_in_bottom_sheet_explanation:
    'Once a week, one of your workouts is a check-in. It shows how you are doing.',
  check_in_bottom_sheet_first_label: 'Keeps your goal in sight',
  check_in_bottom_sheet_second_label: 'Shows your progress between measurements',
  check_in_bottom_sheet_third_label: 'Counts as a workout',
  check_in_bottom_sheet_button_text: 'Got it',

  // Texts of the trainer's tips.
  take_body_scan_tip_text_ftue:
    'A first body scan is waiting for you. It shows where your plan begins.',
  take_body_scan_tip_text_rtue:
    'Your last body scan was a while ago. Take a new one to see what has changed.',
  take_body_scan_link_text: 'Take a body scan',
  take_movement_assessment_tip_first_week:
    'A movement assessment is waiting for you. It shows where your plan begins.',
  take_movement_assessment_tip:
    'Week {WEEKS} is a good time for a movement assessment. It shows how well you move.',
  take_movement_link_text: 'Take the assessment',
  weekly_preview_alpha_tip_text: "You have done this week's workouts. Here is what comes next.",
  weekly_preview_tip_text_1_beta:
    "You have done this week's workouts. The next ones are ready for you.",
  weekly_preview_tip_text_2_beta: 'Another week done. Take a rest, then see what comes next.',
  weekly_preview_tip_text_3_beta: 'All done for this week. New workouts are waiting for you.',
  weekly_preview_button_text: 'See week {WEEK_NUM}',

  // Texts of the next week's preview.
  week_n: 'Week {WEEK_NUM}',
  x_plus_mins: '{FROM} minutes or more',
  x_to_y_mins: '{FROM} to {TO} minutes',
  up_to_y_mins: 'up to {TO} minutes',
  progress_check_in: 'Progress check',
  weekly_preview_body_scan: 'Body scan',
  weekly_preview_movement_check_in: 'Movement assessment',

  weekly_preview_week_1_beta:
    'Welcome to your plan, made for [NAME].\nThis week has {WORKOUT_COUNT} workouts of {WORKOUT_DURATION}. Start with the one you like best.',
  weekly_preview_week_1_single_workout_beta:
    'Welcome to your plan, made for [NAME].\nThis week has one workout. Do it on the day that suits you.',
  weekly_preview_week_2_beta:
    'The first week is done.\nWeek {WEEK_NUM} has {WORKOUT_COUNT} workouts. Fixed days make it easier to stay with them.',
  weekly_preview_week_2_single_workout_beta:
    'The first week is done.\nWeek {WEEK_NUM} has one workout. A fixed day makes it easier to stay with it.',
  weekly_preview_week_3_beta:
    'Two weeks in, workouts begin to be a habit.\nThe next {WORKOUT_COUNT} help you {VERB_GOAL}.',
  weekly_preview_week_3_single_workout_beta:
    'Two weeks in, working out begins to be a habit.\nThe next workout helps you {VERB_GOAL}.',
  weekly_preview_week_4_beta:
    'Week {WEEK_NUM} has {WORKOUT_COUNT} workouts.\nRest between them: your body changes while it recovers.',
  weekly_preview_week_4_single_workout_beta:
    'Week {WEEK_NUM} has one workout.\nSleep well after it: your body changes while it recovers.',
  weekly_preview_week_5_beta:
    'Four weeks of your plan are behind you.\nThe next {WORKOUT_COUNT} workouts build on what you can do now.',
  weekly_preview_week_5_single_workout_beta:
    'Four weeks of your plan are behind you.\nThe next workout builds on what you can do now.',
  weekly_preview_week_6_beta:
    'Week {WEEK_NUM} has {WORKOUT_COUNT} workouts to help you {VERB_GOAL}.\nIf one does not suit you, choose another in its place.',
  weekly_preview_week_6_single_workout_beta:
    'Week {WEEK_NUM} has one workout to help you {VERB_GOAL}.\nIf it does not suit you, choose another in its place.',
  weekly_preview_week_7_beta:
    'Regular workouts count more than hard ones.\nThere are {WORKOUT_COUNT} in week {WEEK_NUM}.',
  weekly_preview_week_7_single_workout_beta:
    'Regular workouts count more than hard ones.\nThere is one in week {WEEK_NUM}.',
  weekly_preview_week_8_beta:
    'Think back to your first week, and feel the difference.\nWeek {WEEK_NUM} has {WORKOUT_COUNT} workouts.',
  weekly_preview_week_8_single_workout_beta:
    'Think back to your first week, and feel the difference.\nWeek {WEEK_NUM} has one workout.',
  weekly_preview_week_9_beta:
    'Two months of your plan are behind you.\nThe next {WORKOUT_COUNT} help you {VERB_GOAL}.',
  weekly_preview_week_9_single_workout_beta:
    'Two months of your plan are behind you.\nThe next one helps you {VERB_GOAL}.',
  weekly_preview_week_10_beta:
    'Week {WEEK_NUM} has {WORKOUT_COUNT} workouts.\nOn a full day, choose a short one.',
  weekly_preview_week_10_single_workout_beta:
    'Week {WEEK_NUM} has one workout.\nOn a full day, choose a short one.',
  weekly_preview_week_11_beta:
    'The end of your plan is in sight.\nThere are {WORKOUT_COUNT} workouts in week {WEEK_NUM}.',
  weekly_preview_week_11_single_workout_beta:
    'The end of your plan is in sight.\nThere is one workout in week {WEEK_NUM}.',
  weekly_preview_week_12_beta:
    'This is the last week of your plan.\nAfter its {WORKOUT_COUNT} workouts, see how far you have come.',
  weekly_preview_week_12_single_workout_beta:
    'This is the last week of your plan.\nAfter its workout, see how far you have come.',

  error_toast_generic: 'Something went wrong. Please try again.',
  error_toast_loading_takes_long: 'Loading takes longer than usual. Please try again later.',
  error_toast_movement_assessment:
    "Your movement assessment couldn't be finished. Please try again.",
  error_toast_workout_complete_failed_to_update_adherence:
    "Your workout is done, but it couldn't be counted in your plan.",
  toast_workout_counts_later: 'Your workout is done. It will count in your plan a little later.',
} as const;
