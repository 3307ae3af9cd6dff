import { isIOS } from '#native';
import { logFailure, restoreAlone, WorkflowName } from '#onboarding/progress';
import { executeWithTimeout } from '#platform/utilities';

import { hasEligiblePhone } from './hasEligiblePhone';
import { hasSeenPhoneModelWarning } from './seenFlag';
import { warningDurations } from './warningDurations';

/**
 * Whether to warn. If the list can't be loaded, the phone counts as not listed, so that the set-up
 * can continue.
 */
async function shouldWarn(): Promise<boolean> {
  if (isIOS()) return false;

  const isListed = executeWithTimeout(hasEligiblePhone, warningDurations.configurationLimit).catch(
    logFailure('Reading the list of phone models'),
  );
  return !(await hasSeenPhoneModelWarning()) && (await isListed) === true;
}

export const phoneModelWarningRestoreSettings = [
  restoreAlone(WorkflowName.phoneModelWarning, shouldWarn),
];
