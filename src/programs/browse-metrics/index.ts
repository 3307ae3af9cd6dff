import { createMetrics } from '#platform/metrics';

/** Metrics of the catalog's page. The tab bar starts the timer, and the page stops it. */
export const browsePageMetrics = createMetrics({
  serviceName: 'RivuzeAppRiDezBrowsePage',
  metrics: { 'RiDezBrowsePage.FocusFromHomeTabNavigation': [] },
});
