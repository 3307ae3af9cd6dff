// A session's figures in imperial units. Missing values and 0 give null.

import { ONE_HOUR_MS, ONE_MINUTE_MS, ONE_SECOND_MS } from '#platform/utilities';

/**
 * The other factors derive from this one and the time constants.
 */
const METERS_PER_MILE = 1609.344;
const KILOMETERS_PER_MILE = METERS_PER_MILE / 1000;
const SECONDS_PER_HOUR = ONE_HOUR_MS / ONE_SECOND_MS;

const times = (factor: number) => (amount: number | null | undefined) =>
  amount ? amount * factor : null;

export const convertMetersToMiles = times(1 / METERS_PER_MILE);
/**
 * A pace of 5 minutes per kilometer is 5 × 1.609344 = 8.04672 minutes per mile, which gives
 * 482,803.2 milliseconds.
 */
export const convertMinuteKilometerToMillisecondMile = times(KILOMETERS_PER_MILE * ONE_MINUTE_MS);
/**
 * 10 meters per second are 36,000 meters per hour, or about 22.37 miles per hour.
 */
export const convertMeterSecondToMileHour = times(SECONDS_PER_HOUR / METERS_PER_MILE);
export const convertMillisecondToMinute = times(1 / ONE_MINUTE_MS);
