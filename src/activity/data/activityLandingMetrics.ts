import { createMetrics } from '#platform/metrics';

/** Whoever opens the landing page starts the timers of that way in, and the page stops them. */
export const activityLandingMetrics = createMetrics({
  serviceName: 'RivuzeAppActivityLanding',
  metrics: {
    // From a press in the feed to the first frame, and to the figures.
    InitialRenderFromHomePage: [],
    FirstRenderFromHomePageWithTELVOData: [],
    // From a press on the hub until the page has the focus.
    FocusFromHomeTabNavigation: [],
    // From a press on the live tab to the first frame.
    InitialRenderFromHomeLiveTab: [],
    // From the first frame until the person scrolls.
    InitialScrolling: [],
  },
});
