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
async function send(state: number): Promise<boolean> {
  const band = await getStoredAccessory();
  if (!band) {
    log.warn('No band is stored that could be told the exercise profile.');
    return true;
  }
  const options = { forceUpdate: true, deliverOnReconnect: true };
  return Connectivity.setIntState(band, FeatureList.ExerciseProfile, state, options);
}

/**
 * Whether there was an answer. The workout goes on without it. A band that is out of reach hears it
 * once it's back.
 */
async function tellBand(
  profile: ExerciseProfile,
  errorMetric: string,
  origin: Origin,
): Promise<boolean> {
  const state = ExerciseProfileTypetoIntState[profile];
  const tell = () => send(state);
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

/** Tells the band which kind of movement to expect. Never rejects. */
export async function setAccessoryExerciseProfile(
  subtype: SessionSubtype,
  origin: Origin = null,
): Promise<void> {
  const profile = PROFILES[subtype] ?? 'Irregular';
  await tellBand(profile, 'liveWorkoutSetExerciseProfileError', origin);
}

/**
 * Ends whichever workout runs on the band. Answers whether the band has heard it, or will once it's
 * back, and never rejects.
 */
export function resetAccessoryExerciseProfile(origin: Origin): Promise<boolean> {
  return tellBand('Idle', 'liveWorkoutResetExerciseProfileError', origin);
}
