/** From the side of the bed to the first alarm. */
export const setUpTexts = {
  oobe_button_connect: 'Connect',
  oobe_button_save: 'Save',
  oobe_button_try_again: 'Try again',
  oobe_button_get_help: 'Get help',

  oobe_side_of_bed_page_left_button: 'Left',
  oobe_side_of_bed_page_right_button: 'Right',

  oobe_bt_connection_page_title: 'Connect your device',
  oobe_bt_connection_page_description:
    'Keep your phone near your Orvel Solvy until the two have found each other.',
  oobe_bt_status_searching: 'Searching',
  oobe_bt_status_connecting: 'Connecting',
  oobe_bt_status_connected: 'Connected',
  oobe_bt_select_device: 'Which device is yours?',

  oobe_edit_enable_alarm_title: 'Your first alarm',
  oobe_edit_alarm_button: 'Edit alarm',
  oobe_edit_alarm_modal_title: 'EDIT ALARM',
  oobe_button_enable: 'Turn on alarm',
  oobe_not_right_now_button: 'Not right now',
  default_alarm_tone_display_name: 'Default tone',
  oobe_alarmTime_text: 'Your alarm rings at {scheduledAlarmTime}.',
  oobe_alarmTime_wakeLight_text:
    'The light starts at {wakeupLightTime}, and your alarm rings at {scheduledAlarmTime}.',
  oobe_alarmTime_sleepTracking_Text:
    'Your alarm rings while you sleep lightly, between {alarmStartTime} and {scheduledAlarmTime}.',
  oobe_alarmTime_sleepTracking_wakeLight_text:
    'The light starts at {wakeupLightTime}. Your alarm rings while you sleep lightly, between {alarmStartTime} and {scheduledAlarmTime}.',
};
