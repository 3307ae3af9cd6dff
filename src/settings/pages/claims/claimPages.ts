import { loadWhenShown, type PageTable } from '#core/manifest';
import type { IdenzaUser } from '#platform/persons';

import type { ClaimType } from './claimConfigs';

declare module '#core/navigation' {
  interface PageParams {
    /** The page that changes a claim. Without a current value, it adds one. */
    ClaimEditPage: { claimType: ClaimType; userName?: string; currentClaimValue?: string };
    /**
     * The page that asks for the code. The session is from the sign-in that has sent it. The claim
     * is needed to send another one.
     */
    ClaimEditVerifyPage: {
      claimType: ClaimType;
      personId: string;
      session: IdenzaUser;
      encryptedClaim: string;
    };
    ClaimEditTooManyAttemptsPage: { claimType: ClaimType };
  }
}

/**
 * Pages for adding or changing the email address or mobile number to which one-time codes are sent.
 */
export const claimPages = {
  ClaimEditPage: { screen: loadWhenShown(() => import('./ClaimEditPage')) },
  ClaimEditVerifyPage: { screen: loadWhenShown(() => import('./ClaimEditVerifyPage')) },
  ClaimEditTooManyAttemptsPage: {
    screen: loadWhenShown(() => import('./ClaimEditTooManyAttemptsPage')),
    options: { gestureEnabled: false },
  },
} satisfies PageTable;
