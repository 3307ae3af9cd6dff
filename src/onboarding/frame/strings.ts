import { createLocalizationHelper } from '#ui/strings';

export const { getString } = createLocalizationHelper({
  default: {
    oobe_button_get_help: 'Get help',
    oobe_button_submit_feedback: 'Submit feedback',
    profile_setup_selection_sign_out_label: 'Sign out',
  },
});
