import type { PageHandle } from '#core/navigation';
import { sendAppDomainLogEvent } from '#platform/analytics';
import {
  type Person,
  PersonAuthentication,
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

type GoOn = (fromPageName: string, page: PageHandle, person: Person) => Promise<void>;

async function signIn(
  fromPageName: string,
  page: PageHandle,
  person: Person,
  goOnWithoutClaim: GoOn,
): Promise<void> {
  void PersonAuthentication.forceRefreshEncryptedMapAccessToken(person.id);
  const { authType, idenzaUser: session } = await timeout(
    PersonAuthentication.signIn(person.id),
    verificationDurations.signInLimit,
  );
  sendAppDomainLogEvent('pg_pd__sign_in_user_found');

  if (authType === 'PrivacyOptOut') return goOnWithoutClaim(fromPageName, page, person);
  // Who has a claim must prove it: verifying later would open their profile to anybody.
  const code = { person, session, sentTo: 'UNKNOWN', allowVerifyLater: false } as const;
  return goToCodePage(fromPageName, page, code);
}

/**
 * Leads to the code page or the lockout, as the identity pool knows the person. Who has no claim
 * proves nothing yet: they sign up, or set a PIN if the application uses one. When it rejects, the
 * person has been told already.
 */
export const initiatePrivacyVerification = asStepOperation(
  METHOD,
  async (fromPageName: string, page: PageHandle, person: Person, usesPin = false) => {
    const goOnWithoutClaim = usesPin ? goToPinSetup : goToSignUp;
    recorder.startLatencyTimer(METHOD);
    try {
      await signIn(fromPageName, page, person, goOnWithoutClaim);
    } catch (error) {
      handleErrorMetricsRecording(METHOD, error, isUserNotFound);
      if (isUserNotFound(error)) {
        sendAppDomainLogEvent('pg_pd__sign_in_user_not_found');
        await goOnWithoutClaim(fromPageName, page, person);
      } else if (error instanceof UserSignUpExpiredException) {
        sendAppDomainLogEvent('pg_pd__user_sign_up_expired_error');
        await goOnWithoutClaim(fromPageName, page, person);
      } else {
        await handleStepFailure('initiatePrivacyVerification', error, fromPageName, page);
      }
    } finally {
      recorder.stopTimerAndRecordForegroundOnlyLatency(METHOD);
    }
  },
);
