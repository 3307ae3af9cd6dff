import * as v from 'valibot';

import type { ActivitySessionOrigin } from '#biometrics/requests';
import { createPersonRecord } from '#platform/authentication';
import { createLogger, describeError } from '#platform/utilities';

import { askBand } from './askBand';
import { resetAccessoryExerciseProfile } from './service/exerciseProfile';
import { getHeldWorkout, isInTraining } from './workouts';

const log = createLogger('LiveWorkoutUpdater');

/** Workouts that have ended on the phone, but may still be running on the band. */
const endedWorkouts = createPersonRecord('liveWorkoutsToEndOnBand', v.array(v.string()));

/**
 * Whether the band's workout is one of those that have ended. It may have begun the next one, whose
 * request is still on its way.
 */
async function isBandTheirs(ended: readonly string[]): Promise<boolean> {
  const band = await askBand();
  const isNextHeld = () => {
    const held = getHeldWorkout();
    return held !== null && isInTraining(held);
  };
  return !isNextHeld() && (!band || band.state === 'Idle' || ended.includes(band.sessionUUID));
}

/**
 * Ends the training on the band, for this workout and for those that ended while the band couldn't
 * be reached. Never rejects: if the band is out of reach, it's told later. If the phone can't ask
 * the band, it keeps the workout's id until it can.
 */
export async function endOnBand(
  sessionID?: string,
  origin: ActivitySessionOrigin | null = null,
): Promise<void> {
  const ended = [...((await endedWorkouts.read()) ?? []), ...(sessionID ? [sessionID] : [])];
  if (ended.length === 0) return;
  if (sessionID) await endedWorkouts.write(ended);

  try {
    if (!(await isBandTheirs(ended))) return;
    if (await resetAccessoryExerciseProfile(origin)) await endedWorkouts.write([]);
  } catch (error) {
    log.info(`The band hears later that ${ended.join()} has ended: ${describeError(error)}`);
  }
}
