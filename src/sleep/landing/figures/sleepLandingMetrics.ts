import { createMetrics } from '#platform/metrics';

/** Latencies of the landing page. Each way in starts its own timers, and the page stops them. */
export const sleepLandingMetrics = createMetrics({
  serviceName: 'RivuzeAppSleepLanding',
  metrics: {
    // The time from a press in the feed to the first frame, and to the figures.
    InitialRenderFromHomePage: [],
    FirstRenderFromHomePageWithTELVOData: [],
    // The time from a press on the hub until the page has the focus.
    FocusFromHomeTabNavigation: [],
  },
});
