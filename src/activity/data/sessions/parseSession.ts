/*
 * Turns a session's stored fields into one ActivityWorkoutSession. The strict way in takes a
 * stored session, gives up if it has no summary, and hands its fields to the parser with heart
 * rates switched on. The parser also accepts a partial or absent summary, and wraps the figures
 * with `available`, so a missing one becomes an empty figure and not an exception. Dates that
 * Luxon can't read become null here.
 */
import { DateTime } from 'luxon';

import { DEFAULT_HAS_UNAVAILABLE_FEATURE_STATUS } from '#biometrics/data';
import type { ActivitySessionSummary, StoredSession } from '#biometrics/requests';
import { SessionSubtype, type CreationType } from '#platform/health-data';

import { available, floorRoundedNegativeAndPostiveValues } from '../features';
import type { ActivityWorkoutSession } from './ActivityWorkoutSession';
import { extractActivityHeartRateGraph } from './extractActivityHeartRateGraph';

type Maybe<Value> = Value | null | undefined;
type Quantity = Maybe<{ amount: number }>;

/** Workouts for which the band estimates a distance from steps. */
export const ON_FOOT: readonly Maybe<SessionSubtype>[] = [
  SessionSubtype.Hiking,
  SessionSubtype.Running,
  SessionSubtype.Walking,
];

/**
 * Keeps the fraction, which distance, pace and speed need.
 */
const exact = (quantity: Quantity) => available(quantity?.amount);
/**
 * The `&&` tests the object, not the amount, so an amount of 0 is still rounded and kept as a
 * figure.
 */
const whole = (quantity: Quantity) =>
  available(quantity && floorRoundedNegativeAndPostiveValues(quantity.amount));

/**
 * Luxon by default returns an invalid DateTime instead of throwing. As null, it stops the `&&`
 * chains and null checks further on.
 */
function validOrNull(time: DateTime): DateTime | null {
  return time.isValid ? time : null;
}

/**
 * Reads a session. If the input isn't a whole summary, the figures are empty. Null if it has no
 * start either. Only `verbose` calculates the heart rates.
 */
export function parseActivityWorkoutSessionVerbose(
  verbose: boolean,
  sessionId: string,
  summary: Maybe<Partial<ActivitySessionSummary>>,
  startText: Maybe<string>,
  endText: Maybe<string>,
  version: string,
  sessionSubtype: Maybe<SessionSubtype>,
  creationType: Maybe<CreationType>,
): ActivityWorkoutSession | null {
  const startTime = validOrNull(DateTime.fromISO(startText ?? ''));
  const endTime = validOrNull(DateTime.fromISO(endText ?? ''));
  // A summary is enough without a readable start. The duration is then null.
  if (!summary && !startTime) return null;

  // The duration needs both times: 07:00 to 07:30 gives 1,800,000, and so do swapped times,
  // because the sign is dropped. The offset and the check-in have no parameter, so they get fixed
  // values here.
  return {
    sessionId,
    version,
    startTime,
    endTime,
    localTimeOffset: null,
    durationMilliseconds: startTime && endTime && Math.abs(endTime.diff(startTime).toMillis()),
    sessionSubtype: sessionSubtype ?? null,
    creationType: creationType ?? null,
    labsHealthContentId: summary?.labsHealthContentId ?? null,

    totalDuration: whole(summary?.totalDuration),
    activeTime: whole(summary?.activeTime),
    intenseActivityDuration: whole(summary?.intenseActivityDuration),
    moderateActivityDuration: whole(summary?.moderateActivityDuration),
    lightActivityDuration: whole(summary?.lightActivityDuration),
    activityPause: summary?.activityPause ?? null,

    sessionScore: whole(summary?.sessionScore),
    intenseActivityScore: whole(summary?.intenseActivityScore),
    moderateActivityScore: whole(summary?.moderateActivityScore),
    lightActivityScore: whole(summary?.lightActivityScore),

    steps: whole(summary?.steps),
    calories: whole(summary?.calories),
    hasDistanceBiometrics: ON_FOOT.includes(sessionSubtype),
    distance: exact(summary?.distance),
    pace: exact(summary?.pace),
    speed: exact(summary?.speed),

    maxHeartRate: whole(summary?.maxHeartRate),
    averageHeartRate: whole(summary?.averageHeartRate),
    heartRateGraphData: extractActivityHeartRateGraph(
      verbose ? summary?.heartRateGraph : null,
      startTime,
      endTime,
      summary?.activityPause,
      summary?.maxHeartRate?.amount,
    ),

    workoutsAIMovementsV2: summary?.workoutsAIMovementsV2 ?? null,
    checkInWorkout: DEFAULT_HAS_UNAVAILABLE_FEATURE_STATUS,
  };
}

/** Reads a workout. Null if the session is something else. */
export function extractActivityWorkoutSession(
  stored: Maybe<StoredSession>,
): ActivityWorkoutSession | null {
  // Stricter than the parser, which would accept a missing summary if there is a start.
  if (!stored?.sessionSummary) return null;
  return parseActivityWorkoutSessionVerbose(
    true,
    stored.id,
    stored.sessionSummary,
    stored.startTime,
    stored.endTime,
    stored.version,
    stored.sessionSubtype,
    stored.creationType,
  );
}

/** Reads a birthdate. Null if it's incomplete. */
export function extractActivityWorkoutBirthdate(
  profile: Maybe<Record<'birthYear' | 'birthMonth' | 'birthDay', number | null>>,
): DateTime | null {
  if (!profile?.birthYear || !profile.birthMonth || !profile.birthDay) return null;
  // Three numbers can still form no date, such as 30 February, and that gives null too.
  return validOrNull(DateTime.local(profile.birthYear, profile.birthMonth, profile.birthDay));
}
