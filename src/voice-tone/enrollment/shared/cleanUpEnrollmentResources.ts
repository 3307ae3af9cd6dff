import { createLogger, describeError, TimeoutError } from '#platform/utilities';

import {
  recordEnrollmentFailureMetric,
  recordEnrollmentSuccessMetric,
  resetEnrollment,
  stopEnrollingVoice,
  stopEnrollingVoiceForAccessoryWithTimeout,
} from '../../data/profile';
import { count } from './reports';

const log = createLogger('EnrollmentErrorHandling');

const STEPS = {
  stopEnrollingVoiceForAccessory: {
    metric: 'StopEnrollingVoiceForAccessoryDuringCleanUp',
    execute: stopEnrollingVoiceForAccessoryWithTimeout,
  },
  stopEnrollingVoice: { metric: 'StopEnrollingVoiceDuringCleanUp', execute: stopEnrollingVoice },
  resetEnrollment: { metric: 'ResetEnrollmentDuringCleanUp', execute: resetEnrollment },
};

/** Ends listening for an enrollment, and deletes its recordings. It never fails. */
export async function cleanUpEnrollmentResources(): Promise<void> {
  log.info(`Cleaning up enrollment resources - calling ${Object.keys(STEPS).join(', ')}...`);
  // The steps run at the same time, so that the phone needn't wait for a band that is out of reach.
  await Promise.all(
    Object.entries(STEPS).map(async ([name, { metric, execute }]) => {
      try {
        await execute();
        recordEnrollmentSuccessMetric(metric);
      } catch (error) {
        if (error instanceof TimeoutError) count('StopEnrollingVoiceForAccessoryTimeOut');
        log.error(`Error thrown while calling ${name}. error message: ${describeError(error)}`);
        recordEnrollmentFailureMetric(metric);
      }
    }),
  );
}
