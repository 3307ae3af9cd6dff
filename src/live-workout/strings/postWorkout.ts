/** The texts of the summary after a workout. */
export const postWorkoutStrings = {
  post_workout_summary_title: 'Workout summary',
  post_workout_summary_error_title: "Your summary couldn't be loaded",

  // The card about the plan. The ordinal replaces the token.
  post_workout_summary_adherence_text_workout_text_format:
    'That was the {replaceToken} workout of your plan this week.',
  post_workout_summary_adherence_text_workout_text_format_token_workout_1: 'first',
  post_workout_summary_adherence_text_workout_text_format_token_workout_2: 'second',
  post_workout_summary_adherence_text_workout_text_format_token_workout_3: 'third',
  post_workout_summary_adherence_text_workout_text_format_token_workout_4: 'fourth',
  post_workout_summary_adherence_text_workout_text_format_token_workout_5: 'fifth',
  post_workout_summary_adherence_text_workout_text_format_token_workout_6: 'sixth',
  post_workout_summary_adherence_text_workout_text_other: 'Another workout of your plan is done.',

  // The card about the workout.
  post_workout_summary_workout_details_card_interactive_workout_title: 'Camera workout',
  post_workout_summary_workout_details_card_title: '{activityType} session',
  post_workout_summary_origin_band: 'Recorded by your band',
  post_workout_summary_origin_live: 'Live workout',
  post_workout_summary_origin_camera: 'Followed by camera',
  post_workout_summary_origin_manual: 'Added by you',
  post_workout_summary_origin_external: 'From another app',

  // The cards with the figures.
  post_workout_summary_primary_hero_form_score: 'Good form',
  post_workout_summary_primary_hero_total_reps: 'Reps',
  post_workout_summary_primary_hero_duration: 'Active time',
  post_workout_summary_primary_hero_activity_points: 'Points earned',
  post_workout_summary_secondary_hero_metrics_good_form_text: 'Good form',
  post_workout_summary_secondary_hero_metrics_calories_text: 'Calories',
  post_workout_summary_secondary_hero_metrics_steps_text: 'Steps',
  post_workout_summary_secondary_hero_metrics_avg_heart_rate_text: 'Average bpm',
  post_workout_summary_secondary_hero_metrics_max_heart_rate_text: 'Max bpm',
  post_workout_summary_heart_rate_trend_section_title: 'Heart rate',
  post_workout_summary_primary_hero_activity_points_duration_title: 'Activity points',
  post_workout_summary_activity_points_this_workout_title: 'This workout',
  post_workout_summary_activity_points_graph_title: 'Points by intensity',

  // The card about a camera workout.
  post_workout_summary_interactive_workout_title: 'How you moved',
  post_workout_summary_interactive_workout_exercise_dropdown_title: 'Exercises',
  post_workout_summary_interactive_workout_completed_reps_label: 'Reps: {completedReps}',

  // The cards about check-ins.
  post_workout_summary_check_in_trend_graph_title: 'Your check-ins',
  post_workout_summary_check_in_trend_graph_total_reps_subtitle: 'Total reps',
  post_workout_summary_check_in_trend_graph_good_form_subtitle: 'Good form',
  post_workout_summary_check_in_trend_graph_since_str: 'Since',

  // The button that changes the workout.
  post_workout_summary_edit_button: 'Edit workout',
  post_workout_summary_delete: 'Delete workout',
  post_workout_summary_edit_alternative:
    'This workout comes from another app. You can change or delete it there.',
} as const;
