import { PcaPersonAuthentication } from '#platform/persons';
import { describeError, Log } from '#platform/utilities';

import { BASE_LOGGING_TAG } from '../constants';

/** Onboarding skips verification on a yes. So the service is asked each time, and doubt is a no. */
export async function getPinSetupCompleted(): Promise<boolean> {
  try {
    return (await PcaPersonAuthentication.getPcaVerificationType()) === 'PCA_PIN_VERIFIED';
  } catch (error) {
    Log.info(BASE_LOGGING_TAG, `The PIN counts as not set up: ${describeError(error)}`);
    return false;
  }
}
