import { Authentication } from '#platform/authentication';
import { createMetrics, DECORATED_METRICS } from '#platform/metrics';
import { executeWithTimeout, Log, retry, toError } from '#platform/utilities';

const METHOD = 'AppStartUpAuthentication';

const qmtrRecorder = createMetrics({
  serviceName: 'RivuzeCore',
  metrics: { [METHOD]: [...DECORATED_METRICS, 'Retry'] },
});

function noteRetry(failure: unknown): void {
  const { name, message } = toError(failure);
  Log.warn(
    'AppCoreAuthentication',
    `On retry for authentication after previous error on ${name} ${message}`,
  );
  qmtrRecorder.recordCounter(METHOD, 'Retry');
}

function askUntilAnswered(): Promise<boolean> {
  return retry(() => executeWithTimeout(Authentication.isLoggedIn), {
    retries: 4,
    minTimeout: 50,
    factor: 3,
    onRetry: noteRetry,
  });
}

/**
 * Whether somebody is signed in. Rejects with the last failure after five attempts, but "no" is
 * final.
 */
export function isLoggedInWithRetries(): Promise<boolean> {
  return qmtrRecorder.decorateAsync(METHOD, true)(askUntilAnswered)();
}
