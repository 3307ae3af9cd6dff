import { createMetrics } from '#platform/metrics';

/** Whoever opens the landing page starts the timers of that way in, and the page stops them. */
export const sleepLandingMetrics = createMetrics({
  serviceName: 'RivuzeAppSleepLanding',
  metrics: {
    // From a press in the feed to the first frame, and to the figures.
    InitialRenderFromHomePage: [],
    FirstRenderFromHomePageWithTELVOData: [],
    // From a press on the hub until the page has the focus.
    FocusFromHomeTabNavigation: [],
  },
});
