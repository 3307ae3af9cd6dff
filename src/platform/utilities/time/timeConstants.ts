export const MINUTES_IN_HOUR = 60;

export const ONE_SECOND_MS = 1000;
export const ONE_MINUTE_MS = 60 * ONE_SECOND_MS;
export const THIRTY_MINUTES_MS = 30 * ONE_MINUTE_MS;
export const ONE_HOUR_MS = MINUTES_IN_HOUR * ONE_MINUTE_MS;
/** The length of 24 hours. A calendar day may have 23 or 25, so count those with luxon. */
export const ONE_DAY_MS = 24 * ONE_HOUR_MS;
export const ONE_WEEK_MS = 7 * ONE_DAY_MS;
