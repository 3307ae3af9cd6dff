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

/** The workout goes on without it. */
async function tellBand(
  profile: ExerciseProfile,
  errorMetric: string,
  origin: Origin,
): Promise<void> {
  const state = ExerciseProfileTypetoIntState[profile];
  try {
    const band = await getStoredAccessory();
    if (!band) return log.warn('No band is stored that could be told the exercise profile.');

    // A band that is out of reach hears it once it is back.
    const options = { forceUpdate: true, deliverOnReconnect: true };
    const { ExerciseProfile } = FeatureList;
    if (await Connectivity.setIntState(band, ExerciseProfile, state, options)) return;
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
