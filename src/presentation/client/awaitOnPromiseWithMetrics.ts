import { messageOf } from './errors';
import { log } from './log';
import { schemalessZpcMetricsRecorder } from './metrics';

interface Wait {
  promiseToAwaitOn: Promise<unknown>;
  /** The beginning of the log line that tells how it ended. */
  dataForLogging: string;
  rethrowError: boolean;
}

async function waitAndLog({ promiseToAwaitOn, dataForLogging, rethrowError }: Wait) {
  try {
    await promiseToAwaitOn;
    log.debug(`${dataForLogging} resolved`);
  } catch (error) {
    log.error(`${dataForLogging} rejected with error: ${messageOf(error)}`);
    if (rethrowError) throw error;
  }
}

/** A wait whose success and time are recorded, if it was spent in the foreground. */
export function awaitOnPromiseWithMetrics(metricName: string): (wait: Wait) => Promise<void> {
  return schemalessZpcMetricsRecorder.decorateAsync(metricName, false)(waitAndLog);
}
