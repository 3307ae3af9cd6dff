// Functions for entering a one-time code.
export type {
  ClaimVerificationType,
  CodeVerificationState,
  OTPCodeVerificationProps,
} from './code/codeVerification';
export { getOTPCodeVerificationInstructions } from './code/getOTPCodeVerificationInstructions';
export { OTPCodeVerification } from './code/OTPCodeVerification';
export { OTPVerificationSubmit } from './code/OTPVerificationSubmit';
export { OTPVerificationSuccess } from './code/OTPVerificationSuccess';
export { useCodeEntry } from './code/useCodeEntry';

// Functions for entering and changing a claim, which is the email address or mobile number for
// codes.
export { ClaimEditAuthentication } from './claims/ClaimEditAuthentication';
export { ClaimInputForm } from './claims/ClaimInputForm';
export { type ClaimValidationResult, getClaimValidator } from './claims/claimValidators';
export { createClaimSubmission } from './claims/createClaimSubmission';
export { DuplicateClaimDetectedBottomSheet } from './claims/DuplicateClaimDetectedBottomSheet';
export { InputVerificationBottomSheet } from './claims/InputVerificationBottomSheet';
export {
  PrivacyClaimInputForm,
  type PrivacyClaimInputFormHandle,
} from './claims/PrivacyClaimInputForm';
export { SubmitClaimForm } from './claims/SubmitClaimForm';

// Functions for the pages around both.
export { ClaimEditChildPage } from './parts/ClaimEditChildPage';
export { CompletePrivacySetupTooltip } from './parts/CompletePrivacySetupTooltip';
export { HourglassPicture } from './parts/HourglassPicture';
export { PageHeader } from './parts/PageHeader';
export { SignedInTooManyAttempts } from './parts/SignedInTooManyAttempts';
export { showSkipPrivacyButton, SkipPrivacyButton } from './parts/SkipPrivacyButton';
export { TextInputWithErrorMessage } from './parts/TextInputWithErrorMessage';
export { otpLocalization } from './strings';

// Functions that report failures. Each flow creates its own, with its own names.
export {
  createErrorMetricsRecording,
  isClientNetworkError,
} from './failures/createErrorMetricsRecording';
export { createNetworkErrorToast } from './failures/createNetworkErrorToast';
