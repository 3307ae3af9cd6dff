/**
 * Product name, weekday names and general error texts for the bedside device. bedsideLocalization
 * spreads this object first, so a key repeated in a later group replaces the one here without a
 * compile error.
 */
export const commonTexts = {
  two_word_device_name_device_3: 'Orvel Solvy',

  monday_label: 'Monday',
  tuesday_label: 'Tuesday',
  wednesday_label: 'Wednesday',
  thursday_label: 'Thursday',
  friday_label: 'Friday',
  saturday_label: 'Saturday',
  sunday_label: 'Sunday',

  unexpected_error_text: 'Something went wrong. Please try again.',
  error_bottom_sheet_button_text: 'Got it',
  unexpected_error_message: 'Nothing was changed.',
  // The name of the setting follows this text, in lower case.
  device_unreachable_error_title: 'Your device must be online to change its ',
  device_unreachable_error_text: "Make sure that it's plugged in and connected to your Wi-Fi.",
} as const;
