import { useCallback, useMemo, useRef } from 'react';

import { Log } from '#platform/utilities';

import { createBivoPageMetrics, type PageState } from './createBivoPageMetrics';

interface Report {
  pageName: string;
  resetKey: unknown;
  state: PageState;
}

/**
 * Measures how a page arrives and loads. Another name or `resetKey` begins a new visit, and gives a
 * new `reportPageState`: an effect that depends on it reports the arrival by itself.
 */
export function useBivoPageMetrics(pageName: string, resetKey?: unknown, shouldLog = false) {
  const metrics = useMemo(() => createBivoPageMetrics(pageName), [pageName]);
  const lastReport = useRef<Report>(undefined);

  const reportPageState = useCallback(
    (state: PageState) => {
      const log = (text: string) => {
        if (shouldLog) Log.info('BivoPageMetrics', `${pageName}: ${text}`);
      };
      const last = lastReport.current;
      lastReport.current = { pageName, resetKey, state };

      if (last?.pageName !== pageName || !Object.is(last.resetKey, resetKey)) {
        if (last) log('Resetting page state to Uninitialized');
        log(`Arrival to page state: ${state}`);
        metrics.recordArrival(state);
      } else if (last.state !== state) {
        log(`Transition from ${last.state} to ${state}`);
        metrics.recordTransition(last.state, state);
      }
    },
    [metrics, pageName, resetKey, shouldLog],
  );

  return { reportPageState, reportPullToRefresh: metrics.recordPullToRefresh };
}
