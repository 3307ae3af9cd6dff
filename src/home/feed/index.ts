// Functions with which the domains have their cards loaded again.
export { loadFeedCardsAgain, requestFeedReload } from './managers';

// The managers of the feed and the hub, for the screens, the developer pages and the home page's
// manifest.
export { connectManagers } from './connectManagers';
export type { LoadedSlots, ManagerSnapshot, RegisteredSlots } from './manager/ManagerSnapshot';
export {
  filterOutNonHomepageEntries,
  getSlotWidgetIdentifiers,
  HOMEPAGE_ID,
} from './manager/placementRequests';
export { PresentableDataManager } from './manager/PresentableDataManager';
export { DEVICE_SYNC_ORIGIN, RELOAD_ORIGIN } from './manager/requests';
export { useManagerSnapshot } from './manager/useManagerSnapshot';
export {
  defaultHubDaysOfData,
  DomainHubManager,
  domainHubManager,
  HomePageManager,
  homePageManager,
  initializeDomainHubManager,
  initializeHomePageManager,
} from './managers';
export { DeviceBasedHomepageExperienceFeature } from './features';

// How a card is placed among the others.
export {
  getInstanceTypeFromCardMetadata,
  getLayoutField,
  type CardMetadata,
} from './layout/CardMetadata';
export { LevelPriorityDateSorter, LevelSorter } from './layout/sorters';

// The home page's remote configuration.
export {
  defaultRemoteConfig,
  type CardSetType,
  type HomePageRemoteConfig,
} from './remote-config/HomePageRemoteConfig';
export { remoteConfigManager } from './remote-config/RemoteConfigManager';
export { useRemoteConfig } from './remote-config/useRemoteConfig';

// What the home page stores.
export {
  readCacheFromAsyncStorage,
  readSlotWidgetCache,
  writeCacheToAsyncStorage,
} from './cache/asyncStorageCache';
export { StoredDateTime } from './cache/StoredDateTime';

// Logs, analytics and metrics of the home page.
export { baseTrackAnalytics, homePageLogEvent } from './telemetry/analytics';
export { recordCountMetric, recordDurationMetric } from './telemetry/cardMetrics';
export {
  HOME_PAGE_LOG_TAG,
  homepageDomainLog,
  homePageLog,
  slotWidgetsLog,
} from './telemetry/logs';
export {
  homepageDomainMetricRecorder,
  homePageMetrics,
  metricsRecorder,
  schemalessMetricsRecorder,
} from './telemetry/recorders';
