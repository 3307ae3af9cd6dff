import { createLogger, describeError } from '#platform/utilities';

import { getKnownProfile, type RivuzeProfile } from './profile';

const log = createLogger('VbcAgeLimit');

/** The scales and statistics begin there. */
const MINIMUM_AGE = 18;

/** Not who hasn't told their age. */
export const isUnderAge = (profile?: RivuzeProfile): boolean =>
  (profile?.ageInYears ?? MINIMUM_AGE) < MINIMUM_AGE;

/**
 * Whether a scan would refuse this person. Whatever invites to one or explains it asks this first.
 * Nobody is taken for too young while their age can't be had.
 */
export async function isTooYoungForScans(): Promise<boolean> {
  try {
    return isUnderAge(await getKnownProfile());
  } catch (error) {
    log.warn(`Whether somebody may be scanned isn't known: ${describeError(error)}`);
    return false;
  }
}
