import * as v from 'valibot';

import { getStoredAccessory } from '#connectivity/accessory';
import { BivoModule } from '#native';
import { createCustomError, ONE_SECOND_MS, timeout } from '#platform/utilities';

import { liveWorkoutDurations } from './durations';
import { LiveWorkoutTimeSchema } from './stored/times';

const SilentBandError = createCustomError('SilentBandError');

/** The band's own view. "Idle" tells of the workout that has ended last. */
const BandWorkoutSchema = v.object({
  sessionUUID: v.string(),
  state: v.picklist(['Active', 'Paused', 'Idle']),
  sequenceID: v.pipe(v.string(), v.digits()),
  /** In seconds, without the pauses. */
  sessionActiveDuration: v.number(),
  sessionStartTimestamp: LiveWorkoutTimeSchema,
  /** Of the latest start, pause, resume or stop. */
  sessionEventTimestamp: LiveWorkoutTimeSchema,
});
export type BandWorkout = v.InferOutput<typeof BandWorkoutSchema>;

/**
 * Which workout runs on the band. Null if it never had one, none is stored, or this phone can't ask.
 * Rejects if the band doesn't say. The duration of an active one is brought to its latest event.
 */
export async function askBand(): Promise<BandWorkout | null> {
  const band = await getStoredAccessory();
  const askedAt = Date.now();
  const question = band && BivoModule.getAccessoryFitnessSessionState?.(band);
  if (!question) return null;

  const { errorCode, fitnessSession } = await timeout(question, liveWorkoutDurations.waitForBand);
  if (errorCode !== null) throw new SilentBandError(errorCode);
  if (!fitnessSession) return null;

  const workout = v.parse(BandWorkoutSchema, fitnessSession);
  const { state, sessionActiveDuration, sessionEventTimestamp } = workout;
  // The phone may have slept before it heard the answer.
  const since =
    state === 'Active' ? (askedAt - Date.parse(sessionEventTimestamp)) / ONE_SECOND_MS : 0;
  return { ...workout, sessionActiveDuration: Math.max(0, sessionActiveDuration - since) };
}
