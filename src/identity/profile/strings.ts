import { createLocalizationHelper } from '#ui/strings';

const defaultStrings = {
  settings_profile: 'Profile',
  settings_profile_not_loaded: "We couldn't load your profile.",
  settings_profile_name: 'Name',
  settings_profile_verification_info: 'Verification info',
  settings_profile_verification_info_second_title: 'Email and mobile number',
  settings_profile_verification_info_second_title_pin: 'Security PIN',
  settings_profile_birthday: 'Birthday',
  settings_profile_sex: 'Sex',
  settings_profile_wrist_preference: 'Wrist',
  settings_profile_height: 'Height',
  settings_profile_weight: 'Weight',
  settings_profile_ethnicity: 'Ethnicity',
  settings_profile_voice_id: 'Voice ID',
  profile_creation_selection_sex_female: 'Female',
  profile_creation_selection_sex_male: 'Male',

  save: 'Save',
  profile_setup_creation_placeholder: 'Your name',
  profile_setup_blank_name_error: 'Enter a name.',
  profile_setup_too_long_name_error: 'Use a name of 50 characters or fewer.',
  oobe_birthday_requirement_title: 'Check your birthday',
  oobe_birthday_requirement_description: 'You need to be at least 13 years old to use Orvel.',

  settings_profile_update_alert_title: "We couldn't update your profile",
  settings_profile_update_alert_message:
    "Your change isn't saved. Check your connection and try again.",
  settings_profile_update_alert_ok: 'OK',
  settings_profile_update_name_duplicate_name_error_message:
    'Someone on this account already has that name.',

  rivuze_update_network_error_description:
    "Your change isn't saved yet. Connect to the internet and try again.",
  rivuze_network_error_try_again: 'Try again',
  rivuze_network_error_cancel_button: 'Cancel',
  rivuze_update_network_error_toast: "You're still offline, so your change wasn't saved.",

  settings_deregister_button_title_no_device: 'Sign out',
  settings_deregister_modal_heading_no_device: 'Sign out?',
  settings_deregister_modal_message_no_device:
    "You'll be signed out on this phone. Your health data stays in your account.",
  settings_deregister_modal_confirm_button_no_device: 'Yes, sign out',
  rivuze_deregister_network_error_description:
    'To sign out, connect to the internet and try again.',
} as const;

export const { getString } = createLocalizationHelper({ default: defaultStrings });
