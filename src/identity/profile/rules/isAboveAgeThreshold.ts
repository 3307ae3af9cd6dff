import { DateTime } from 'luxon';

const MINIMUM_AGE = 13;

/**
 * Whether the person is old enough. Only the calendar's date counts: the age is reached when that
 * day begins at the person's place.
 */
export function isAboveAgeThreshold(birthDate: DateTime): boolean {
  const born = birthDate.setZone('default', { keepLocalTime: true }).startOf('day');
  return born.plus({ years: MINIMUM_AGE }) <= DateTime.now();
}
