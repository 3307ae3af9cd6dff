import { ONE_SECOND_MS } from '#platform/utilities';

const BUTTON_DELAY_IN_MILLISECONDS = 5 * ONE_SECOND_MS;

/** In milliseconds. Tests and the preview may shorten them. */
export const finishDurations = {
  /** Three attempts outlast a connection that has dropped for a moment. */
  betweenAttempts: 2 * ONE_SECOND_MS,
  /** Then the page says that the service doesn't answer, and goes on waiting. */
  answerLimit: 10 * ONE_SECOND_MS,
  bandLimit: 20 * ONE_SECOND_MS,
  /** How long the band's side waits for what the service knows. */
  profileLimit: 3 * ONE_SECOND_MS,
  successShown: 1.5 * ONE_SECOND_MS,
  buttonDelay: BUTTON_DELAY_IN_MILLISECONDS,
  buttonFade: ONE_SECOND_MS,
  /** How long "Done" waits for what it notes beside the completed flag. */
  recordingLimit: 3 * ONE_SECOND_MS,
};
