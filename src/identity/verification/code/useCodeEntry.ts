import { useRef, useState } from 'react';

import type {
  ClaimVerificationType,
  CodeVerificationState,
  OTPCodeVerificationHandle,
} from './codeVerification';
import { getOTPCodeVerificationInstructions } from './getOTPCodeVerificationInstructions';

/** Joins the three parts of a code page, which each page lays out in its own way. */
export function useCodeEntry(claimVerificationType: ClaimVerificationType | undefined) {
  const ref = useRef<OTPCodeVerificationHandle>(null);
  const [codeVerificationState, setCodeVerificationState] = useState<CodeVerificationState>('IDLE');
  const progress = { claimVerificationType, codeVerificationState };

  return {
    /** The line under the title. */
    instructions: getOTPCodeVerificationInstructions(progress),
    /** For `OTPCodeVerification`. */
    entryProps: { ...progress, ref, onCodeVerificationStateUpdate: setCodeVerificationState },
    /** For `OTPVerificationSubmit`. */
    submitProps: { codeVerificationState, onSubmitPressed: () => ref.current?.onSubmitPressed() },
  };
}
