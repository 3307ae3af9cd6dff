// Gives the cards of home and the hub what is known of the person, and measures how.

import {
  applyDecorators,
  successRatePromiseFunction,
  timedPromiseFunction,
} from '#platform/metrics';
import { createLogger, describeError } from '#platform/utilities';

import { getKnownProfile, promiseWithTimeout, type RivuzeProfile } from '../common';
import { fetchMostRecentScans, forceRefreshStoreFromTelvo } from '../history';

const SERVICE = 'BodyFeed';

export const log = createLogger(SERVICE);

const measured = (method: string) =>
  applyDecorators(SERVICE, method, timedPromiseFunction, successRatePromiseFunction);

export const fetchScansForFeed = measured('fetchScansForFeed')(fetchMostRecentScans);
const fetchProfileForFeed = measured('fetchProfileForFeed')(getKnownProfile);

/** Refreshes known scans. If the service is slow or fails, they stay as they are. */
export async function forceRefreshScansForFeed(limitMs: number): Promise<void> {
  try {
    await promiseWithTimeout(forceRefreshStoreFromTelvo(), limitMs);
  } catch (error) {
    log.error(`Failed to retrieve latest scans from the network due to ${describeError(error)}`);
  }
}

/** Gives the profile. Undefined if neither the phone nor the service knows it. */
export async function fetchProfileIfPossible(): Promise<RivuzeProfile | undefined> {
  try {
    return await fetchProfileForFeed();
  } catch (error) {
    log.warn(`The cards don't know the profile: ${describeError(error)}`);
    return undefined;
  }
}
