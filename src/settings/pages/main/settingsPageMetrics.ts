import { createMetrics } from '#platform/metrics';

/** Metrics of the settings page. The tab bar starts the timer, and the page stops it. */
export const settingsPageMetrics = createMetrics({
  serviceName: 'RivuzeAppSettingsPage',
  metrics: { FocusFromHomeTabNavigation: [''] },
});
