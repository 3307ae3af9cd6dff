import * as v from 'valibot';

import { getStoredAccessory } from '#connectivity/accessory';
import { BivoModule } from '#native';
import { createCustomError, ONE_SECOND_MS, timeout } from '#platform/utilities';

import { liveWorkoutDurations } from './durations';
import { LiveWorkoutTimeSchema } from './stored/times';

const SilentBandError = createCustomError('SilentBandError');

/** What the band says about its workout. "Idle" describes the last one that ended. */
const BandWorkoutSchema = v.object({
  sessionUUID: v.pipe(v.string(), v.toLowerCase()),
  state: v.picklist(['Active', 'Paused', 'Idle']),
  sequenceID: v.pipe(v.string(), v.digits()),
  /** The active time in seconds, without the pauses. */
  sessionActiveDuration: v.number(),
  sessionStartTimestamp: LiveWorkoutTimeSchema,
  /** The time of the latest start, pause, resume or stop. */
  sessionEventTimestamp: LiveWorkoutTimeSchema,
});
export type BandWorkout = v.InferOutput<typeof BandWorkoutSchema>;

/**
 * Asks the band which workout it runs. Null if it never had one, no band is stored, or this phone
 * can't ask. Rejects if the band doesn't answer. The length of an active workout is calculated up
 * to its latest event.
 */
export async function askBand(): Promise<BandWorkout | null> {
  const band = await getStoredAccessory();
  const askedAt = Date.now();
  const question = band && BivoModule.getAccessoryFitnessSessionState?.(band);
  if (!question) return null;

  const { errorCode, fitnessSession } = await timeout(question, liveWorkoutDurations.waitForBand);
  if (errorCode) throw new SilentBandError(errorCode);
  if (!fitnessSession) return null;

  const workout = v.parse(BandWorkoutSchema, fitnessSession);
  const { state, sessionActiveDuration, sessionEventTimestamp } = workout;
  // The phone may have slept before the answer arrived.
  const since =
    state === 'Active' ? (askedAt - Date.parse(sessionEventTimestamp)) / ONE_SECOND_MS : 0;
  return { ...workout, sessionActiveDuration: Math.max(0, sessionActiveDuration - since) };
}
