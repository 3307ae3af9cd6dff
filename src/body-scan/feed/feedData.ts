// What the cards of home and of the hub know of the person, with its metrics.

import { createPersonMemory } from '#platform/authentication';
import {
  applyDecorators,
  successRatePromiseFunction,
  timedPromiseFunction,
} from '#platform/metrics';
import { createLogger, describeError, isYoungerThan, ONE_HOUR_MS } from '#platform/utilities';

import { getRivuzeProfile, promiseWithTimeout, type RivuzeProfile } from '../common';
import { fetchMostRecentScans, forceRefreshStoreFromTelvo } from '../history';

const SERVICE = 'BodyFeed';

export const log = createLogger(SERVICE);

const measured = (method: string) =>
  applyDecorators(SERVICE, method, timedPromiseFunction, successRatePromiseFunction);

export const fetchScansForFeed = measured('fetchScansForFeed')(fetchMostRecentScans);
const fetchProfileForFeed = measured('fetchProfileForFeed')(getRivuzeProfile);

/** For scans that are known already: they stay as they are when the service is slow or fails. */
export async function forceRefreshScansForFeed(limitMs: number): Promise<void> {
  try {
    await promiseWithTimeout(forceRefreshStoreFromTelvo(), limitMs);
  } catch (error) {
    log.error(`Failed to retrieve latest scans from the network due to ${describeError(error)}`);
  }
}

const asked = createPersonMemory<{ at: number; answer?: Promise<RivuzeProfile> }>(() => ({
  at: 0,
}));

/** It only chooses the cards' pictures, so all cards of an hour share one answer. */
export async function fetchProfileIfPossible(): Promise<RivuzeProfile | undefined> {
  const held = asked.get();
  try {
    if (!held.answer || !isYoungerThan(held.at, ONE_HOUR_MS)) {
      held.at = Date.now();
      held.answer = fetchProfileForFeed();
    }
    return await held.answer;
  } catch (error) {
    delete held.answer;
    log.warn(`The cards don't know the profile: ${describeError(error)}`);
    return undefined;
  }
}
