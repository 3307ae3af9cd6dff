import { createLogger, describeError } from '#platform/utilities';

const TAG = 'TwirlCaptureController';

export type CaptureLog = ReturnType<typeof createCaptureLog>;

/** One capture's own lines, which also go to the phone's log. */
export function createCaptureLog() {
  const log = createLogger(TAG);
  const lines: string[] = [];

  function info(message: string) {
    lines.push(`${new Date().toISOString()} ${message}`);
    log.info(message);
  }

  return {
    info,
    /** For whatever the capture can do without. */
    logFailure: (what: string) => (error: unknown) =>
      info(`${what} has failed: ${describeError(error)}`),
    /** Its text so far, for support. */
    closeClientExperienceLog: async () => lines.splice(0).join('\n'),
  };
}
