/** In milliseconds. */
export const verificationDurations = {
  signInLimit: 8000,
  /** The identity pool may need a moment to know somebody who has just signed up. */
  signInRetryWait: 100,
  /** For the restore's two questions together: the person looks at a spinner meanwhile. */
  restoreAnswerLimit: 1500,
  /** The person looks at a check mark meanwhile. */
  pinAnswerLimit: 2000,
  spinnerDelay: 350,
};
