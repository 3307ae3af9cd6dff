/*
 * Keeps the texts of the verification info, the sign-in and the PIN setup, and makes getString
 * from them, which finds a text by its key. The pages and toasts of this domain take their texts
 * from here, so a key can't be renamed without its callers.
 */
import { createLocalizationHelper } from '#ui/strings';

/**
 * Some texts serve more than one place. The 'Next' button is on both the first sign-in step and
 * the page before the PIN dialog, and the failed verification message also appears when a username
 * already exists. The workflow's test finds 'Next' and 'Verified' by these words, so it has to
 * change with them. The network error is written normally here, as its toast puts it in capitals
 * itself.
 */
const defaultStrings = {
  verification_info_title: 'Verification Info',
  verification_info_not_updated: "This couldn't be updated, so it may be a little old.",
  verification_info_claim_email: 'Email',
  verification_info_claim_phone: 'Mobile number',
  verification_info_claim_add: 'add',
  verification_info_claim_edit: 'edit',
  verification_info_missing_claim: 'Add backup verification info',
  verification_info_description:
    'This info is used to protect your health data and help ensure that only you have access to it.',

  verification_info_sign_in_title: "Confirm that it's you",
  verification_info_sign_in_description:
    "To show your verification info, we need to check who you are. If you've given us a mobile number or email address, we'll send a code there.",
  verification_info_code_title: 'Enter your code',
  settings_claim_add_page_title: 'verify your identity',
  settings_claim_add_title: 'Protect your health data',
  settings_claim_add_description:
    'Optionally add a mobile number or email address to help ensure that only you have access to your health data.\n\nWe store your number or email and use it to verify your identity in case you ever need to log into the Orvel app, or if you want to download your health data directly.',
  oobe_network_error: 'No internet connection',
  profile_sign_in_error_message: 'Failed to verify your account.\nPlease try again.',
  profile_sign_up_invalid_claim_after_locking:
    'Unable to send notification for verification.\nPlease wait 15 minutes and try a different email or phone number.',

  oobe_bottom_bar_right_button: 'Next',
  pin_prestitial_title: "Let's protect your data",
  pin_prestitial_description:
    'Enter or set up a 4-digit Corvane security PIN to make sure only you can securely access your health data.\n\nNote: mobile phone number is required.',
  pin_verification_success_string: 'Verified',
  pin_setup_unhandled_error_toast: 'Unable to set up PIN now.\nPlease try again later.',

  pin_settings_toggle_label: 'Security PIN',
  pin_settings_on: 'On',
  pin_settings_toggle_description:
    'This PIN is used to protect your health data and help ensure that only you have access to it.',

  complete_pin_setup_banner_title: 'Upgrade your profile security',
  complete_pin_setup_banner_description:
    'Protect your data and sign in faster by setting up an Corvane security PIN for your profile.',
  complete_pin_setup_banner_action_text: 'Start PIN Setup',

  pin_setup_feed_card_header_text: "What's new",
  pin_setup_feed_card_footer_text: 'Set up your PIN',
} as const;

/**
 * The keys are the names used above, and as const makes the texts read-only and keeps their exact
 * wording in the types.
 */
export const { getString } = createLocalizationHelper({ default: defaultStrings });
