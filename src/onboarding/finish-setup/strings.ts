/*
 * Holds the English texts for the sending page, its error views and the end page. Components ask
 * for them by key, and some choose the key at run time, such as the waiting text during an update.
 * A renamed key therefore has to change at its callers as well.
 */
import { createLocalizationHelper } from '#ui/strings';

/**
 * The tests find headings, messages and buttons by these words, for example "You're all set" and
 * "Done", so a new wording has to be repeated there. The retry button of the restart advice takes
 * its text from the shared onboarding strings, not from here.
 */
export const { getString } = createLocalizationHelper({
  default: {
    oobe_sync_title: 'Finishing your set-up',
    oobe_sync_description: "We're saving your profile. Keep your device close to your phone.",
    oobe_sync_waiting_for_update:
      'Your band is still finishing its update. Keep it close: the set-up goes on by itself.',
    oobe_sync_success: 'Your profile is saved.',
    oobe_sending_profile_data: 'Sending profile data',

    oobe_error_sorry: 'Sorry, something went wrong',
    oobe_error_upload_fail:
      "We couldn't save your profile. All that you entered is still here, so please try again in a moment.",
    oobe_sync_error_alert_try_again: 'Try again',
    oobe_uploading_profile_error_network_description:
      'Your profile can be saved once your phone is online. Check your Wi-Fi or mobile data.',

    oobe_cannot_connect_title: "We can't reach your band",
    oobe_cannot_connect_bottom_sheet_bullet_qzv_0:
      'Put the band on its charger, close to your phone.',
    oobe_cannot_connect_bottom_sheet_bullet_qzv_1:
      'Hold the button below its screen until it restarts.',
    oobe_cannot_connect_bottom_sheet_footer_description_0: 'It vibrates when it has started again.',
    oobe_cannot_connect_bottom_sheet_footer_description_1:
      'If its screen stays dark, let it charge for a few minutes.',
    oobe_cannot_connect_bottom_sheet_footer_description_2:
      "Check that your phone's Bluetooth is on, then try again.",

    oobe_end_title: "You're all set",
    oobe_end_welcome: 'Enjoy Orvel.',
    done: 'Done',
    oobe_end_button_learn_more: 'Learn more',
    oobe_end_learn_more_title: 'Getting started',
    oobe_end_error: "We couldn't finish the set-up. Please try again.",
  },
});
