import { messageOf } from './errors';
import { log } from './log';
import { schemalessZpcMetricsRecorder } from './metrics';

interface Wait {
  promiseToAwaitOn: Promise<unknown>;
  /** The beginning of the log line that reports how the wait ended. */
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

/** Waits, and records the success and the time, unless the application was in the background. */
export function awaitOnPromiseWithMetrics(metricName: string): (wait: Wait) => Promise<void> {
  return schemalessZpcMetricsRecorder.decorateAsync(metricName, false)(waitAndLog);
}
