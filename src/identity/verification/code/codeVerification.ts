import type { Ref } from 'react';

import type { ChallengeResponse, IdenzaUser } from '#platform/persons';

export type CodeVerificationState = 'IDLE' | 'VERIFYING' | 'VERIFIED';

/** Whether the person is signed in. It's "SignedOut" during their set-up. */
export type SignInState = 'SignedIn' | 'SignedOut';

/** The type of address to which the code was sent. */
export type ClaimVerificationType = 'EMAIL' | 'PHONE' | 'UNKNOWN';

export interface OTPCodeVerificationHandle {
  /** Submits the code. The page's button calls this. */
  onSubmitPressed: () => void;
}

/** Hooks that only inform the page, mostly for its analytics. */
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
  /** The person who is signed in again to send a new code. */
  selectedPersonId: string;
  /**
   * The session of the sign-in that sent the first code. It's only read once, so draw the entry
   * when it's there.
   */
  initialUserSession: IdenzaUser;

  /**
   * The state of the code entry. The page stores it, and only changes it in
   * `onCodeVerificationStateUpdate`.
   */
  codeVerificationState: CodeVerificationState;
  onCodeVerificationStateUpdate: (state: CodeVerificationState) => void;

  /** Whether the success animation plays before the page closes. */
  showSuccessCheckmark?: boolean;
  /** Whether the sheets offer to verify later, instead of help and signing out. */
  allowVerifyLater?: boolean;
  isWaitingVerifyLater?: boolean;

  /** Replaces the usual answer, and the update of the verification type that follows it. */
  respondToChallengeHook?: (session: IdenzaUser, code: string) => Promise<ChallengeResponse>;
  /** Replaces the sign-in that sends a new code. */
  sendNewCodeHook?: (personId: string) => Promise<IdenzaUser>;

  /** Opens the next page. If it rejects, the next submit calls it again without using the code. */
  onChallengeSuccessfulHandler: (response: ChallengeResponse) => void | Promise<void>;
  /** Opens the lockout page. */
  onFailedAllChallengeAttemptsHandler: () => void;
  /** After either of the next two, the person has to sign up again. */
  onSignUpExpired?: () => void;
  onChallengeUserNotFoundHook?: () => void;
  onNavigateToHelpPageHandler?: () => void;
  onVerifyLaterHandler?: () => void;

  ref?: Ref<OTPCodeVerificationHandle>;
}
