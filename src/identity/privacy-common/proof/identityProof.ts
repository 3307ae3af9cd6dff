import { isYoungerThan, ONE_MINUTE_MS } from '#platform/utilities';

/** Long enough to read the page that the proof leads to, and to try again after a failure. */
const LIFETIME_MS = 5 * ONE_MINUTE_MS;

let latest: { personId: string; givenAt: number } | undefined;

/** Who has just proved who they are, with a code or a PIN. The pages that ask for it withdraw it. */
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
