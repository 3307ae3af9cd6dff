import type { PageHandle } from '#core/navigation';
import { hasPin } from '#identity/privacy-common';
import { sendAppDomainLogEvent } from '#platform/analytics';
import {
  askAsCurrentPerson,
  hasSentCode,
  type IdenzaUser,
  type Person,
  PersonAuthentication,
  signInPastExpiredSignUp,
  UserNotFoundException,
  UserSignUpExpiredException,
} from '#platform/persons';
import { timeout } from '#platform/utilities';

import { verificationDurations } from '../durations';
import {
  asStepOperation,
  handleErrorMetricsRecording,
  identityPrivacyMetricRecorder as recorder,
} from '../telemetry/metrics';
import { handleStepFailure } from './handleStepFailure';
import { goToCodePage, goToPinSetup, goToSignUp } from './moves';

const METHOD = 'InitiatePrivacy';

const isUserNotFound = (error: unknown) => error instanceof UserNotFoundException;

/**
 * Continues for a person without an address or number. This needs a session, as only that shows
 * whether they have a PIN, and only while they are the current person.
 */
async function goOnWithoutClaim(
  fromPageName: string,
  page: PageHandle,
  person: Person,
  optedOut: IdenzaUser,
): Promise<void> {
  await PersonAuthentication.respondToChallengePrivacyOptOut(optedOut);
  // If home shows by now, it belongs to the person who was current before.
  if (!page.isFocused()) return;
  // People with a PIN must not get to the sign-up page, where a stranger could register an address
  // and pretend to be them.
  const goOn = (await askAsCurrentPerson(person.id, hasPin)) ? goToPinSetup : goToSignUp;
  await goOn(fromPageName, page, person);
}

async function signIn(
  fromPageName: string,
  page: PageHandle,
  person: Person,
  usesPin?: boolean,
): Promise<void> {
  void PersonAuthentication.forceRefreshEncryptedMapAccessToken(person.id);
  const result = await timeout(
    signInPastExpiredSignUp(person.id, () =>
      sendAppDomainLogEvent('pg_pd__user_sign_up_expired_error'),
    ),
    verificationDurations.signInLimit,
  );
  sendAppDomainLogEvent('pg_pd__sign_in_user_found');

  const session = result.idenzaUser;
  if (!hasSentCode(result)) {
    return usesPin
      ? goToPinSetup(fromPageName, page)
      : goOnWithoutClaim(fromPageName, page, person, session);
  }
  // The code can't be postponed, as that would open the person's profile to anybody.
  const code = { person, session, sentTo: 'UNKNOWN', allowVerifyLater: false } as const;
  return goToCodePage(fromPageName, page, code);
}

/**
 * Starts the verification: opens the code page, or the lockout page if the identity pool says so.
 * People without an address or number are asked for their PIN. If they have none either, they sign
 * up, or set a PIN if the application uses it. If this rejects, the person has already been told.
 */
export const initiatePrivacyVerification = asStepOperation(
  METHOD,
  async (fromPageName: string, page: PageHandle, person: Person, usesPin?: boolean) => {
    const goOnAsNewcomer = usesPin ? goToPinSetup : goToSignUp;
    recorder.startLatencyTimer(METHOD);
    try {
      await signIn(fromPageName, page, person, usesPin);
    } catch (error) {
      handleErrorMetricsRecording(METHOD, error, isUserNotFound);
      if (isUserNotFound(error)) {
        sendAppDomainLogEvent('pg_pd__sign_in_user_not_found');
        await goOnAsNewcomer(fromPageName, page, person);
      } else if (error instanceof UserSignUpExpiredException) {
        await goOnAsNewcomer(fromPageName, page, person);
      } else {
        await handleStepFailure('initiatePrivacyVerification', error, fromPageName, page);
      }
    } finally {
      recorder.stopTimerAndRecordForegroundOnlyLatency(METHOD);
    }
  },
);
