import type { ChallengeResponse, SignInResult } from '#native';

import { UnhandledAuthError } from './errors';

// Nobody lists the texts that the service may answer. Whatever isn't known to be a yes is a no.

/** Whether the sign-in waits for a code. "PrivacyOptOut" alone says that there was nowhere to send one. */
export function hasSentCode({ authType }: SignInResult): boolean {
  return authType !== 'PrivacyOptOut';
}

/** Whether the answer to a sign-in has proved who the person is. */
export function isProof({ type }: ChallengeResponse): boolean {
  return type === 'ChallengeSuccessful';
}

export function requireProof(response: ChallengeResponse): void {
  if (isProof(response)) return;
  throw new UnhandledAuthError(
    `Expected to receive 'ChallengeSuccessful' responseType, got: ${response.type}`,
  );
}
