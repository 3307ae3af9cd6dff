import type { OTPCodeVerificationProps } from '#identity/verification';

import { errorEvent, event } from './events';

/** The code page's events, by the names of the code entry's hooks. */
export const otpAnalytics = {
  onInvalidCodeHook: event('pg_pv__invalid_code'),
  onCodeSessionExpiredHook: event('pg_pv__code_session_expired'),
  onChallengeUnknownErrorHook: errorEvent('pg_pv__challenge_unknown_error'),
  onNetworkErrorHook: event('pg_pv__network_error'),
  onResendCodeFromExpiredModalHook: event('pg_pv__code_expired_resend'),
  onResendCodeFromDidntReceiveCodeModalHook: event('pg_pv__didnt_receive_code_resend'),
  onDidntReceiveCodePressedHook: event('pg_pv__didnt_receive_code'),
  onHandleIncorrectCodeFinalAttemptHook: event('pg_pv__last_try_shown'),
  onDismissLastTryModalHook: event('pg_pv__last_try_dismissed'),
  onSignOutHook: event('pg_pv__sign_out'),
  onGetHelpFromLastTryModalHook: event('pg_pv__last_try_get_help'),
  onGetHelpFromCodeExpiredModalHook: event('pg_pv__code_expired_get_help'),
  onGetHelpFromDidntReceiveCodeModalHook: event('pg_pv__didnt_receive_code_get_help'),
  onVerifyLaterLastTryModalHook: event('pg_pv__last_try_verify_later'),
  onVerifyLaterCodeExpiredModalHook: event('pg_pv__code_expired_verify_later'),
  onVerifyLaterDidntReceiveCodeModalHook: event('pg_pv__didnt_receive_code_verify_later'),
  onVerifyLaterConfirmedHook: event('pg_pv__verify_later_confirmed'),
  onDismissVerifyLaterModalHook: event('pg_pv__verify_later_dismissed'),
} satisfies Partial<OTPCodeVerificationProps>;
