// Entering a one-time code.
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

// Entering and changing a claim: the e-mail address or mobile number that codes are sent to.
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

// For the pages around both.
export { ClaimEditChildPage } from './parts/ClaimEditChildPage';
export { CompletePrivacySetupTooltip } from './parts/CompletePrivacySetupTooltip';
export { HourglassPicture } from './parts/HourglassPicture';
export { PageHeader } from './parts/PageHeader';
export { SignedInTooManyAttempts } from './parts/SignedInTooManyAttempts';
export { showSkipPrivacyButton, SkipPrivacyButton } from './parts/SkipPrivacyButton';
export { TextInputWithErrorMessage } from './parts/TextInputWithErrorMessage';
export { otpLocalization } from './strings';

// Each flow reports failures under names of its own, and binds these two makers to them.
export {
  createErrorMetricsRecording,
  isClientNetworkError,
} from './failures/createErrorMetricsRecording';
export { createNetworkErrorToast } from './failures/createNetworkErrorToast';
