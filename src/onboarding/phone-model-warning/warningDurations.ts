import { ONE_SECOND_MS } from '#platform/utilities';

/** Durations in milliseconds. Tests and the preview may shorten them. */
export const warningDurations = {
  /**
   * The limit for loading the list of phones, as every start of onboarding on Android waits for it.
   */
  configurationLimit: 2 * ONE_SECOND_MS,
  cookieLimit: 3 * ONE_SECOND_MS,
};
