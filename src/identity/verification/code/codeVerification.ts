import type { Ref } from 'react';

import type { ChallengeResponse, IdenzaUser } from '#platform/persons';

export type CodeVerificationState = 'IDLE' | 'VERIFYING' | 'VERIFIED';

/** "SignedOut" while the person is still being set up. */
export type SignInState = 'SignedIn' | 'SignedOut';

/** Where the code was sent. */
export type ClaimVerificationType = 'EMAIL' | 'PHONE' | 'UNKNOWN';

export interface OTPCodeVerificationHandle {
  /** For the page's submit button. */
  onSubmitPressed: () => void;
}

/** They only tell the page what has happened, mostly for its analytics. */
interface NotificationHooks {
  onInvalidCodeHook?: () => void;
  onIncorrectCodeHook?: () => void;
  onHandleIncorrectCodeFinalAttemptHook?: () => void;
  onCodeSessionExpiredHook?: (error: unknown) => void;
  onChallengeUnknownErrorHook?: (error: unknown) => void;
  onNetworkErrorHook?: (error: unknown) => void;

  onDidntReceiveCodePressedHook?: () => void;
  onResendCodeFromExpiredModalHook?: () => void;
  onResendCodeFromDidntReceiveCodeModalHook?: () => void;
  onDismissLastTryModalHook?: () => void;
  onSignOutHook?: () => void;
  onGetHelpFromLastTryModalHook?: () => void;
  onGetHelpFromCodeExpiredModalHook?: () => void;
  onGetHelpFromDidntReceiveCodeModalHook?: () => void;
  onVerifyLaterLastTryModalHook?: () => void;
  onVerifyLaterCodeExpiredModalHook?: () => void;
  onVerifyLaterDidntReceiveCodeModalHook?: () => void;
  onVerifyLaterConfirmedHook?: () => void;
  onDismissVerifyLaterModalHook?: () => void;
}

export interface OTPCodeVerificationProps extends NotificationHooks {
  signInState: SignInState;
  claimVerificationType?: ClaimVerificationType;
  /** The person whose sign-in sends new codes. */
  selectedPersonId: string;
  /** Of the sign-in that sent the first code. Read once: draw the entry when it's there. */
  initialUserSession: IdenzaUser;

  /** The page holds it, and changes it only as it is told. */
  codeVerificationState: CodeVerificationState;
  onCodeVerificationStateUpdate: (state: CodeVerificationState) => void;

  /** Plays the success animation before the page moves on. */
  showSuccessCheckmark?: boolean;
  /** The sheets offer to verify later, in place of help and signing out. */
  allowVerifyLater?: boolean;
  isWaitingVerifyLater?: boolean;

  /** In place of the usual answer, and of the update of the verification type that follows it. */
  respondToChallengeHook?: (session: IdenzaUser, code: string) => Promise<ChallengeResponse>;
  /** In place of the sign-in that sends a new code. */
  sendNewCodeHook?: (personId: string) => Promise<IdenzaUser>;

  /** The page moves on. If it rejects, the next submit calls it again without spending the code. */
  onChallengeSuccessfulHandler: (response: ChallengeResponse) => void | Promise<void>;
  /** The page leaves for its lockout page. */
  onFailedAllChallengeAttemptsHandler: () => void;
  /** After either of these two, the person has to sign up anew. */
  onSignUpExpired?: () => void;
  onChallengeUserNotFoundHook?: () => void;
  onNavigateToHelpPageHandler?: () => void;
  onVerifyLaterHandler?: () => void;

  ref?: Ref<OTPCodeVerificationHandle>;
}
