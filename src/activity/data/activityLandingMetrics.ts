import { createMetrics } from '#platform/metrics';

/**
 * How long it takes until the landing page shows. The screens that open it start the timers, and
 * the page stops them.
 */
export const activityLandingMetrics = createMetrics({
  serviceName: 'RivuzeAppActivityLanding',
  metrics: {
    // These two run from a press in the feed to the first frame, and to the figures.
    InitialRenderFromHomePage: [],
    FirstRenderFromHomePageWithTELVOData: [],
    // This runs from a press on the hub until the page has the focus.
    FocusFromHomeTabNavigation: [],
    // This runs from a press on the live tab to the first frame.
    InitialRenderFromHomeLiveTab: [],
    // This runs from the first frame until the person scrolls.
    InitialScrolling: [],
  },
});
