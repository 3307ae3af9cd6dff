/** Texts for the defaults of all alarms, the sunset light and the bedtime. */
export const settingsTexts = {
  alarms_settings_page_title: 'Default settings',
  alarms_settings_page_description_1:
    'The default alarm settings apply to all alarms on your Orvel Solvy.',
  alarms_settings_page_description_2:
    'To preview the brightness, your device must be near you and online.',
  alarms_settings_audio_alarm_section: 'Audio alarm',
  alarms_settings_wake_up_light_section: 'Wake-up Light',
  alarm_volume_text: 'Alarm volume',
  alarm_volume_title_affix: '%',
  light_duration_text: 'Light duration',
  light_duration_title_affix: 'min',
  light_duration_slider_affix: 'm',
  light_brightness_text: 'Max brightness',
  light_brightness_title_affix: '%',
  light_brightness_preview_button_title: 'Preview brightness',

  // `action` is the title of the extension that is added or removed.
  alarm_setting_add_to_all_alarms_title:
    "Add {action} to alarms you've already set as well as future ones on your device?",
  alarm_setting_remove_from_all_alarms_title:
    "Remove {action} from alarms you've already set as well as future ones on your device?",
  alarm_setting_add_to_future_alarms_title: 'Add {action} to future alarms on your device?',
  alarm_setting_remove_from_future_alarms_title:
    'Remove {action} from future alarms on your device?',
  alarm_setting_add_to_all_confirmation_button: 'Add to all alarms',
  alarm_setting_remove_from_all_confirmation_button: 'Remove from all alarms',
  alarm_setting_future_alarms_only_button: 'Future alarms only',
  alarm_setting_add_to_future_alarms_confirmation_button: 'Add to future alarms',
  alarm_setting_remove_from_future_alarms_confirmation_button: 'Remove from future alarms',

  sunset_light_settings_title: 'Sunset light',
  sunset_light_settings_description_1:
    'Press the small button on your Orvel Solvy to start the Sunset Simulation.',
  sunset_light_settings_description_2:
    'The light slowly dims over the time you selected to mimic a natural sunset. To cancel the Sunset Simulation, press the small button again.',
  sunset_light_settings_light_brightness: 'Starting brightness',
  sunset_light_settings_light_brightness_suffix: '%',
  sunset_light_settings_sunlight_section: 'Sunset light',
  sunset_light_settings_learn_about_sunlight_section: 'How it works',

  bedtime_settings_page_title: 'Typical bedtime',
  bedtime_settings_page_description_1: 'Your sleep session starts automatically within ',
  bedtime_settings_page_description_link: 'a time window',
  bedtime_settings_page_description_2:
    ' based on your bedtime. You can also start it yourself: hold button B on your device for 3 seconds.',
  bedtime_settings_page_edit_bedtime_button_text: 'Edit bedtime',
  bedtime_time_window_info_modal_title: 'A time window based on your bedtime',
  bedtime_time_window_info_modal_description_line_1: 'Why do I need to provide my bedtime?',
  bedtime_time_window_info_modal_description_line_2:
    'Your sleep session starts automatically within a 12-hr bedtime window. The window starts 6 hours prior to your provided bedtime and ends at 6 hours past your provided bedtime.\n\nA 12-hr window is wide enough to ensure the device can always capture your full sleep session.',
  bedtime_time_window_info_modal_description_line_3: 'Going to bed at an unusual time?',
  bedtime_time_window_info_modal_description_line_4:
    'Start the sleep session yourself: hold button B on your device for 3 seconds.',
} as const;
