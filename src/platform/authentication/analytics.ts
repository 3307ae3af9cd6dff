import { platformLogEvent } from '#platform/analytics';

/**
 * Logs a sign-in or sign-out. `errorCode` is the code or name of the failure, and undefined for a
 * success.
 */
function logOutcome(name: string, errorCode: string | undefined, tokenType?: string): void {
  void platformLogEvent(name, { tokenType, errorCode, success: String(errorCode === undefined) });
}

export function logAuthModuleLogInEvent(errorCode?: string): void {
  logOutcome('auth_log_in', errorCode);
}

export function logAuthModuleLogOutEvent(errorCode?: string): void {
  logOutcome('auth_log_out', errorCode);
}

export function logCacheTokenEvent(tokenType: string, errorCode?: string): void {
  logOutcome('auth_cache_token', errorCode, tokenType);
}

export function logTokenCacheInvalidationRequest(): void {
  void platformLogEvent('auth_token_cache_invalidation_request');
}

export function logTokenCacheInvalidated(tokenType: string): void {
  void platformLogEvent('auth_token_cache_invalidated', { tokenType });
}
