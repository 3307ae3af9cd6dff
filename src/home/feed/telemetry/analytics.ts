import { createAnalyticsTracker, createEventLogger } from '#platform/analytics';

export const homePageLogEvent = createEventLogger();

export const baseTrackAnalytics = createAnalyticsTracker();
