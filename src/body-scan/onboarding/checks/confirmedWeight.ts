import { DateTime } from 'luxon';
import * as v from 'valibot';

import { createPersonRecord } from '#platform/authentication';
import { ONE_DAY_MS } from '#platform/utilities';

import type { RivuzeProfile } from '../../common';

/**
 * The last weight that the person has confirmed. If it hasn't changed, the service keeps the old
 * time of its record.
 */
const confirmedWeight = createPersonRecord(
  'bodyScanWeight',
  v.object({ weightInKg: v.number(), time: v.string() }),
);

export const confirmWeight = (weightInKg: number): Promise<void> =>
  confirmedWeight.write({ weightInKg, time: DateTime.now().toISO() });

/** Whether the next scan uses this weight without asking. */
export async function isWeightConfirmed(weightInKg: number): Promise<boolean> {
  const confirmed = await confirmedWeight.read();
  if (confirmed?.weightInKg !== weightInKg) return false;
  return Date.now() - DateTime.fromISO(confirmed.time).toMillis() < ONE_DAY_MS;
}

/**
 * Adds the weight that the person has entered last, which may still be on its way to the profile.
 */
export async function withConfirmedWeight(profile: RivuzeProfile): Promise<RivuzeProfile> {
  const { weightKilograms, weightLastUpdated } = profile;
  const confirmed = await confirmedWeight.read();
  if (!confirmed) return profile;
  const time = DateTime.fromISO(confirmed.time);
  const isLatest = weightLastUpdated
    ? weightLastUpdated <= time
    : confirmed.weightInKg === weightKilograms;
  return isLatest
    ? { ...profile, weightKilograms: confirmed.weightInKg, weightLastUpdated: time }
    : profile;
}
