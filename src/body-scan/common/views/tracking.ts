import { createAnalyticsPixel, createAnalyticsTracker } from '#platform/analytics';

export const vbcTrackAnalytics = createAnalyticsTracker();
export const VbcAnalyticsPixel = createAnalyticsPixel();
