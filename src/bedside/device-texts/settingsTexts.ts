/** The device's settings, and its removal. */
export const settingsTexts = {
  settings_device_page_section_title: 'Device settings',
  settings_page_information_unavailable_text: 'Not available',

  settings_page_sunset_simulation_text: 'Sunset light',
  settings_page_sunset_simulation_description: '{duration} min, {brightness}% brightness',
  settings_page_default_alarm_text: 'Default alarm',
  settings_page_default_alarm_description: '{brightness}% brightness, {alarmVolume}% volume',

  settings_page_accessibility_text: 'Accessibility',
  settings_page_accessibility_audio_selection_on: 'Captions on',
  settings_page_accessibility_audio_selection_off: 'Captions off',

  settings_page_side_of_bed_text: 'Side of bed',

  settings_page_clock_text: 'Clock',
  settings_clock_page_title_text: 'Clock',
  settings_clock_page_display_text: 'Show the clock',
  settings_clock_page_clock_time_fomat_text: '24-hour time',
  settings_clock_page_display_brightness_text: 'Brightness',
  settings_clock_page_adaptive_brightness_text: 'Adapt to the room',
  settings_clock_page_clock_brightness_text: 'Clock brightness',
  settings_clock_page_clock_brightness_slider_affix: '%',
  settings_page_auto_brightness_desc_1:
    'The clock gets brighter and darker with the light in your room.',
  settings_page_auto_brightness_desc_2:
    'Move the slider if you want it brighter or darker than that.',

  settings_time_zone_title_text: 'Time zone',
  settings_time_zone_edit_text: 'Edit',
  settings_time_zone_option_1: 'Eastern Time',
  settings_time_zone_option_2: 'Central Time',
  settings_time_zone_option_3: 'Mountain Time',
  settings_time_zone_option_4: 'Pacific Time',
  settings_time_zone_option_5: 'Alaska Time',
  settings_time_zone_option_6: 'Hawaii Time',
  unsupported_time_zone: 'Unsupported time zone',
  // What the device calls these zones.
  america_new_york_time_zone: 'America/New_York',
  america_chicago_time_zone: 'America/Chicago',
  america_denver_time_zone: 'America/Denver',
  america_los_angeles_time_zone: 'America/Los_Angeles',
  america_anchorage_time_zone: 'America/Anchorage',
  pacific_honululu_time_zone: 'Pacific/Honolulu',

  settings_page_about_my_device_text: 'About my device',
  settings_page_about_my_device_description: 'Serial number and versions',
  settings_about_my_device_title_text: 'About my device',
  settings_about_my_device_firmaware_text: 'Firmware version',
  settings_about_my_device_serial_number_text: 'Serial number',
  settings_about_my_device_app_version_text: 'App version',

  settings_device_remove_device_button_title: 'Remove device',
  settings_device_remove_modal_title: 'Remove your Orvel Solvy?',
  settings_device_remove_modal_message:
    'Its alarms are deleted, and it no longer records your nights. To use it again:',
  settings_device_remove_modal_step_1: 'Hold both of its buttons for 15 seconds to reset it.',
  settings_device_remove_modal_step_2: 'Set it up in this app as a new device.',
  settings_device_remove_modal_confirmation_button: 'Remove',
  settings_device_deregister_modal_title: 'Remove and sign out?',
  settings_device_deregister_modal_message:
    "Its alarms are deleted, and it no longer records your nights. As it's your only device, you'll be signed out of the app.",
  settings_device_deregister_modal_instruction_title: 'To use your Orvel Solvy again:',
  settings_device_deregister_modal_step_1: 'Hold both of its buttons for 15 seconds to reset it.',
  settings_device_deregister_modal_step_2: 'Sign in, and set it up as a new device.',
  settings_device_deregister_modal_confirmation_button: 'Remove and sign out',
  settings_device_deregister_error_bottom_sheet_title: 'No internet connection',
  settings_device_deregister_error_bottom_sheet_description:
    'To remove your Orvel Solvy, connect to the internet and try again.',
  settings_device_deregister_error_bottom_sheet_toast:
    'Connect to the internet to remove your device.',

  position_reminder_notification_setting_title: 'Position reminder',
  position_reminder_notification_setting_description:
    'On Sundays, a reminder to check how your device stands',
};
