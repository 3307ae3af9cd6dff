import { PersonAuthentication, type PrivacyClaimType, type SignInResult } from '#platform/persons';

import { rivuzeAppPersonAuthenticationClientMetricsRecorder } from '../metrics';

const { decorateAsync } = rivuzeAppPersonAuthenticationClientMetricsRecorder;

/** Changes the claim and signs the person in, which sends a code to the new claim. */
async function updateEditAttributesAndSignIn(
  personId: string,
  claimType: PrivacyClaimType,
  encryptedClaim: string,
): Promise<SignInResult> {
  await PersonAuthentication.updateClaimEditAttributes(claimType, encryptedClaim);
  return PersonAuthentication.signIn(personId);
}

/** Adds or changes a claim of the person who is signed in. Pass the result of `encryptClaim`. */
export const ClaimEditAuthentication = {
  initiateClaimEdit: decorateAsync('initiateClaimEdit')(
    (personId: string, claimType: PrivacyClaimType, encryptedClaim: string) => {
      void PersonAuthentication.forceRefreshEncryptedMapAccessToken(personId);
      return updateEditAttributesAndSignIn(personId, claimType, encryptedClaim);
    },
  ),
  /** Sends the code. If it's right, the new claim is used. */
  respondToClaimEditChallenge: decorateAsync('respondToClaimEditChallenge')(
    PersonAuthentication.respondToChallenge,
  ),
  resendClaimEditChallenge: decorateAsync('resendClaimEditChallenge')(
    updateEditAttributesAndSignIn,
  ),
};
