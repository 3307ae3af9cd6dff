/*
 * Holds the default texts of the page for a lost device, and looks them up by key through
 * `getString`.
 */
import { createLocalizationHelper } from '#ui/strings';

export const { getString } = createLocalizationHelper({
  default: {
    oobe_device_disconnected_title: 'No device connected',
    oobe_device_disconnected_description:
      'Your Orvel Solvy is no longer registered to your account. Set it up again, or another device, to go on. Your data is still here.',
    oobe_device_disconnected_button: 'Set up a device',
  },
});
