/*
 * Turns a session's subtype into a localized workout name, and a start time into words for the
 * time of day. The names build on one another: the sentence form lowers the activity name, which
 * is the carousel name except for baseball and softball. A subtype that is missing, unknown or no
 * workout gets a text for "Other" instead of failing.
 */
import type { DateTime } from 'luxon';

import { activityLocalization } from '#activity/strings';
import { SessionSubtype } from '#platform/health-data';

type Subtype = SessionSubtype | null | undefined;

const { getString } = activityLocalization;

/** Sessions that aren't workouts, such as sleep. */
const NO_WORKOUTS = [
  'PrimarySleep',
  'SleepSessionInput',
  'VbmAutoDutyCycle',
  'VbmLive',
  'VbmManual',
  'ZnCorrective',
  'ZnEvaluation',
] as const satisfies SessionSubtype[];

type WorkoutSubtype = Exclude<SessionSubtype, (typeof NO_WORKOUTS)[number]>;

function isWorkout(subtype: Subtype): subtype is WorkoutSubtype {
  // The check against the enum matters at run time, when a value may be one that the enum doesn't
  // have.
  return !!subtype && subtype in SessionSubtype && !NO_WORKOUTS.some((other) => other === subtype);
}

/**
 * Keeps the literal type, so "Running" becomes the type "running". The built-in method returns a
 * plain string, and a key built from that would lose its literal type.
 */
function toLowerCase<Text extends string>(text: Text): Lowercase<Text>;
function toLowerCase(text: string): string {
  return text.toLowerCase();
}

export function mapSessionSubtypeToCarouselActivityName(subtype: Subtype): string {
  const workout = isWorkout(subtype) ? subtype : SessionSubtype.Other;
  return getString(`activity_domain_exercise_type_${toLowerCase(workout)}`);
}

export function mapSessionSubtypeToActivityName(subtype: Subtype): string {
  return subtype === SessionSubtype.Baseball || subtype === SessionSubtype.Softball
    ? getString('activity_domain_exercise_type_baseball_softball')
    : mapSessionSubtypeToCarouselActivityName(subtype);
}

/** The workout's name in the form that fits inside a sentence. */
export function createActivitySentenceText(subtype: Subtype): string {
  // Leaves before the last line, which would lower every capital in the text.
  if (subtype === SessionSubtype.Hiit) return getString('activity_domain_exercise_type_hiit');
  if (subtype === SessionSubtype.Other || !isWorkout(subtype)) {
    return getString('activity_domain_exercise_type_sentence_text_other');
  }
  return mapSessionSubtypeToActivityName(subtype).toLowerCase();
}

/**
 * The workout's time of day by the clock. After a clock change, that differs from the hours since
 * midnight.
 */
export function createWorkoutTimeOfDayText({ hour }: DateTime): string {
  // Each limit belongs to the next part of the day: 4:59 is early morning, 5:00 is morning, 12:00
  // is afternoon, 17:00 is evening, and 20:00 to 23:59 is night.
  if (hour < 5) return getString('activity_workout_flavor_text_time_of_day_early_morning');
  if (hour < 12) return getString('activity_workout_flavor_text_time_of_day_morning');
  if (hour < 17) return getString('activity_workout_flavor_text_time_of_day_afternoon');
  if (hour < 20) return getString('activity_workout_flavor_text_time_of_day_evening');
  return getString('activity_workout_flavor_text_time_of_day_night');
}
