import { PcaPersonAuthentication } from '#platform/persons';
import { describeError, Log } from '#platform/utilities';

import { BASE_LOGGING_TAG } from '../constants';

/**
 * Whether the person has set up a PIN. The service is asked each time, and a failure means no, as
 * onboarding skips the verification if it's true.
 */
export async function getPinSetupCompleted(): Promise<boolean> {
  try {
    return (await PcaPersonAuthentication.getPcaVerificationType()) === 'PCA_PIN_VERIFIED';
  } catch (error) {
    Log.info(BASE_LOGGING_TAG, `The PIN counts as not set up: ${describeError(error)}`);
    return false;
  }
}
