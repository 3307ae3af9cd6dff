import { ONE_MINUTE_MS, ONE_SECOND_MS } from '#platform/utilities';

/** Read at each use, so that tests and the preview can shorten them. */
export const otaDurations = {
  /** One whole hop, from its check to the band's return. */
  maxSingleHopWaitingMillis: 15 * ONE_MINUTE_MS,
  /** The part of that for the check, which waits this long for a band that isn't connected. */
  maxUnknownWaitingMillis: ONE_MINUTE_MS,
  pokePeriodMillis: 15 * ONE_SECOND_MS,
};
