import { createLocalizationHelper } from '#ui/strings';

const defaultStrings = {
  product_name: 'Orvel',
  confidential_beta: 'Confidential beta',
  start_failed_title: "Orvel couldn't start",
  start_failed_text: 'Your data is safe. If this keeps happening, restart your phone.',
  page_failed_title: "This page couldn't be shown",
  page_failed_text: 'Something went wrong on our side. Please try again.',
  page_failed_go_back: 'Go back',

  launch_page_title: 'Get to know your health',
  launch_page_text: 'See how you move, sleep and recover, one day at a time.',
  launch_page_sign_in: 'Sign in',
  launch_page_login_error: "We couldn't sign you in. Please try again.",
  logged_out_page_title: "You're signed out",
  logged_out_page_text: 'Sign in to see your health data.',
  logged_out_page_text_after_deletion:
    'Your profile and all your health data are deleted. The cloud may take a little while to catch up.',
  logging_out_page_header: 'Signing out',
  logging_out_page_text: 'This will only take a moment',
  logging_out_network_error: 'Connect to the internet to sign out.',
  logging_out_error: "We couldn't sign you out. Please try again.",
  logging_out_slow: "It's taking longer than usual to sign you out. We're still at it.",

  tab_feed: 'Home',
  tab_hub: 'Health',
  tab_lab: 'Programs',
  tab_live: 'Live',
  tab_settings: 'Settings',
  live_page_coming_soon: 'Live features are coming soon',

  full_page_band_setup_title: 'Set up your band again',
  full_page_band_setup_body:
    'It was taken off your account, by a sign-out on another phone for one, and syncs nothing. To set it up:',
  full_page_band_connection_title: "Your band can't connect",
  full_page_band_connection_body_rossel:
    'Your Orvel Band has lost its secure link to this phone. To restore it:',
  full_page_band_connection_instruction1_rossel: 'Put your band on its charger.',
  full_page_band_connection_instruction2_rossel: 'Hold its button until the light blinks.',
  full_page_band_connection_body_view:
    'Your Orvel Vistel has lost its secure link to this phone. To restore it:',
  full_page_band_connection_instruction1_view: 'Put your Vistel on its charger.',
  full_page_band_connection_instruction2_view: 'Tap its screen to wake it.',
  full_page_band_connection_instruction3: 'Keep it near your phone and pair it again.',
  full_page_band_connection_re_pair_button: 'Pair again',
  full_page_band_connection_confirmation_title: 'Pair your band again?',
  full_page_band_connection_confirmation_description:
    'This phone will forget your band and guide you through pairing. Data that has already synced stays in your account.',
  full_page_band_connection_confirmation_re_pair_button: 'Start pairing',
  full_page_band_connection_confirmation_cancel_button: 'Not now',

  full_page_attention_required_title: 'Your band needs attention',
  full_page_attention_required_body:
    'Take it off, remove it from this phone, and contact Orvel support.',
  full_page_attention_required_remove_button: 'Remove band',
  full_page_attention_required_confirmation_title: 'Remove your band?',
  full_page_attention_required_confirmation_description:
    'It will no longer sync with this phone. Data that has already synced stays in your account.',
  full_page_attention_required_confirmation_yes_button: 'Yes, remove it',
  full_page_attention_required_confirmation_cancel_button: 'Cancel',
  full_page_remove_band_error: "We couldn't remove your band. Please try again.",

  update_prompt_available_title: 'Update available',
  update_prompt_available_message: 'A new version of Orvel is ready to install.',
  update_prompt_defer_update: 'Not now',
  update_prompt_required_title: 'Update required',
  update_prompt_required_message:
    'To keep using Orvel, get the latest version from the {store_type} store.',
  update_prompt_start_update: 'Update',
} as const;

export const { getString } = createLocalizationHelper({ default: defaultStrings });
