/*
 * Picks the instruction text by the kind of address, and gives none once the code is accepted.
 */
import { OtpTexts } from '../strings';
import type { ClaimVerificationType, CodeVerificationState } from './codeVerification';

const INSTRUCTION_MESSAGE_MAP: Record<ClaimVerificationType, string> = {
  EMAIL: OtpTexts.EMAIL_DESCRIPTION,
  PHONE: OtpTexts.NUMBER_DESCRIPTION,
  UNKNOWN: OtpTexts.UNKNOWN_DESCRIPTION,
};

/** The instructions under a code page's title. */
export function getOTPCodeVerificationInstructions({
  claimVerificationType,
  codeVerificationState,
}: {
  claimVerificationType?: ClaimVerificationType;
  codeVerificationState: CodeVerificationState;
}): string | undefined {
  // A missing type gives no text, whereas 'UNKNOWN' has one of its own, for codes whose kind of
  // address can't be named.
  if (codeVerificationState === 'VERIFIED' || !claimVerificationType) return undefined;
  return INSTRUCTION_MESSAGE_MAP[claimVerificationType];
}
