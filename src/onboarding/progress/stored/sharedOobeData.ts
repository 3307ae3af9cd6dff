import { Subject } from 'rxjs';
import * as v from 'valibot';

import { parseJson, toError } from '#platform/utilities';

import { onboardingMetricsRecorder, OnboardingPlatformLog as log } from '../telemetry';
import { storedKey } from './storedKey';

export type OobeData = Record<string, unknown>;

const sharedOobeDataKey = 'SharedOobeData';

const StoredData = v.pipe(
  v.unknown(),
  v.check((value) => !Array.isArray(value)),
  v.record(v.string(), v.unknown()),
);

const stored = storedKey(sharedOobeDataKey);
const { recordCounter } = onboardingMetricsRecorder;
let timesCleared = 0;

/** Data that workflows share. It's the same object for the whole run. */
export const sharedOobeData: OobeData = {};
export const sharedOobeDataChanges = new Subject<void>();

/**
 * Changes these fields at once. If they can't be stored, that is logged, and the change stays in
 * memory.
 */
export async function saveOobeData(change: OobeData): Promise<void> {
  Object.assign(sharedOobeData, change);
  sharedOobeDataChanges.next();
  try {
    await stored.write(JSON.stringify(sharedOobeData));
    recordCounter('saveOobeDataToStowage', 'SuccessRate', 1);
  } catch (error) {
    recordCounter('saveOobeDataToStowage', 'SuccessRate', 0);
    log.error(`Error saving shared OOBE data to Stowage: ${toError(error).message}`);
  }
}

/** Adds the stored fields to the data in memory, and replaces those. */
export async function loadOobeData(): Promise<void> {
  const timesClearedBefore = timesCleared;
  const text = await stored.read();
  if (!text || timesCleared !== timesClearedBefore) {
    log.info('No shared onboarding data is stored.');
    return;
  }

  log.info('Loading the stored shared onboarding data into memory.');
  const data = parseJson(text, StoredData);
  recordCounter('deserializeOobeData', 'SuccessRate', data ? 1 : 0);
  if (data) void saveOobeData(data);
  else log.error('Error while deserializing shared oobe data from Stowage: it is no JSON record');
}

export function clearOobeData(): Promise<void> {
  timesCleared += 1;
  for (const field of Object.keys(sharedOobeData)) delete sharedOobeData[field];
  sharedOobeDataChanges.next();
  return stored.remove();
}
