/** The texts for the parts of a session's page and its summary. */
export const sectionsStrings = {
  // The overview.
  activity_details_change_type: 'Change type',
  activity_details_change_type_accessibility_label: 'Type: {type}. Change it',
  activity_details_time_span: '{start} to {end}',

  // Deleting a workout.
  activity_details_delete_activity_button_title: 'Delete workout',
  activity_details_delete_activity_modal_heading: 'Delete this workout?',
  activity_details_delete_activity_modal_message:
    "Its points no longer count for your week. This can't be undone.",
  activity_details_delete_activity_confirm_button: 'Delete',
  activity_details_delete_activity_cancel_button: 'Keep it',
  activity_details_activity_deleted: 'The workout is deleted.',
  activity_error_delete_activity: "We couldn't delete your workout. Please try again.",
  activity_network_error_toast_delete_activity:
    "We couldn't delete your workout. Check your connection and try again.",
  activity_network_error_toast_update_activity:
    "We couldn't save your changes. Check your connection and try again.",

  // The figures.
  activity_details_time_section_title: 'Time',
  activity_details_movement_section_title: 'Movement',
  activity_details_heart_rate_section_title: 'Heart rate',
  activity_details_total_duration: 'Total time',
  activity_details_active_time: 'Active time',
  activity_details_intense_activity: 'Intense',
  activity_details_moderate_activity: 'Moderate',
  activity_details_light_activity: 'Light',
  activity_details_steps: 'Steps',
  activity_details_calories: 'Calories',
  activity_details_distance: 'Distance',
  activity_details_pace: 'Pace',
  activity_details_speed: 'Speed',
  activity_details_average_heart_rate: 'Heart rate',
  activity_details_max_heart_rate: 'Max heart rate',
  activity_details_title_suffix_average: 'avg',
  activity_details_title_suffix_average_accessibility_label: 'average',

  // The heart-rate chart.
  activity_details_heart_rate_chart_title: 'Heart rate',
  activity_details_heart_rate_chart_empty: 'No heart rate was measured in this workout.',
  activity_details_heart_rate_chart_accessibility_label:
    'Heart rate through the workout. Highest: {bpm} beats per minute',
  activity_details_heart_rate_chart_pause: 'Paused',

  // How the workout helps the person.
  healthBenefitsCardTitle: 'What it does for you',
  healthBenefitsCardGenericDescription:
    'Moving regularly strengthens your heart, lifts your mood and helps you sleep.',
  healthBenefitsCardWalkingDescription:
    'Walking is kind to your joints and good for your heart. A brisk pace counts most.',
  healthBenefitsCardRunningDescription:
    'Running trains your heart and lungs, and strengthens the bones in your legs.',
  healthBenefitsCardCyclingDescription:
    'Cycling builds stamina and strong legs, and spares your knees.',
  healthBenefitsCardYogaDescription:
    'Yoga keeps you supple, trains your balance and helps you unwind.',
  healthBenefitsCardWeightliftingDescription:
    'Lifting weights keeps your muscles and bones strong, whatever your age.',
  healthBenefitsCardSwimmingDescription:
    'Swimming works your whole body, while the water carries your weight.',
  healthBenefitsCardHiitDescription:
    'Short, hard bursts raise your fitness in little time. Give yourself a day to recover.',
  healthBenefitsCardHikingDescription:
    'Hiking trains legs and stamina, and time outdoors does your mind good.',

  // A camera workout.
  activity_details_interactive_workout_insights_title: 'How you moved',
  activity_details_interactive_workout_overview_title: 'Overview',
  activity_details_interactive_workout_exercise_title: 'Exercises',
  activity_details_interactive_workout_good_form: 'good form',
  activity_details_interactive_workout_good_form_explanation:
    'The camera compares each repetition with how the exercise is meant to be done. In good form, you:',
  activity_details_interactive_workout_good_form_point_range: 'move all the way down and up',
  activity_details_interactive_workout_good_form_point_line: 'keep back, hips and knees in line',
  activity_details_interactive_workout_good_form_point_control: 'stay in control of each move',
  activity_details_interactive_workout_good_form_accessibility_label: 'What good form means',
  activity_details_interactive_workout_good_form_got_it: 'Got it',
  activity_details_interactive_workout_trend_improvement: 'Better than last time',
  activity_details_interactive_workout_trend_deterioration: 'Below last time',
  activity_details_interactive_workout_trend_no_change: 'As good as last time',
  activity_details_interactive_workout_highlight: 'Highlight',
  activity_details_interactive_workout_focus_area: 'Work on this',
  activity_details_great_reps: '{perfectReps} of {completedReps}',
  activity_details_good_reps_label: 'in good form',
  activity_details_reps: 'Reps: {completedReps}',
  activity_details_unknown_type: 'Other',
  activity_details_button_accessibility_hint: 'Shows more',
  activity_video_player_error: "This video can't be played right now.",

  // A workout of a program.
  activity_detail_lab_workout_default_content_title: 'Program workout',
  activity_detail_lab_workout_provider_name: 'By {provider}',
} as const;
