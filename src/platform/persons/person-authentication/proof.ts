import type { ChallengeResponse, SignInResult } from '#native';

import { UnhandledAuthError } from './errors';

// There is no complete list of the service's answers, so every unknown one counts as a no.

/**
 * Whether the sign-in waits for a code. Only "PrivacyOptOut" means that there was nowhere to send
 * one.
 */
export function hasSentCode({ authType }: SignInResult): boolean {
  return authType !== 'PrivacyOptOut';
}

/** Whether the answer to a sign-in has verified the person. */
export function isProof({ type }: ChallengeResponse): boolean {
  return type === 'ChallengeSuccessful';
}

export function requireProof(response: ChallengeResponse): void {
  if (isProof(response)) return;
  throw new UnhandledAuthError(
    `Expected to receive 'ChallengeSuccessful' responseType, got: ${response.type}`,
  );
}
