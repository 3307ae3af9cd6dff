/** Texts of the alarms page and the next alarm, and names of alarms. */
export const listTexts = {
  save_button_title: 'Save',
  confirmation_button_text: 'Got it',
  cancel_label: 'Cancel',
  today_label: 'Today',
  tomorrow_label: 'Tomorrow',

  alarm_recurrence_daily: 'Every Day',
  alarm_recurrence_weekends: 'Weekends',
  alarm_recurrence_weekdays: 'Weekdays',
  alarm_recurrence_some_days: 'Every {interval} days',
  alarm_recurrence_some_weeks: '{days}, every {interval} weeks',
  alarm_recurrence_unknown: 'Repeats',
  alarm_type_smart: 'Smart Alarm',
  alarm_type_wake_light_only: 'Wake-up Light only',

  next_alarm_text_prefix: 'Next alarm: {alarmTime}',
  next_alarm_text_no_alarms: 'No alarms set',

  alarms_home_page_title: 'Alarms',
  alarms_home_page_button_add_alarm: 'Add alarm',
  alarms_home_page_button_settings: 'Default settings',
  alarms_home_page_empty_title: 'No alarms yet',
  alarms_home_page_empty_text: 'Add one, and your Orvel Solvy wakes you with light and sound.',
  alarms_home_page_generic_error_title: "Your alarms couldn't be loaded",
  alarms_home_page_generic_error_text: "They haven't changed. Please try again.",
  // This shows if the device's clock differs from the phone's.
  alarms_time_zone_hint: 'Times are those of your device ({timeZone}).',
  alarm_list_switch_accessibility_text: 'Alarm at {formattedTime}',
  alarm_list_has_sound: 'Sound',
  alarm_list_has_light: 'Wake-up Light',

  alarms_home_page_sayra_deep_link_title: 'Prefer alarm sounds on Brenna devices?',
  alarms_home_page_sayra_deep_link_description:
    'Go to the Sayra app to set Smart Alarm and Wake-up Light using the same Corvane profile.',
  alarms_home_page_overlapping_banner_text: 'Alarms overlap',
  alarms_home_page_first_open_tooltip:
    'Set Wake-up Light brightness,\nduration and alarm volume here',

  alarms_overlap_modal_title: 'When multiple alarms overlap:',
  alarms_overlap_modal_text:
    "When multiple Smart Alarms are scheduled within a 30 minute window, only the first uses Smart Alarm, while later alarms ring at the target time.\n\nWhen multiple Wake-up Light Alarms are scheduled within the first light's ramp time, the light will brighten once and stay at max brightness until the last alarm's target time.",
  alarms_overlap_modal_dismiss: 'Do not show again.',

  alarm_toast_create_action: 'alarm created',
  alarm_toast_update_action: 'alarm updated',
  alarm_toast_delete_action: 'alarm deleted',

  sleep_settings_page_title: 'Sleep settings',
  sleep_settings_section_title_bedtime: 'Bedtime settings',
  sleep_settings_section_title_alarms: 'Wake-up',
  sleep_settings_item_bedtime_name: 'Typical bedtime',
  sleep_settings_item_sunset_light_name: 'Sunset light',
  sleep_settings_item_sunset_light_description: 'brightness {brightness}% - {time}mins',
  sleep_settings_item_alarms_name: 'Alarms',
  sleep_settings_item_alarms_description: '{numberOfAlarms} enabled',
} as const;
