import { ANSWER_LIMIT_MS, ONE_SECOND_MS } from '#platform/utilities';

const BUTTON_DELAY_IN_MILLISECONDS = 5 * ONE_SECOND_MS;

/** Durations in milliseconds. Tests and the preview may shorten them. */
export const finishDurations = {
  /** The pause between attempts. Three attempts take longer than a short loss of the connection. */
  betweenAttempts: 2 * ONE_SECOND_MS,
  /** After this time, the page says that the service doesn't answer, and continues to wait. */
  answerLimit: ANSWER_LIMIT_MS,
  bandLimit: 20 * ONE_SECOND_MS,
  /** How long sending to the band waits for the service's profile. */
  profileLimit: 3 * ONE_SECOND_MS,
  successShown: 1.5 * ONE_SECOND_MS,
  buttonDelay: BUTTON_DELAY_IN_MILLISECONDS,
  buttonFade: ONE_SECOND_MS,
  /** How long "Done" waits for records other than the completed flag. */
  recordingLimit: 3 * ONE_SECOND_MS,
};
