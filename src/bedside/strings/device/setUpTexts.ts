/** Texts of the set-up, from the side of the bed to the first alarm. */
export const setUpTexts = {
  oobe_button_connect: 'Connect',
  oobe_button_save: 'Save',
  oobe_button_try_again: 'Try again',
  oobe_button_get_help: 'Get help',
  oobe_button_more_help: 'More help',
  oobe_button_close: 'Close',

  oobe_button_next: 'Next',
  oobe_button_skip: 'Set up later',

  oobe_side_of_bed_page_title: 'Which side of the bed is yours?',
  oobe_side_of_bed_page_description: 'Seen from where you lie. Your device belongs on that side.',
  oobe_side_of_bed_page_left_button: 'Left',
  oobe_side_of_bed_page_right_button: 'Right',

  oobe_placement_nightstand_title: 'Put it beside your bed',
  oobe_placement_nightstand_description: 'A nightstand on your side is the best place for it.',
  oobe_placement_distance_title: 'Keep it close',
  oobe_placement_distance_description:
    "Within an arm's length, and a little higher than your mattress.",
  oobe_placement_direction_title: 'Turn it toward you',
  oobe_placement_direction_description:
    'Its clock should face your chest, with nothing in between.',

  oobe_plug_in_page_title: 'Plug it in',
  oobe_plug_in_page_description: 'Its light pulses once it is ready to be set up.',

  oobe_bluetooth_permission_title: 'Turn on Bluetooth',
  oobe_bluetooth_permission_description:
    'Your phone finds your device over Bluetooth. Turn it on, and allow this app to use it.',
  oobe_location_permission_title: 'Turn on location',
  oobe_location_permission_description:
    "Your phone only finds your device while location is on. Allow this app to look for nearby devices and to use your precise location, which isn't stored.",
  oobe_permission_still_missing: "That's still off, or not allowed.",

  oobe_bt_connection_page_title: 'Connect your device',
  oobe_bt_connection_page_description:
    'Keep your phone near your Orvel Solvy until the two have found each other.',
  oobe_bt_status_searching: 'Searching',
  oobe_bt_status_connecting: 'Connecting',
  oobe_bt_status_connected: 'Connected',
  oobe_bt_select_device: 'Which device is yours?',

  oobe_bt_not_found_title: 'No device found',
  oobe_bt_not_found_description:
    'Make sure that it is plugged in, near your phone, and that its light pulses.',
  oobe_bt_connection_failed_title: "Your phone couldn't connect",
  oobe_bt_connection_failed_description: 'Keep your phone near your device, and try again.',
  oobe_bt_other_device_title: 'This is another device',
  oobe_bt_other_device_description:
    'Your phone has found another Orvel Solvy than yours. Unplug that one, and try again.',
  oobe_bt_help_title: "If your device isn't found",
  oobe_bt_help_plug_in: "Make sure that it's plugged in. Its clock lights up.",
  oobe_bt_help_set_up_mode:
    "If its light doesn't pulse, hold both of its buttons for 5 seconds, until it does.",
  oobe_bt_help_near: 'Bring your phone close to it.',

  oobe_association_title: 'Adding it to your account',
  oobe_association_failed_title: "Your device couldn't be added to your account",
  oobe_association_failed_description:
    "It's in your Wi-Fi already: only this step has to be repeated.",
  oobe_association_refused_title: "This device can't be added",
  oobe_association_refused_description:
    'It may belong to another account. Reset it, or ask its owner to remove it.',
  oobe_wake_light_failed_title: "The Wake-up Light isn't ready yet",
  oobe_wake_light_failed_description:
    'Your device is in your account, but its light did not answer. Please try again.',
  oobe_set_up_failed_title: 'The set-up was interrupted',
  oobe_set_up_failed_description:
    'Make sure that your device is plugged in and near your phone, and try again.',

  oobe_wake_time_page_title: 'When do you get up?',
  oobe_wake_time_page_description:
    'Your first alarm rings then, from Monday to Friday. Press the time to change it.',

  oobe_edit_enable_alarm_title: 'Your first alarm',
  oobe_edit_alarm_button: 'Edit alarm',
  oobe_edit_alarm_modal_title: 'Edit alarm',
  oobe_button_enable: 'Turn on alarm',
  oobe_not_right_now_button: 'Not right now',
  oobe_alarmTime_text: 'Your alarm rings at {scheduledAlarmTime}.',
  oobe_alarmTime_wakeLight_text:
    'The light starts at {wakeupLightTime}, and your alarm rings at {scheduledAlarmTime}.',
  oobe_alarmTime_sleepTracking_Text:
    'Your alarm rings while you sleep lightly, between {alarmStartTime} and {scheduledAlarmTime}.',
  oobe_alarmTime_sleepTracking_wakeLight_text:
    'The light starts at {wakeupLightTime}. Your alarm rings while you sleep lightly, between {alarmStartTime} and {scheduledAlarmTime}.',
} as const;
