import { createAnalyticsTracker } from '#platform/analytics';

/** Logs each showing of a tone page under its name: `vbmTrackAnalytics('vbm_…')(Page)`. */
export const vbmTrackAnalytics = createAnalyticsTracker();
