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
  // A band that is out of reach hears it once it is back.
  const options = { forceUpdate: true, deliverOnReconnect: true };
  return Connectivity.setIntState(band, FeatureList.ExerciseProfile, state, options);
}

/** The workout goes on without it. */
async function tellBand(
  profile: ExerciseProfile,
  errorMetric: string,
  origin: Origin,
): Promise<void> {
  const state = ExerciseProfileTypetoIntState[profile];
  try {
    // Once more after a passing error: the band would stay in training after the workout.
    if (await send(state).catch(() => send(state))) return;
    log.info(`The band doesn't accept the exercise profile ${state}.`);
  } catch (error) {
    log.error(`Unable to set the exercise profile ${state}: ${describeError(error)}`);
  }
  recordMetricWithActivityOrigin(origin, [errorMetric], 'Count', 1);
}

/** Tells the band which kind of movement to expect. Never rejects. */
export function setAccessoryExerciseProfile(subtype: SessionSubtype, origin: Origin = null) {
  return tellBand(PROFILES[subtype] ?? 'Irregular', 'liveWorkoutSetExerciseProfileError', origin);
}

export function resetAccessoryExerciseProfile(origin: Origin) {
  return tellBand('Idle', 'liveWorkoutResetExerciseProfileError', origin);
}
