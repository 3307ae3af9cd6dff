import { createLocalizationHelper } from '#ui/strings';

const defaultStrings = {
  settings_edit_email_page_title: 'Edit email',
  settings_edit_email_page_header: 'Change your email address',
  settings_add_email_page_title: 'Add email',
  settings_add_email_page_header: 'Add an email address',
  settings_current_email_label: 'Current email address',
  settings_usage_email_label: "We use it only to send you a code when we need to check it's you.",
  settings_new_email_input_label: 'New email address',
  settings_edit_email_page_input_placeholder: 'name@example.com',
  settings_edit_email_verify_page_title: 'Verify email',
  settings_edit_email_verify_page_header: 'Check your email',
  settings_email_verified_toast: 'Your email address is saved.',

  settings_edit_mobile_page_title: 'Edit number',
  settings_edit_mobile_page_header: 'Change your mobile number',
  settings_add_mobile_page_title: 'Add number',
  settings_add_mobile_page_header: 'Add a mobile number',
  settings_current_mobile_label: 'Current mobile number',
  settings_usage_mobile_label: "We use it only to text you a code when we need to check it's you.",
  settings_new_mobile_input_label: 'New mobile number',
  settings_edit_mobile_page_input_placeholder: '(555) 555-0123',
  settings_edit_mobile_page_note: 'US numbers only. Message and data rates may apply.',
  settings_edit_mobile_verify_page_title: 'Verify number',
  settings_edit_mobile_verify_page_header: 'Check your messages',
  settings_mobile_verified_toast: 'Your mobile number is saved.',

  settings_edit_claim_page_button_text: 'Update',
  settings_add_claim_page_button_text: 'Add',
  settings_edit_claim_unhandled_error: 'Unable to edit now.\nTry again later.',
} as const;

export const { getString } = createLocalizationHelper({ default: defaultStrings });
