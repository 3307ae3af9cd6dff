import * as v from 'valibot';

import type { ActivitySessionOrigin } from '#biometrics/requests';
import { createPersonRecord } from '#platform/authentication';
import { createLogger, describeError } from '#platform/utilities';

import { askBand } from './askBand';
import { resetAccessoryExerciseProfile } from './service/exerciseProfile';
import { getHeldWorkout, isInTraining } from './workouts';

const log = createLogger('LiveWorkoutUpdater');

/** The workouts that have ended on the phone, and may go on on the band. */
const endedWorkouts = createPersonRecord('liveWorkoutsToEndOnBand', v.array(v.string()));

/** The band may have begun the next one meanwhile, whose request is still on its way. */
async function isBandTheirs(ended: readonly string[]): Promise<boolean> {
  const band = await askBand();
  const isNextHeld = () => {
    const held = getHeldWorkout();
    return held !== null && isInTraining(held);
  };
  return !isNextHeld() && (!band || band.state === 'Idle' || ended.includes(band.sessionUUID));
}

/**
 * Takes the band out of the training that has just ended, and out of any that ended while it couldn't
 * be asked. Never rejects: a band that is out of reach is told when it's back. Where the phone can't ask
 * it at all, the phone keeps the news for it.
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
