import type { ActivitySessionOrigin } from '#biometrics/requests';
import { Connectivity, FeatureList, getStoredAccessory } from '#connectivity/accessory';
import { recordMetricWithActivityOrigin } from '#live-workout/heart-rate';
import type { SessionSubtype } from '#platform/health-data';
import { createLogger, describeError } from '#platform/utilities';

type Origin = ActivitySessionOrigin | null;

const log = createLogger('LiveWorkoutAccessoryUpdates');

/** The kinds of movement that the band knows. */
const ExerciseProfileTypetoIntState = {
  Idle: 0,
  Strength: 1,
  Irregular: 2,
  LowCadence: 3,
  OutdoorCycling: 4,
};

type ExerciseProfile = keyof typeof ExerciseProfileTypetoIntState;

/** All others are irregular: the band then expects anything. */
const PROFILES: Partial<Record<SessionSubtype, ExerciseProfile>> = {
  Barre: 'Strength',
  FunctionalFitness: 'Strength',
  Gymnastics: 'Strength',
  Pilates: 'Strength',
  Weightlifting: 'Strength',

  CrossCountrySki: 'LowCadence',
  Elliptical: 'LowCadence',
  Golf: 'LowCadence',
  Hiking: 'LowCadence',
  Kayaking: 'LowCadence',
  Meditation: 'LowCadence',
  Paddleboarding: 'LowCadence',
  Rowing: 'LowCadence',
  Stairmaster: 'LowCadence',
  Stretching: 'LowCadence',
  Walking: 'LowCadence',
  Yoga: 'LowCadence',

  Cycling: 'OutdoorCycling',
  MountainBiking: 'OutdoorCycling',
};

/** Whether it was accepted, or there is none to tell. */
async function send(state: number, deliverOnReconnect: boolean): Promise<boolean> {
  const band = await getStoredAccessory();
  if (!band) {
    log.warn('No band is stored that could be told the exercise profile.');
    return true;
  }
  const options = { forceUpdate: true, deliverOnReconnect };
  return Connectivity.setIntState(band, FeatureList.ExerciseProfile, state, options);
}

/** Whether there was an answer. The workout goes on without it. */
async function tellBand(
  profile: ExerciseProfile,
  deliverOnReconnect: boolean,
  errorMetric: string,
  origin: Origin,
): Promise<boolean> {
  const state = ExerciseProfileTypetoIntState[profile];
  const tell = () => send(state, deliverOnReconnect);
  let isAnswered = false;
  try {
    // Once more after a passing error: the band would stay in training after the workout.
    const isAccepted = await tell().catch(tell);
    if (isAccepted) return true;
    isAnswered = true;
    log.info(`The band doesn't accept the exercise profile ${state}.`);
  } catch (error) {
    log.error(`Unable to set the exercise profile ${state}: ${describeError(error)}`);
  }
  recordMetricWithActivityOrigin(origin, [errorMetric], 'Count', 1);
  return isAnswered;
}

/**
 * Tells the band which kind of movement to expect, once it's back if it is out of reach. Never
 * rejects.
 */
export async function setAccessoryExerciseProfile(
  subtype: SessionSubtype,
  origin: Origin = null,
): Promise<void> {
  const profile = PROFILES[subtype] ?? 'Irregular';
  await tellBand(profile, true, 'liveWorkoutSetExerciseProfileError', origin);
}

/**
 * Ends whichever workout runs on the band, so it never waits for one that is out of reach. Answers
 * whether the band has heard it, and never rejects.
 */
export function resetAccessoryExerciseProfile(origin: Origin): Promise<boolean> {
  return tellBand('Idle', false, 'liveWorkoutResetExerciseProfileError', origin);
}
