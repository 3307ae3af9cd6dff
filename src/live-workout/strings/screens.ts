/** The texts of the live tab's pages, and of a running workout. */
export const screensStrings = {
  // Choosing a workout.
  live_workout_tab_title: 'Workout',
  live_workout_session_type_select_description: 'What are you going to do?',
  live_workout_selected_type_accessibility_label: 'Chosen: {type}',
  show_more: 'Show more',
  live_workout_begin_button: 'Start workout',
  live_workout_return_button: 'Back to your workout',
  live_workout_type_sheet_title: 'All workouts',
  live_workout_band_disconnected_sheet_title: "Your band isn't connected",
  live_workout_band_disconnected_sheet_button: 'OK',

  // The running workout.
  live_workout_get_ready: 'Get ready...',
  live_workout_timer_accessibility_label: 'Time: {time}',
  live_workout_score_unit: 'Points',
  live_workout_score_unit_accessibility_singular: '{score} point',
  live_workout_score_unit_accessibility_plural: '{score} points',
  live_workout_score_loading_accessibility_label: 'Waiting for your first points',
  live_workout_pause_accessibilitylabel: 'Pause',
  live_workout_stop_accessibilitylabel: 'End workout',
  live_workout_play_accessibilitylabel: 'Play',
  live_workout_resume_accessibilitylabel: 'Resume',
  live_workout_paused: 'Paused',
  live_workout_band_connected_state_accessibility_text: 'Orvel battery level, {level} percent.',
  live_workout_band_battery_unknown_state_accessibility_text: 'Orvel battery level, unknown.',

  live_workout_start_failure_error_toast_text: "Your workout didn't start. Please try again.",

  activity_warning_bluetooth_off_live_workout:
    'Bluetooth is off \n Turn it on to see your points and heart rate',
  activity_warning_rossel_dies_live_workout:
    'Your band has run out of battery \n Charge it after your workout',
  activity_warning_no_internet_live_workout: "You're offline \n Just keep going: nothing is lost",
  activity_warning_update_call_failures:
    "Your points can't be updated right now \n Just keep going: nothing is lost",

  // The workout's page, right after its end.
  activity_detail_page_error_banner_bluetooth_header: 'Bluetooth is off',
  activity_detail_page_error_banner_bluetooth_body:
    'Turn it on, then pull down to get the last of your points.',
  activity_detail_page_error_banner_band_disconnected_header: "Your band isn't connected",
  activity_detail_page_error_banner_band_disconnected_body:
    'Bring it near your phone, then pull down to get the last of your points.',
  activity_detail_page_error_banner_no_internet_header: "You're offline",
  activity_detail_page_error_banner_no_internet_body:
    "Your workout is safe on your phone. Its figures will follow once you're back online.",
  activity_detail_page_error_banner_update_failure_header: "Your workout isn't saved online yet",
  activity_detail_page_error_banner_update_failure_body:
    "It's safe on your phone, which keeps trying.",
  activity_detail_page_error_banner_not_written_header: "Your workout isn't saved yet",
  activity_detail_page_error_banner_not_written_body:
    "Your phone can't store it, and may be full. Free up some space, or keep the app open until it's saved.",

  // Live heart rate.
  live_heart_rate_tab_title: 'Heart rate',
  live_heart_rate_default_label: 'Heart rate',
  live_heart_rate_accessibility_label: '{bpm} beats per minute, {intensity}',
  live_heart_rate_unknown_accessibility_label: 'No heart rate',
  live_heart_rate_intensity_high: 'high intensity',
  live_heart_rate_intensity_medium: 'medium intensity',
  live_heart_rate_intensity_low: 'low intensity',
  live_heart_rate_loading_accessibility_label: 'Waiting for your heart rate',
  live_heart_rate_error_text: "We can't read your heart rate. Is your band on and connected?",
  live_heart_rate_info_accessibility_label: 'About live heart rate',
  live_heart_rate_info_title: 'Live heart rate',
  live_heart_rate_info_description:
    'Your band sends your heart rate to your phone for as long as this page is open.',
  live_heart_rate_info_section_wear_band_title: 'Wear it snugly',
  live_heart_rate_info_section_wear_band_description:
    'The band should touch your skin all around, a finger above the wrist bone.',
  live_heart_rate_info_section_check_connection_title: 'Keep it near',
  live_heart_rate_info_section_check_connection_description:
    'Bluetooth has to be on, and your phone within a few steps.',
  live_heart_rate_info_section_battery_use_title: 'Mind the battery',
  live_heart_rate_info_section_battery_use_description:
    'Live heart rate uses more of it. Close the page when you have seen enough.',
  live_heart_rate_info_dismiss_button: 'Got it',
} as const;
