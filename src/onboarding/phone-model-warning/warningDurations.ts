import { ONE_SECOND_MS } from '#platform/utilities';

/** In milliseconds. Tests and the preview may shorten them. */
export const warningDurations = {
  /** Every start of onboarding on Android waits for the list of phones. */
  configurationLimit: 2 * ONE_SECOND_MS,
  cookieLimit: 3 * ONE_SECOND_MS,
};
