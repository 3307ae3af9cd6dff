import type { PageHandle } from '#core/navigation';
import { sendAppDomainLogEvent } from '#platform/analytics';
import {
  hasSentCode,
  type Person,
  PersonAuthentication,
  type SignInResult,
  UserNotFoundException,
} from '#platform/persons';
import { sleep } from '#platform/utilities';

import { verificationDurations } from '../durations';
import {
  asStepOperation,
  handleErrorMetricsRecording,
  identityPrivacyMetricRecorder as recorder,
} from '../telemetry/metrics';
import { completeWithoutDebounce } from './completePrivacyVerification';
import { handleStepFailure } from './handleStepFailure';

const METHOD = 'SkipPrivacy';

async function signInWithRetryIfUserNotFound(personId: string): Promise<SignInResult> {
  try {
    return await PersonAuthentication.signIn(personId);
  } catch (error) {
    if (!(error instanceof UserNotFoundException)) throw error;
    sendAppDomainLogEvent('privacy_skip_otp_user_not_found_retry');
    await sleep(verificationDurations.signInRetryWait);
    return PersonAuthentication.signIn(personId);
  }
}

async function optOut(personId: string): Promise<void> {
  await PersonAuthentication.signUpPrivacyOptOut(personId);

  const result = await signInWithRetryIfUserNotFound(personId);
  if (hasSentCode(result)) {
    throw new Error(`Expected to receive 'PrivacyOptOut' authType, got: ${result.authType}`);
  }
  await PersonAuthentication.respondToChallengePrivacyOptOut(result.idenzaUser);
}

/**
 * Signs the person up and in without an address or number. If this rejects, they have already been
 * told.
 */
export const skipPrivacyVerification = asStepOperation(
  METHOD,
  async (fromPageName: string, page: PageHandle, person: Person) => {
    recorder.startLatencyTimer(METHOD);
    try {
      await optOut(person.id);
      await completeWithoutDebounce(fromPageName, page, person);
    } catch (error) {
      handleErrorMetricsRecording(METHOD, error);
      await handleStepFailure('skipPrivacyVerification', error, fromPageName, page);
    } finally {
      recorder.stopTimerAndRecordForegroundOnlyLatency(METHOD);
    }
  },
);
