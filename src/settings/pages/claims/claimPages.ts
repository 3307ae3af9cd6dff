import { loadWhenShown, type PageTable } from '#core/manifest';
import type { IdenzaUser } from '#platform/persons';

import type { ClaimType } from './claimConfigs';

declare module '#core/navigation' {
  interface PageParams {
    /** Without a current value the claim is added. */
    ClaimEditPage: { claimType: ClaimType; userName?: string; currentClaimValue?: string };
    /** The session is that of the sign-in which sent the code; the claim is for sending another. */
    ClaimEditVerifyPage: {
      claimType: ClaimType;
      personId: string;
      session: IdenzaUser;
      encryptedClaim: string;
    };
    ClaimEditTooManyAttemptsPage: { claimType: ClaimType };
  }
}

/** Adding or changing the e-mail address or mobile number that one-time codes are sent to. */
export const claimPages = {
  ClaimEditPage: { screen: loadWhenShown(() => import('./ClaimEditPage')) },
  ClaimEditVerifyPage: { screen: loadWhenShown(() => import('./ClaimEditVerifyPage')) },
  ClaimEditTooManyAttemptsPage: {
    screen: loadWhenShown(() => import('./ClaimEditTooManyAttemptsPage')),
    options: { gestureEnabled: false },
  },
} satisfies PageTable;
