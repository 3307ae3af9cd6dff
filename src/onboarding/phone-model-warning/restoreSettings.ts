import { isIOS } from '#native';
import { logFailure, restoreAlone, WorkflowName } from '#onboarding/progress';
import { executeWithTimeout } from '#platform/utilities';

import { hasEligiblePhone } from './hasEligiblePhone';
import { hasSeenPhoneModelWarning } from './seenFlag';
import { warningDurations } from './warningDurations';

/** A list that can't be had keeps nobody from setting up: it counts as "not listed". */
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
