/** In milliseconds. */
export const verificationDurations = {
  signInLimit: 8000,
  /** The identity pool may need a moment to know somebody who has just signed up. */
  signInRetryWait: 100,
  /** For each of the restore's two questions: the person looks at a spinner meanwhile. */
  restoreAnswerLimit: 1500,
  spinnerDelay: 350,
};
