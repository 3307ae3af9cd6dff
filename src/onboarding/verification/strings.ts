import { createLocalizationHelper } from '#ui/strings';

export const { getString } = createLocalizationHelper({
  default: {
    profile_otp_sign_up_title: 'Protect your profile',
    profile_otp_sign_up_description:
      'A one-time code keeps your health data private, even from others on this account. Where should we send it?',
    profile_otp_title: 'Enter your code',
    profile_otp_failed_attempts_signed_out_instructions:
      'To protect your health data, verification is paused for now. Please sign out and try again later.',

    profile_sign_in_error_message: 'Failed to verify your account.\nPlease try again.',
    profile_skip_otp_error_message: "We couldn't skip verification.\nPlease try again.",
    profile_sign_up_invalid_claim_after_locking:
      'Unable to send notification for verification.\nPlease wait 15 minutes and try a different email or phone number.',
  },
});
