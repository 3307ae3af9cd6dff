/*
 * Keeps the texts about the device, its removal and the floating menu in one constant table, and
 * exports a lookup for them. The table's literal types travel into the lookup, which is how a
 * caller's parameters are checked against the braces in each text.
 */
import { createLocalizationHelper } from '../createLocalizationHelper';

/**
 * Three texts contain `{two_word_device_name}`. The lookup doesn't fill it from the
 * `two_word_device_name_` keys here: the caller looks up the name first and passes it on. With
 * "Orvel Band", the title reads "To use your Orvel Band again:". Renaming the placeholder changes
 * the parameter that callers must pass.
 */
const defaultStrings = {
  two_word_device_name_qzv: 'Orvel Vistel',
  two_word_device_name_rossel: 'Orvel Band',
  two_word_device_name_3: 'Orvel Solvy',
  two_word_device_name_unknown: 'Orvel Device',
  single_word_device_name_qzv: 'Vistel',
  single_word_device_name_rossel: 'Band',
  single_word_device_name_unknown: 'Device',

  settings_device_section_title: 'Device settings',

  settings_remove_device_modal_heading: 'Remove this device?',
  settings_remove_device_modal_message:
    'Your {two_word_device_name} will no longer sync with your account. To use it again later:',
  settings_remove_device_confirm_button: 'Remove',
  settings_remove_and_sign_out_modal_heading: 'Remove and sign out?',
  settings_remove_and_sign_out_modal_message:
    "The device will no longer sync with your account, and you'll be signed out of the app.",
  settings_remove_and_sign_out_instr_title: 'To use your {two_word_device_name} again:',
  settings_remove_and_sign_out_modal_confirm_button: 'Remove and sign out',
  settings_removing_device_title: 'Removing your device',
  settings_removing_device_context: 'This can take a moment. Please keep the app open.',

  rivuze_deregister_network_error_description:
    "We'll remove your {two_word_device_name} as soon as you're back online.",
  rivuze_deregister_network_error_toast: 'Connect to the internet to remove your device.',

  a11y_open_fab: 'Open live menu',
  a11y_open_fab_hint: 'Shows live heart rate and workouts',
  a11y_close_fab: 'Close live menu',
  live_heart_rate_fab_button: 'Heart rate',
  a11y_live_heart_rate_fab_button: 'See your live heart rate',
  live_workout_fab_button: 'Workout',
  a11y_live_workout_fab_button: 'Start a live workout',
} as const;

/**
 * The application's texts that lower folders also show: device names, removal, the floating menu.
 */
export const appLocalization = createLocalizationHelper({ default: defaultStrings });
