import { isYoungerThan, ONE_MINUTE_MS } from '#platform/utilities';

/**
 * How long a proof is valid. That's enough to read the next page, and to try again after a failure.
 */
const LIFETIME_MS = 5 * ONE_MINUTE_MS;

let latest: { personId: string; givenAt: number } | undefined;

/**
 * Remembers who has just proved their identity with a code or a PIN. The pages that need the proof
 * also withdraw it.
 */
export const identityProof = {
  give(personId: string): void {
    latest = { personId, givenAt: Date.now() };
  },
  isGivenBy: (personId: string): boolean =>
    latest?.personId === personId && isYoungerThan(latest.givenAt, LIFETIME_MS),
  withdraw(): void {
    latest = undefined;
  },
};
