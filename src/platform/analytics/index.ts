export type {
  AnalyticsAttributes,
  AnalyticsEvent,
  AnalyticsMetrics,
} from './events/AnalyticsEvent';
export { createEventLogger, initializeAnalytics } from './events/createEventLogger';
export { installDirectedId, registerAttributeGetter } from './events/defaultAttributes';
export {
  sendNotificationLogEvent,
  sendSyncToastLogEvent,
  type NotificationAnalyticsProps,
  type NotificationLogEvent,
} from './events/notificationEvents';
export {
  appDomainLogEvent,
  appDomainTrackAnalytics,
  platformLogEvent,
  sendAppDomainLogEvent,
} from './sharedLoggers';
export { createAnalyticsPixel } from './tracking/createAnalyticsPixel';
export { createAnalyticsTracker } from './tracking/createAnalyticsTracker';
export { PageFocusContext } from './tracking/PageFocusContext';
export { getRouteInfo, initialize } from './tracking/routeTracking';
