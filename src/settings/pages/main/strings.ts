import { createLocalizationHelper } from '#ui/strings';

const defaultStrings = {
  settings_title: 'Settings',
  settings_add_or_change_device_button_title: 'Add or change device',

  settings_section_title_app_settings: 'App settings',
  settings_tone: 'Voice tone',
  settings_tone_description: 'Choose when your band listens',

  settings_section_title_account: 'Account',
  settings_main_profile: 'Profile',
  customer_name: '{customerName}',

  settings_section_title_help_and_feedback: 'Help and feedback',
  settings_rate_this_app: 'Rate this app',
  rate_this_app_link_error: "The app store couldn't be opened.",
  settings_previa_app: 'Send feedback with Previa',
  settings_feedback_troubleshooting: 'Feedback and troubleshooting',
  settings_orvel_support: 'Orvel support',
  settings_legal: 'Legal and compliance',
  settings_developer_pages: 'Developer pages',

  settings_tester_title: 'Test program',
  settings_tester_text:
    'You see new features before everybody else. Tell us how they work for you.',
  settings_tester_button: 'Send feedback',
  feedback_warning_title: 'This is a debug build',
  feedback_warning_text: 'Your feedback goes to the team like that of any tester. Send it anyway?',
  feedback_warning_ok: 'Continue',
  feedback_warning_cancel: 'Cancel',
} as const;

export const { getString } = createLocalizationHelper({ default: defaultStrings });
