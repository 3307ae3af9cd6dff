/*
 * Turns a page's states into counters and load times under a service name of its own. The first
 * state goes to `recordArrival` and later changes to `recordTransition`; both share the timers, so
 * a load that begins on arrival ends in a transition.
 */
import { createMetrics, DEVICE_PIVOTS } from '#platform/metrics';

export type PageState = 'Loading' | 'Error' | 'Ready';

/** What a page's states mean for its metrics. */
export function createBivoPageMetrics(pageName: string) {
  const metrics = createMetrics({
    serviceName: `PageMetrics.${pageName}`,
    metrics: {
      arrivalReady: ['SuccessRate'],
      arrivalError: ['SuccessRate'],
      arrivalLoading: ['SuccessRate', 'ExecutionTime'],
      loading: ['Count', 'ExecutionTime'],
      pullToRefresh: ['Count'],
      error: ['Count'],
    },
    pivots: DEVICE_PIVOTS,
  });
  const timers = ['loading', 'arrivalLoading'] as const;

  return {
    recordArrival(state: PageState): void {
      // Every arrival records all three rates, so that each has the same base: "Error" gives 1 for
      // `arrivalError` and 0 for the other two.
      for (const possible of ['Error', 'Loading', 'Ready'] as const) {
        metrics.recordCounter(`arrival${possible}`, 'SuccessRate', Number(state === possible));
      }
      if (state === 'Error') metrics.recordCounter('error', 'Count');
      if (state === 'Loading') metrics.startLatencyTimer('arrivalLoading');
    },

    recordTransition(from: PageState, to: PageState): void {
      if (to === 'Loading') {
        metrics.startLatencyTimer('loading');
      } else if (to === 'Error') {
        metrics.recordCounter('error', 'Count');
        // A failed load must leave no timer running, or a later success would record the time
        // since then.
        for (const timer of timers) metrics.clearLatencyStartEvent(timer);
      } else if (from === 'Loading') {
        // Only a timer that was started records anything.
        for (const timer of timers) metrics.stopTimerAndRecordForegroundOnlyLatency(timer);
      }
    },

    recordPullToRefresh: (): void => metrics.recordCounter('pullToRefresh', 'Count'),
  };
}
