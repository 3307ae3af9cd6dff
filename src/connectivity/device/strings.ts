/*
 * Holds the default texts for the device page and its settings, and exports the `getString` that
 * looks them up by key.
 */
import { createLocalizationHelper } from '#ui/strings';

/**
 * The two reset steps differ by model, as one band is reset with its button and the other through
 * its own settings. `as const` keeps the keys and texts as literal, read-only types.
 */
const defaultStrings = {
  connection: 'Bluetooth',
  about: 'About my band',
  no_band: 'No band is paired with this phone.',

  remove_button: 'Remove device',
  remove_and_sign_out_button: 'Remove and sign out',
  unpairing_step_reset_rossel:
    'Put the band on its charger and hold its button for 10 seconds, until the light flashes.',
  unpairing_step_reset_qzv: 'On the band, open Settings and choose Reset.',
  unpairing_step_forget: "If your phone's Bluetooth settings still list it, forget it there.",

  touch_feedback_title: 'Touch feedback',
  touch_feedback_switch: 'Vibrate on touch',
  touch_feedback_description: 'Your band answers each touch of its screen with a short vibration.',
  touch_feedback_not_connected: 'Connect your band to change this setting.',
} as const;

export const { getString } = createLocalizationHelper({ default: defaultStrings });
