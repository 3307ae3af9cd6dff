import { createMetrics } from '#platform/metrics';

/** The tab bar starts the timer, and the page stops it. */
export const settingsPageMetrics = createMetrics({
  serviceName: 'RivuzeAppSettingsPage',
  metrics: { FocusFromHomeTabNavigation: [''] },
});
