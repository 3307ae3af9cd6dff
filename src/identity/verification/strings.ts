import { createLocalizationHelper } from '#ui/strings';

const defaultStrings = {
  otp_code_label: 'Verification code',
  otp_incorrect_code_first: "That code isn't right. Please try again.",
  otp_incorrect_code_second: "That code isn't right. You have two tries left.",
  otp_incorrect_code_third: "That code isn't right. You have one try left.",
  otp_generic_error: "We couldn't check your code. Please try again.",
  otp_verify_code_expired: 'This code has expired. Ask for a new one.',
  otp_verification_session_expired_error: 'Your verification has expired. Please start again.',
  otp_new_code_sent: 'We sent you a new code.',
  otp_new_code_error: "We couldn't send a new code. Please try again.",

  otp_last_try_title: 'One try left',
  otp_last_try_signed_in:
    "Check that you're using the newest code. After one more wrong code, you'll have to wait before you can verify again.",
  otp_last_try_signed_out:
    "Check that you're using the newest code. After one more wrong code, you'll have to sign out and come back later.",
  otp_code_expired_title: 'Your code has expired',
  otp_code_expired_message: 'A code works for three minutes. We can send you a new one.',
  otp_code_ended_title: 'This code no longer works',
  otp_code_ended_message: 'A newer code may have replaced it. We can send you a new one.',

  profile_otp_failed_attempts_title: 'Too many attempts',
  profile_otp_failed_attempts_signed_in_instructions:
    'To protect your health data, verification is paused for now. Please try again later.',
  profile_otp_setup_incomplete: 'Verification is not set up',

  profile_otp_email_option: 'Email address',
  profile_otp_mobile_option: 'Mobile number',
  profile_otp_email_placeholder: 'name@example.com',
  profile_otp_mobile_placeholder: '(555) 555-0123',
  profile_claim_email_input_error_message: 'Enter a valid email address.',
  profile_claim_email_length_error_message: 'Use an address of 50 characters or fewer.',
  profile_claim_phone_number_input_error_message: 'Enter a 10-digit US mobile number.',
  profile_otp_legal_terms:
    'You agree to receive verification codes. Message and data rates may apply.',
  profile_otp_submit_button: 'Send code',
  profile_otp_verify_later_button: 'Verify later',

  input_verification_modal_heading: 'Send your code here?',
  input_verification_confirm_button: 'Yes, send code',
  input_verification_cancel_button: 'Change it',

  profile_otp_duplicate_claim_error_email: 'This email address is already in use',
  profile_otp_duplicate_claim_error_phone: 'This mobile number is already in use',
  profile_otp_duplicate_claim_error_instructions:
    '{claim} protects another profile. Each person needs their own, so please enter a different one.',
  profile_otp_duplicate_claim_error_go_back: 'Go back',

  qa_skip_privacy_button: 'Skip verification (test builds)',
} as const;

export const otpLocalization = createLocalizationHelper({ default: defaultStrings });
export const { getString } = otpLocalization;

export const OtpTexts = {
  EMAIL_DESCRIPTION: 'Enter the 6-digit code that we sent to your email address.',
  NUMBER_DESCRIPTION: 'Enter the 6-digit code that we sent to your mobile number.',
  UNKNOWN_DESCRIPTION:
    'Enter the 6-digit code that we sent to your email address or mobile number.',
  DEFAULT_CODE: '––––––',
  VALIDATION_ERROR: 'Enter all 6 digits of your code.',
  HELP_LINK: "Didn't get a code?",
  BUTTON_TEXT: 'Verify',
  CODE_VERIFYING_MESSAGE: 'Verifying',
  CODE_VERIFIED_MESSAGE: 'Verified',

  DIDNT_RECEIVE_CODE_MODAL_TITLE: "Didn't get a code?",
  DIDNT_RECEIVE_CODE_MODAL_TEXT_OTP_DELAY: "A code can take a minute to arrive. If it doesn't:",
  DIDNT_RECEIVE_CODE_MODAL_TEXT_CHECK_SPAM: 'Look in your spam folder.',
  DIDNT_RECEIVE_CODE_MODAL_TEXT_CHANGE_DEVICE: 'Check your messages on another device.',
  DIDNT_RECEIVE_CODE_MODAL_TEXT_RESEND_CODE: 'Ask for a new code. Only the newest one works.',
  DIDNT_RECEIVE_CODE_MODAL_TEXT_LAST_TRY: 'You can ask for one more code.',
  DIDNT_RECEIVE_CODE_MODAL_TEXT_LOCKOUT: 'Asking for another code may lock you out for a while.',
  DIDNT_RECEIVE_CODE_MODAL_RESEND_BUTTON_TEXT: 'Send a new code',
  DIDNT_RECEIVE_CODE_MODAL_GET_HELP_BUTTON_TEXT: 'Get help',
  DIDNT_RECEIVE_CODE_MODAL_SIGN_OUT_BUTTON_TEXT: 'Sign out',

  VERIFY_LATER_MODAL_HEADING: 'Verify later?',
  VERIFY_LATER_MODAL_INSTRUCTIONS:
    'Until you verify, anyone who uses this account can open your profile and see your health data. You can verify at any time in Settings.',
  VERIFY_LATER_CANCEL_BUTTON: 'Verify now',
  VERIFY_LATER_CONFIRM_BUTTON: 'Verify later',
} as const;
