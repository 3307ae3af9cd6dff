/*
 * Keeps one list of workout subtypes, from which both a union type and a check at run time are
 * made, so an entry added to the list counts for both.
 */
import type { SessionSubtype } from '#platform/health-data';

/** The workouts that the details page has something to say about. "Other" isn't among them. */
export const ACTIVITY_SESSION_DETAILS_SUBTYPES = [
  'Running',
  'Walking',
  'Cycling',
  'Yoga',
  'Weightlifting',
  'Baseball',
  'Basketball',
  'Climbing',
  'Dancing',
  'Elliptical',
  'FieldHockey',
  'Football',
  'Golf',
  'Gymnastics',
  'Hiking',
  'IceHockey',
  'Kayaking',
  'MartialArts',
  'Paddleboarding',
  'Pilates',
  'RockClimbing',
  'Rowing',
  'Skiing',
  'Soccer',
  'Softball',
  'Stairmaster',
  'Surfing',
  'Swimming',
  'Tennis',
  'TrackAndField',
  'Triathlon',
  'Volleyball',
  'Boxing',
  'Squash',
  'FunctionalFitness',
  'IntervalTraining',
  'Badminton',
  'Hiit',
  'TableTennis',
  'MountainBiking',
  'Stretching',
  'Barre',
  'CrossCountrySki',
  'Housework',
  'JumpRope',
  'Yardwork',
] as const satisfies SessionSubtype[];

export type ActivitySessionDetailsSubtype = (typeof ACTIVITY_SESSION_DETAILS_SUBTYPES)[number];

/**
 * Null and undefined are allowed and give false, as they match no entry. After a true result the
 * compiler treats the subtype as one from the list.
 */
export function guardIsActivitySessionDetailsSubtype(
  subtype: SessionSubtype | null | undefined,
): subtype is ActivitySessionDetailsSubtype {
  // The list's own includes method would accept only its literal types, not the wider
  // SessionSubtype.
  return ACTIVITY_SESSION_DETAILS_SUBTYPES.some((known) => known === subtype);
}
