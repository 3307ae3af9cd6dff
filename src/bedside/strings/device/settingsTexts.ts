/** Texts of the device's settings, and its removal. */
export const settingsTexts = {
  settings_device_page_section_title: 'Device settings',
  settings_page_information_unavailable_text: 'Not available',

  settings_page_sunset_simulation_text: 'Sunset light',
  settings_page_sunset_simulation_description: '{duration} min, {brightness}% brightness',
  settings_page_default_alarm_text: 'Default settings',
  settings_page_default_alarm_description:
    'Alarms: {brightness}% brightness, {alarmVolume}% volume',

  settings_page_accessibility_text: 'Accessibility',
  settings_page_accessibility_audio_selection_on: 'Captions on',
  settings_page_accessibility_audio_selection_off: 'Captions off',

  settings_accessibility_page_captions_title: 'Captions',
  settings_accessibility_page_captions_description: 'Your device shows in writing what Sayra says.',
  settings_page_side_of_bed_text: 'Side of bed',

  settings_side_of_bed_sheet_title: 'Which side of the bed is yours?',
  settings_side_of_bed_sheet_text: 'Put your device on that side, facing you.',
  settings_side_of_bed_sheet_save_button: 'Save',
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
  settings_time_zone_page_description:
    'Your alarms and the clock follow this time zone, wherever your phone is.',
  settings_time_zone_page_unsupported_description:
    "Your device is set to a time zone that it doesn't support. Choose another one, so that your alarms ring on time.",
  settings_time_zone_sheet_title: 'Select the time zone',
  settings_time_zone_sheet_save_button: 'Save',
  unsupported_time_zone: 'Unsupported time zone',
  // The device uses these names for its zones.
  america_new_york_time_zone: 'America/New_York',
  america_chicago_time_zone: 'America/Chicago',
  america_denver_time_zone: 'America/Denver',
  america_los_angeles_time_zone: 'America/Los_Angeles',
  america_anchorage_time_zone: 'America/Anchorage',
  pacific_honululu_time_zone: 'Pacific/Honolulu',

  settings_page_about_my_device_text: 'About my device',
  settings_page_about_my_device_description: 'Serial number and versions',
  settings_about_my_device_title_text: 'About my device',
  settings_about_my_device_firmaware_text: 'Firmware',
  settings_about_my_device_serial_number_text: 'Serial number',
  settings_about_my_device_app_version_text: 'App version',

  settings_clock_description_off: 'Off',
  settings_clock_description_adaptive: 'Adapts to the room',
  settings_clock_description_brightness: '{brightness}% brightness',
  settings_no_device_title: 'No bedside device',
  settings_no_device_text:
    'There is no Orvel Solvy in your account. Set one up to see its settings.',
  settings_no_device_button: 'Set one up',
  settings_unread: "{parts} couldn't be read.",
  settings_unread_offline: "{parts} couldn't be read without the internet.",
  settings_unread_lights: "Your device's lights",
  settings_unread_settings: "Your device's settings",
  settings_unread_all: "Your device's lights and settings",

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
  settings_device_deregister_error_bottom_sheet_description:
    "We'll remove your Orvel Solvy as soon as you're back online.",

  device_status_section_title: 'Device Status',
  position_reminder_notification_setting_title: 'Position reminder',
  position_reminder_notification_setting_description:
    'On Sundays, a reminder to check how your device stands',
  position_reminder_notification_title: 'Does your device still face you?',
  position_reminder_notification_body:
    'It follows your sleep best when its clock faces your chest.',

  // Texts for rows and banners on other domains' pages.
  sayra_smart_alarms_link_title: 'Smart Alarm',
  sayra_smart_alarms_link_description: 'Set alarms with your voice',
  sayra_routines_link_title: 'Bedtime routine',
  sayra_routines_link_description: 'Get ready for bed with one sentence',
  sayra_smart_light_link_title: 'Smart light',
  sayra_smart_light_link_description: 'Turn on and dim the light of your Orvel Solvy',
  device_offline_banner_text: 'Your Orvel Solvy is offline.',
  device_unknown_banner_text: "We can't tell whether your Orvel Solvy is online.",
  device_offline_sheet_headline: 'Your Orvel Solvy is offline',
  device_offline_sheet_text:
    "Make sure that it's plugged in and connected to your Wi-Fi. Until it's back, you can't change its alarms and settings.",
  device_offline_sheet_button: 'Got it',
  device_offline_sheet_help_link: 'Get more help',
} as const;
