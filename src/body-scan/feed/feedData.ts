// What the cards of home and of the hub know of the person, with its metrics.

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

/** For scans that are known already: they stay as they are when the service is slow or fails. */
export async function forceRefreshScansForFeed(limitMs: number): Promise<void> {
  try {
    await promiseWithTimeout(forceRefreshStoreFromTelvo(), limitMs);
  } catch (error) {
    log.error(`Failed to retrieve latest scans from the network due to ${describeError(error)}`);
  }
}

/** Undefined when neither phone nor service can tell. */
export async function fetchProfileIfPossible(): Promise<RivuzeProfile | undefined> {
  try {
    return await fetchProfileForFeed();
  } catch (error) {
    log.warn(`The cards don't know the profile: ${describeError(error)}`);
    return undefined;
  }
}
