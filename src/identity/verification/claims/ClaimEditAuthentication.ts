import { PersonAuthentication, type PrivacyClaimType, type SignInResult } from '#platform/persons';

import { rivuzeAppPersonAuthenticationClientMetricsRecorder } from '../metrics';

const { decorateAsync } = rivuzeAppPersonAuthenticationClientMetricsRecorder;

/** It is the sign-in that sends a code to the new claim. */
async function updateEditAttributesAndSignIn(
  personId: string,
  claimType: PrivacyClaimType,
  encryptedClaim: string,
): Promise<SignInResult> {
  await PersonAuthentication.updateClaimEditAttributes(claimType, encryptedClaim);
  return PersonAuthentication.signIn(personId);
}

/** Adds or changes a claim of the person who is signed in. It takes what `encryptClaim` gives. */
export const ClaimEditAuthentication = {
  initiateClaimEdit: decorateAsync('initiateClaimEdit')(
    (personId: string, claimType: PrivacyClaimType, encryptedClaim: string) => {
      void PersonAuthentication.forceRefreshEncryptedMapAccessToken(personId);
      return updateEditAttributesAndSignIn(personId, claimType, encryptedClaim);
    },
  ),
  /** The right code makes the new claim count. */
  respondToClaimEditChallenge: decorateAsync('respondToClaimEditChallenge')(
    PersonAuthentication.respondToChallenge,
  ),
  resendClaimEditChallenge: decorateAsync('resendClaimEditChallenge')(
    updateEditAttributesAndSignIn,
  ),
};
