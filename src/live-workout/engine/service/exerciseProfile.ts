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

/** All other kinds are irregular, so the band expects any movement. */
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

/** Sends the profile. Returns whether the band has accepted it, or there is no band. */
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
 * Returns whether the band has answered. The workout continues without an answer, and a band that
 * is out of reach is told later.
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
    // This tries a second time, as the band would otherwise stay in training after the workout.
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
 * Ends any workout on the band. Resolves to whether the band knows, or will know once it's back.
 * Never rejects.
 */
export function resetAccessoryExerciseProfile(origin: Origin): Promise<boolean> {
  return tellBand('Idle', 'liveWorkoutResetExerciseProfileError', origin);
}
