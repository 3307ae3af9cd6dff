import { createLogger, describeError } from '#platform/utilities';

import { getKnownProfile, type RivuzeProfile } from './profile';

const log = createLogger('VbcAgeLimit');

/** The scales and statistics begin at this age. */
const MINIMUM_AGE = 18;

/** Whether the person is known to be too young. False if they haven't entered their age. */
export const isUnderAge = (profile?: RivuzeProfile): boolean =>
  (profile?.ageInYears ?? MINIMUM_AGE) < MINIMUM_AGE;

/**
 * Whether a scan would refuse this person. Everything that invites to a scan or explains it checks
 * this first. False while the age isn't known.
 */
export async function isTooYoungForScans(): Promise<boolean> {
  try {
    return isUnderAge(await getKnownProfile());
  } catch (error) {
    log.warn(`Whether somebody may be scanned isn't known: ${describeError(error)}`);
    return false;
  }
}
