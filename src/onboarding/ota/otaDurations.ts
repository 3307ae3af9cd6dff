import { ONE_MINUTE_MS, ONE_SECOND_MS } from '#platform/utilities';

/** Durations that are read at each use, so that tests and the preview can shorten them. */
export const otaDurations = {
  /** The time limit of a whole hop, from its check to the band's return. */
  maxSingleHopWaitingMillis: 15 * ONE_MINUTE_MS,
  /** The part of that for the check, in which a disconnected band is awaited. */
  maxUnknownWaitingMillis: ONE_MINUTE_MS,
  pokePeriodMillis: 15 * ONE_SECOND_MS,
};
