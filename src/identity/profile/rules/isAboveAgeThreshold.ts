import { DateTime } from 'luxon';

const MINIMUM_AGE = 13;

/**
 * A birthday is a day of the calendar, whatever zone it was picked in: the age is reached when that
 * day begins where the person is.
 */
export function isAboveAgeThreshold(birthDate: DateTime): boolean {
  const born = birthDate.setZone('default', { keepLocalTime: true }).startOf('day');
  return born.plus({ years: MINIMUM_AGE }) <= DateTime.now();
}
