import { useRef, useState } from 'react';

import { MetricsTimer } from '#platform/metrics';
import { getNetworkStatus } from '#platform/utilities';
import type { NetworkErrorType } from '#ui/pages';

import { thirdPartyMetricsRecorder } from './metrics';

export type Loading<Value> =
  | { status: 'loading' }
  | { status: 'loaded'; value: Value }
  | { status: 'failed'; errorType: NetworkErrorType };

const ERROR_LABELS = {
  ThirdPartyListPage: 'ListPageLoadingError',
  ThirdPartyLinkPage: 'LinkPageLoadingError',
};

type Page = keyof typeof ERROR_LABELS;

async function describeFailure(page: Page): Promise<Loading<never>> {
  const network = await getNetworkStatus().catch(() => undefined);
  if (!network?.isInternetReachable) return { status: 'failed', errorType: 'ConnectionError' };

  thirdPartyMetricsRecorder.recordError('PageLoadError', ERROR_LABELS[page]);
  return { status: 'failed', errorType: 'GenericError' };
}

/** What a page shows, and the way to load it. Of loads that overlap, the last one started counts. */
export function useLoading<Value>(page: Page, fetchValue: () => Promise<Value>) {
  const [loading, setLoading] = useState<Loading<Value>>({ status: 'loading' });
  const latestLoad = useRef(0);

  async function load() {
    const thisLoad = (latestLoad.current += 1);
    const displayTimer = new MetricsTimer(page, 'DisplayTime');
    displayTimer.start();
    setLoading({ status: 'loading' });

    const outcome = await fetchValue().then(
      (value): Loading<Value> => ({ status: 'loaded', value }),
      () => describeFailure(page),
    );
    if (thisLoad !== latestLoad.current) return;
    setLoading(outcome);
    displayTimer.stop();
  }

  return { loading, load: () => void load() };
}
