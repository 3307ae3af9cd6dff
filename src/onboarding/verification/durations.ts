/** Durations in milliseconds. */
export const verificationDurations = {
  signInLimit: 8000,
  /**
   * The pause before another sign-in, as the identity pool may need a moment to know somebody who
   * has just signed up.
   */
  signInRetryWait: 100,
  /** The limit for both questions of the restore together. The person sees a spinner meanwhile. */
  restoreAnswerLimit: 1500,
  /** The limit for asking about the PIN. The person sees a check mark meanwhile. */
  pinAnswerLimit: 2000,
  spinnerDelay: 350,
};
