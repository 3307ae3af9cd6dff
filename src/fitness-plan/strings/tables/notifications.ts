/** Texts of reminders. Each has a title and a text. They invite, and never blame. */
export const notificationTexts = {
  // Reminders of measurements.
  notification_first_body_assessment_reminder_header: 'See where you start',
  notification_first_body_assessment_reminder_message:
    'A body scan gives your plan a starting point and a target.',
  notification_first_progress_body_assessment_first_reminder_header: 'Time for a body scan',
  notification_first_progress_body_assessment_first_reminder_message:
    'Two weeks are nearly over. See where you are now.',
  notification_first_progress_body_assessment_second_reminder_lose_fat_header:
    'What has changed in two weeks?',
  notification_first_progress_body_assessment_second_reminder_lose_fat_message:
    'Take a body scan to see your body fat.',
  notification_first_progress_body_assessment_second_reminder_gain_muscle_header:
    'What has changed in two weeks?',
  notification_first_progress_body_assessment_second_reminder_gain_muscle_message:
    'Take a body scan to see your muscle mass.',
  notification_first_progress_body_assessment_second_reminder_move_better_header:
    'What has changed in two weeks?',
  notification_first_progress_body_assessment_second_reminder_move_better_message:
    'Take a body scan to see how your body responds.',
  notification_first_progress_body_assessment_second_reminder_cardio_overall_header:
    'What has changed in two weeks?',
  notification_first_progress_body_assessment_second_reminder_cardio_overall_message:
    'Take a body scan to see how your body responds.',
  notification_final_progress_body_assessment_first_reminder_header: 'Time for a new body scan',
  notification_final_progress_body_assessment_first_reminder_message:
    'Four weeks are nearly over. See how far you have come.',
  notification_final_progress_body_assessment_second_reminder_lose_fat_header:
    'Four weeks into your plan',
  notification_final_progress_body_assessment_second_reminder_lose_fat_message:
    'Take a body scan to see your body fat now.',
  notification_final_progress_body_assessment_second_reminder_gain_muscle_header:
    'Four weeks into your plan',
  notification_final_progress_body_assessment_second_reminder_gain_muscle_message:
    'Take a body scan to see your muscle mass now.',
  notification_final_progress_body_assessment_second_reminder_move_better_header:
    'Four weeks into your plan',
  notification_final_progress_body_assessment_second_reminder_move_better_message:
    'Take a body scan to see where you are now.',
  notification_final_progress_body_assessment_second_reminder_cardio_overall_header:
    'Four weeks into your plan',
  notification_final_progress_body_assessment_second_reminder_cardio_overall_message:
    'Take a body scan to see where you are now.',
  notification_first_progress_movement_assessment_reminder_header: 'Time for a movement assessment',
  notification_first_progress_movement_assessment_reminder_message:
    'Two weeks are nearly over. See how you move now.',
  notification_final_progress_movement_assessment_reminder_header: '{name}, how do you move now?',
  // These texts are for people whose name isn't known.
  notification_final_progress_movement_assessment_reminder_header_without_name:
    'How do you move now?',
  notification_final_progress_movement_assessment_reminder_message:
    'Take a movement assessment to see what four weeks have changed.',

  // Reminders of workouts.
  notification_first_workout_first_reminder_header: 'Your first workout is ready',
  notification_first_workout_first_reminder_message:
    'Pick the one you like best and start your plan.',
  notification_first_workout_second_reminder_header: 'A good day to start',
  notification_first_workout_second_reminder_message: 'Your first workout is waiting in your plan.',
  notification_beginning_of_week_reminder_header: 'A new week, new workouts',
  notification_beginning_of_week_reminder_message: 'See what your plan has for you.',
  notification_last_workout_of_week_1_header: '{adherenceCount} of {goalsCount} workouts done',
  notification_last_workout_of_week_1_message:
    'One more, {userName}, and your first week is complete.',
  notification_last_workout_of_week_2_header: 'One workout to go',
  notification_last_workout_of_week_2_message: 'Finish your second week with it.',
  notification_last_workout_of_week_3_header: 'One workout to go',
  notification_last_workout_of_week_3_message:
    'You have done {adherenceCount} of {goalsCount} this week.',
  notification_last_workout_of_week_4_header: 'One more for a full fourth week',
  notification_last_workout_of_week_4_message:
    'You have done {adherenceCount} of {goalsCount} this week.',

  // Reminders after some time without a workout. People who haven't had their first one get them
  // too.
  notification_not_logged_in_or_worked_out_2_days_lose_fat_header: 'A workout for today?',
  notification_not_logged_in_or_worked_out_2_days_lose_fat_message:
    'Even a short one helps you lose fat.',
  notification_not_logged_in_or_worked_out_2_days_gain_muscle_header: 'Your muscles are rested',
  notification_not_logged_in_or_worked_out_2_days_gain_muscle_message: 'A good day for a workout.',
  notification_not_logged_in_or_worked_out_2_days_move_better_header: 'Time to move a little?',
  notification_not_logged_in_or_worked_out_2_days_move_better_message:
    'A short workout today loosens you up.',
  notification_not_logged_in_or_worked_out_2_days_cardio_overall_header: 'Get your heart going',
  notification_not_logged_in_or_worked_out_2_days_cardio_overall_message:
    'A short workout today is good for your cardio fitness.',
  notification_not_logged_in_or_worked_out_4_days_lose_fat_header: 'Your next workout is ready',
  notification_not_logged_in_or_worked_out_4_days_lose_fat_message: 'Pick the one you like best.',
  notification_not_logged_in_or_worked_out_4_days_gain_muscle_header: 'Ready for a workout?',
  notification_not_logged_in_or_worked_out_4_days_gain_muscle_message:
    'Muscles grow when you use them regularly.',
  notification_not_logged_in_or_worked_out_4_days_move_better_header: 'Your next workout is ready',
  notification_not_logged_in_or_worked_out_4_days_move_better_message:
    'Your joints like to be moved. Give them a few minutes today.',
  notification_not_logged_in_or_worked_out_4_days_cardio_overall_header: 'Ready for a workout?',
  notification_not_logged_in_or_worked_out_4_days_cardio_overall_message:
    'Your heart gets fitter when you train regularly.',
  notification_not_logged_in_or_worked_out_1_week_lose_fat_header: 'A new week for your plan',
  notification_not_logged_in_or_worked_out_1_week_lose_fat_message:
    'One workout is enough to get going.',
  notification_not_logged_in_or_worked_out_1_week_gain_muscle_header: 'A new week to build muscle',
  notification_not_logged_in_or_worked_out_1_week_gain_muscle_message:
    'Start with a short workout today.',
  notification_not_logged_in_or_worked_out_1_week_move_better_header: 'A new week to move better',
  notification_not_logged_in_or_worked_out_1_week_move_better_message:
    'Start with a short workout today.',
  notification_not_logged_in_or_worked_out_1_week_cardio_overall_header:
    'A new week for your heart',
  notification_not_logged_in_or_worked_out_1_week_cardio_overall_message:
    'One workout is enough to get going.',
  notification_not_logged_in_or_worked_out_2_weeks_lose_fat_header: 'Your plan goes on',
  notification_not_logged_in_or_worked_out_2_weeks_lose_fat_message:
    'New workouts are waiting for you. Start with an easy one.',
  notification_not_logged_in_or_worked_out_2_weeks_gain_muscle_header: 'Your plan goes on',
  notification_not_logged_in_or_worked_out_2_weeks_gain_muscle_message:
    'Start with an easy workout. Strength grows from there.',
  notification_not_logged_in_or_worked_out_2_weeks_move_better_header: 'Feeling a little stiff?',
  notification_not_logged_in_or_worked_out_2_weeks_move_better_message:
    'A short workout this evening can help.',
  notification_not_logged_in_or_worked_out_2_weeks_cardio_overall_header: 'Your plan goes on',
  notification_not_logged_in_or_worked_out_2_weeks_cardio_overall_message:
    'Start with an easy workout. Stamina grows from there.',
  notification_not_logged_in_or_worked_out_3_weeks_lose_fat_header: 'Still want to lose fat?',
  notification_not_logged_in_or_worked_out_3_weeks_lose_fat_message:
    'Your plan is here when you are. If your goal is another one now, change it there.',
  notification_not_logged_in_or_worked_out_3_weeks_gain_muscle_header:
    'Still want to build muscle?',
  notification_not_logged_in_or_worked_out_3_weeks_gain_muscle_message:
    'Your plan is here when you are. If your goal is another one now, change it there.',
  notification_not_logged_in_or_worked_out_3_weeks_move_better_header: 'Still want to move better?',
  notification_not_logged_in_or_worked_out_3_weeks_move_better_message:
    'Your plan is here when you are. If your goal is another one now, change it there.',
  notification_not_logged_in_or_worked_out_3_weeks_cardio_overall_header:
    'Still want a fitter heart?',
  notification_not_logged_in_or_worked_out_3_weeks_cardio_overall_message:
    'Your plan is here when you are. If your goal is another one now, change it there.',
  notification_not_logged_in_or_worked_out_4_weeks_lose_fat_header: 'Begin any time',
  notification_not_logged_in_or_worked_out_4_weeks_lose_fat_message:
    'One workout this week is a good start toward less body fat.',
  notification_not_logged_in_or_worked_out_4_weeks_gain_muscle_header: 'Begin any time',
  notification_not_logged_in_or_worked_out_4_weeks_gain_muscle_message:
    'One workout this week is a good start toward more muscle.',
  notification_not_logged_in_or_worked_out_4_weeks_move_better_header: 'Begin any time',
  notification_not_logged_in_or_worked_out_4_weeks_move_better_message:
    'One workout this week is a good start toward moving freely.',
  notification_not_logged_in_or_worked_out_4_weeks_cardio_overall_header: 'Begin any time',
  notification_not_logged_in_or_worked_out_4_weeks_cardio_overall_message:
    'One workout this week is a good start toward a fitter heart.',
} as const;
