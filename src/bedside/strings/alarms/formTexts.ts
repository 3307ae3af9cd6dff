/** Texts of the sheets in which an alarm is added or changed. */
export const formTexts = {
  create_alarm_modal_title: 'Add alarm',
  create_alarm_spinner_text: 'Saving...',
  edit_alarm_modal_title: 'Edit alarm',
  edit_alarm_modal_submit_button_title: 'Update',
  edit_alarm_modal_delete_button_title: 'Delete alarm',
  edit_alarm_spinner_text: 'Updating...',

  alarm_form_date_title: 'Date',
  alarm_form_select_date_modal_title: 'Set date',
  alarm_form_time_modal_title: 'Set time',
  alarm_form_regular_alarm_description: 'Alarm rings at {scheduledTime}',
  alarm_form_smart_alarm_description: 'Alarm rings between {startTime} - {endTime}',
  alarm_form_light_description: 'light starts at {startTime}',
  alarm_form_stays_off: 'This alarm stays off until you switch it on',
  alarm_form_default_settings_info:
    'Go to default settings to set Wake-up Light brightness, duration and alarm volume.',
  alarm_form_unreadable: "This alarm can't be changed here, but you can delete it.",

  alarm_form_recurrence_title: 'Repeat',
  alarm_form_recurrence_by_day_modal_title: 'Set schedule',
  alarm_form_recurrence_day_label_monday: 'Monday',
  alarm_form_recurrence_day_label_tuesday: 'Tuesday',
  alarm_form_recurrence_day_label_wednesday: 'Wednesday',
  alarm_form_recurrence_day_label_thursday: 'Thursday',
  alarm_form_recurrence_day_label_friday: 'Friday',
  alarm_form_recurrence_day_label_saturday: 'Saturday',
  alarm_form_recurrence_day_label_sunday: 'Sunday',

  smart_alarm_toggle_title: 'Smart Alarm',
  smart_alarm_toggle_description:
    'Audible alarm rings in your light sleep stage before the time you set',
  smart_alarm_information_line1:
    'Smart Alarm wakes you while you sleep lightly, within the 30 minutes before the time you set.',
  smart_alarm_information_line2:
    'If you set an alarm for 7:00 AM, Smart Alarm will begin monitoring your sleep cycles at 6:30 AM with the goal to wake you at the last possible light sleep stage prior to 7:00 AM. If no light sleep stage is detected in the 30-minute window, the alarm will ring at 7:00 AM.',
  smart_alarm_information_line3:
    'Smart Alarm is turned off by default. Apply it to all alarms in default alarm settings.',

  wake_up_light_title: 'Wake-up Light',
  wake_up_light_toggle_default_description: 'Gradual sunrise simulation',
  wake_up_light_information_line1:
    'Your device wakes you gently and gradually by simulating the light of a natural sunrise.',
  wake_up_light_information_line2:
    'The light is at its brightest when your alarm rings. Set its brightness and duration in default alarm settings.',

  alarm_form_tone_title: 'Alarm sound',
  alarm_form_tone_modal_title: 'Select tone',
  alarm_form_tone_description: 'Sound {toneName}',
  alarm_form_default_tone_description: 'Default tone',
  default_alarm_tone_display_name: 'Default tone',
  alarm_error_modal_title: 'Failed to get alarm tones. Please try again.',
  alarm_form_tone_info_modal_title: 'Alarm sounds',
  alarm_form_tone_information_line1:
    'Choose from 5 alarm sounds to use with a Wake-Up Light or Smart Alarm. Adjust alarm volume in default Settings.',
  alarm_form_tone_information_line2:
    'Prefer music? Ask Sayra on a Brenna device to wake you with a song.',
  watch_brenna_how_to_video_button_text: 'Watch Brenna how to video',
  alarm_form_tone_video_modal_title: 'Use Sayra with Orvel Solvy',
  alarm_form_tone_video_modal_line:
    'Visit this and more videos in Settings > Tips and Tricks videos',
  alarm_form_video_error: "The video couldn't be loaded.",
  // The screen reader uses this for a row's title that opens an explanation.
  alarm_form_about_button: 'About {title}',

  // After the first alarm, this asks whether later ones should be like it.
  alarm_save_confirmation_modal_title_add_smart_alarm:
    'Add Smart Alarm to future alarms on your device?',
  alarm_save_confirmation_modal_title_remove_wake_up_light:
    'Remove Wake-up Light from future alarms on your device?',
  alarm_save_confirmation_modal_title_add_smart_alarm_and_remove_wake_up_light:
    'Add Smart Alarm and remove Wake-up Light for future alarms on your device?',
  alarm_save_confirmation_modal_text:
    'You can change your preferences at any time in the default settings.',
  alarm_save_confirmation_modal_confirm_button_add_text: 'Add to future alarms',
  alarm_save_confirmation_modal_confirm_button_remove_text: 'Remove from future alarms',
  alarm_save_confirmation_modal_confirm_button_add_and_remove_text: 'Apply to future alarms',
  alarm_save_confirmation_modal_cancel_button_text: 'This alarm only',
} as const;
