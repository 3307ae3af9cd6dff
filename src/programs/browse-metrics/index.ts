import { createMetrics } from '#platform/metrics';

/** The tab bar starts the timer, and the catalog's page stops it. */
export const browsePageMetrics = createMetrics({
  serviceName: 'RivuzeAppRiDezBrowsePage',
  metrics: { 'RiDezBrowsePage.FocusFromHomeTabNavigation': [] },
});
