/** Errors of alarms and settings, with advice. */
export const errorTexts = {
  alarms_validation_error_must_be_in_the_future_and_non_recurring:
    'The alarm time must be set in the future.',
  alarms_validation_error_must_be_within_a_year_and_non_recurring:
    'The alarm time must be set within a year.',
  alarms_validation_error_should_have_sound_or_light:
    'You must enable either Wake-up Light or alarm sound.',

  alarm_error_schedule_time_in_past_title: 'The alarm time must be set in the future.',
  alarm_error_schedule_time_out_of_range_title: 'The alarm time must be set within a year.',
  alarm_error_schedule_time_conflict_title:
    'You already have an alarm scheduled for {schedule} at {formattedTime}.',
  alarm_error_schedule_time_conflict_with_replace_title:
    'You already have an alarm for {formattedTime} ({schedule}). Do you want to replace it?',
  alarm_error_schedule_time_conflict_with_replace_primary_button_title: 'Yes, replace it',
  alarm_error_schedule_time_conflict_no_replace_title:
    'This alarm cannot be saved because you have multiple alarms for {formattedTime}. To set an alarm for this time, you must first disable or delete any conflicting alarms.',
  alarm_error_max_alerts_exceeded_title:
    "The number of alarms you've set exceeds the maximum number of alarms allowed.",
  alarm_form_error_not_found_title:
    '{formattedTime} alarm was deleted. See an updated list on the alarms page.',
  alarm_list_error_not_found_title:
    '{formattedTime} alarm was deleted. Refresh the page to see an updated list.',
  alarm_error_unactionable_title: 'An unexpected error occurred. Please try again.',
  alarm_error_device_not_reachable_title: 'Your device must be online to edit or create alarms',
  alarm_error_device_not_reachable_description:
    "To bring the device online, make sure it's plugged in to a power source and connected to WiFi.",
  alarm_error_unsettled_title: "There was no answer. We can't tell yet whether that worked.",
  alarm_error_unsettled_description:
    'Your list of alarms will show it as soon as we know. You can also try again.',

  alarm_setting_update_error:
    "There's an error saving the default settings edits. Please try again",
  alarm_setting_get_error: "There's an error retrieving the default settings.",
  alarm_setting_error_volume_retrieval:
    'Failed to retrieve alarm volume settings. Please try again.',
  alarm_setting_error_smart_alarm_retrieval:
    'Failed to retrieve Smart Alarm settings. Please try again.',
  alarm_setting_error_wake_up_light_retrieval:
    'Failed to retrieve Wake-up Light settings. Please try again.',
  alarm_setting_error_volume_update:
    'Failed to update alarm volume in the default settings. Please try again.',
  alarm_setting_error_smart_alarm_update:
    'Failed to update Smart Alarm in the default settings. Please try again.',
  alarm_setting_error_wake_up_light_toggle_update:
    'Failed to update Wake-up Light in the default settings. Please try again.',
  alarm_setting_error_wake_up_light_duration_update:
    'Failed to update Wake-up Light duration in the default settings. Please try again.',
  alarm_setting_error_wake_up_light_brightness_update:
    'Failed to update Wake-up Light brightness in the default settings. Please try again.',
  alarm_setting_error_device_unreachable_title:
    'Your device must be online to edit default settings',

  alarm_setting_error_sunset_light_update: 'Failed to update the sunset light. Please try again.',
  alarm_setting_error_brightness_preview: "Your device couldn't show the brightness.",

  alarm_setting_add_single_alarm_confirmation_error:
    'Failed to apply {action} to {alarmTime} alarm. Please try again.',
  alarm_setting_add_multiple_alarms_confirmation_error:
    'Failed to apply {action} to {alarmTime} alarms. Please try again.',
  alarm_setting_remove_single_alarm_confirmation_error:
    'Failed to remove {action} from {alarmTime} alarm. Please try again.',
  alarm_setting_remove_multiple_alarms_confirmation_error:
    'Failed to remove {action} from {alarmTime} alarms. Please try again.',
} as const;
