import { createLogger, describeError } from '#platform/utilities';

const TAG = 'TwirlCaptureController';

export type CaptureLog = ReturnType<typeof createCaptureLog>;

/** Keeps the lines of one capture, which also go to the phone's log. */
export function createCaptureLog() {
  const log = createLogger(TAG);
  const lines: string[] = [];

  function info(message: string) {
    lines.push(`${new Date().toISOString()} ${message}`);
    log.info(message);
  }

  return {
    info,
    /** Logs a failure that the capture can go on without. */
    logFailure: (what: string) => (error: unknown) =>
      info(`${what} has failed: ${describeError(error)}`),
    /** Ends the log, and gives its text for support. */
    closeClientExperienceLog: async () => lines.splice(0).join('\n'),
  };
}
