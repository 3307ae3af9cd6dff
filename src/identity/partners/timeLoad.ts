import { MetricsTimer } from '#platform/metrics';
import { isKnownToBeOffline } from '#platform/utilities';

import { thirdPartyMetricsRecorder } from './metrics';

const ERROR_LABELS = {
  ThirdPartyListPage: 'ListPageLoadingError',
  ThirdPartyLinkPage: 'LinkPageLoadingError',
};

/**
 * Measures how long a page waits for its content, and counts the failures that aren't the
 * network's.
 */
export async function timeLoad<Value>(
  page: keyof typeof ERROR_LABELS,
  load: () => Promise<Value>,
): Promise<Value> {
  const displayTimer = new MetricsTimer(page, 'DisplayTime');
  displayTimer.start();
  try {
    return await load();
  } catch (error) {
    if (!(await isKnownToBeOffline())) {
      thirdPartyMetricsRecorder.recordError('PageLoadError', ERROR_LABELS[page]);
    }
    throw error;
  } finally {
    displayTimer.stop();
  }
}
