import { createLocalizationHelper } from '#ui/strings';

const ONE_BAND =
  'Your phone works with one band at a time, so your {two_word_device_name} will be removed from your account. What it has synced stays in the app.';
const FORGET_BAND = "Forget the old band in your phone's Bluetooth settings.";

export const { getString } = createLocalizationHelper({
  default: {
    oobe_disclaimer_title: 'This is a test version',
    oobe_disclaimer_description: "You're using Orvel before its release. Please keep this in mind:",
    oobe_disclaimer_faults: 'Some things may not work yet, and features may change or go away.',
    oobe_disclaimer_medical:
      "Its figures may be wrong. Don't base decisions about your health on them.",
    oobe_disclaimer_feedback: 'When something looks wrong, send us feedback from Settings.',
    oobe_disclaimer_accept: 'I understand',

    oobe_device_selection_title: 'Choose your device',
    oobe_device_selection_description:
      'Which one would you like to set up? Have it and its charger at hand.',
    oobe_device_selection_rossel: 'The band without a screen',
    oobe_device_selection_qzv: 'The band with a screen',
    oobe_device_selection_orvel_device_3: 'The sleep tracker for your bedside',
    oobe_device_selection_error: "That didn't work. Please choose again.",

    settings_add_or_change_device_modal_title: 'Replace your {two_word_device_name}?',
    settings_add_or_change_device_modal_keep: 'Keep it and continue',
    settings_add_or_change_device_modal_confirm: 'Remove and continue',
    settings_add_or_change_device_modal_failure:
      'Your device is still paired. Check your connection and try again.',
    settings_add_or_change_device_modal_message_orvel_band: ONE_BAND,
    settings_add_or_change_device_modal_message_orvel_vistel: ONE_BAND,
    settings_add_or_change_device_modal_message_orveldevice3:
      'Your account works with one bedside device at a time. If you keep your {two_word_device_name}, its alarms stay. If you remove it for another one, its alarms are deleted. Your nights stay in the app.',
    settings_deregister_modal_message_no_device:
      'The device that is paired now will be removed from your account.',
    settings_add_or_change_device_modal_finish_unpairing:
      'If you remove it, finish unpairing afterwards:',
    settings_add_or_change_device_modal_finish_unpairing_step_1_orvel_band: FORGET_BAND,
    settings_add_or_change_device_modal_finish_unpairing_step_2_orvel_band:
      'Reset it to its factory settings before anybody pairs it again.',
    settings_add_or_change_device_modal_finish_unpairing_step_1_orvel_vistel: FORGET_BAND,
    settings_add_or_change_device_modal_finish_unpairing_step_2_orvel_vistel:
      'On its screen, open Settings and choose Reset.',
    settings_add_or_change_device_modal_finish_unpairing_step_1_orveldevice3:
      'Leave the old device plugged in.',
    settings_add_or_change_device_modal_finish_unpairing_step_2_orveldevice3:
      'Reset it to its factory settings before anybody sets it up again.',
  },
});
