import { useRef, useState } from 'react';

import type {
  ClaimVerificationType,
  CodeVerificationState,
  OTPCodeVerificationHandle,
} from './codeVerification';
import { getOTPCodeVerificationInstructions } from './getOTPCodeVerificationInstructions';

/** Connects the three parts of a code page, which each page arranges in its own way. */
export function useCodeEntry(claimVerificationType: ClaimVerificationType | undefined) {
  const ref = useRef<OTPCodeVerificationHandle>(null);
  const [codeVerificationState, setCodeVerificationState] = useState<CodeVerificationState>('IDLE');
  const progress = { claimVerificationType, codeVerificationState };

  return {
    /** The instructions under the title. */
    instructions: getOTPCodeVerificationInstructions(progress),
    /** The props of `OTPCodeVerification`. */
    entryProps: { ...progress, ref, onCodeVerificationStateUpdate: setCodeVerificationState },
    /** The props of `OTPVerificationSubmit`. */
    submitProps: { codeVerificationState, onSubmitPressed: () => ref.current?.onSubmitPressed() },
  };
}
