import { createMetrics, DECORATED_METRICS } from '#platform/metrics';

const SLOT_WIDGETS_SERVICE = 'RivuzePresentationClientShell';

/** Metrics of the feed, the hub, the dealer and the header. */
export const homePageMetrics = createMetrics({
  serviceName: 'RivuzeHomePageExperience',
  metrics: {
    FetchRemoteConfig: DECORATED_METRICS,
    RemoteConfigParseError: ['Count'],

    FGSTreatmentsDataResolved: ['SuccessRate', 'Error.OnInvoke'],
    FGSTreatmentsPassedToRequestInput: ['SuccessRate', 'Error.UnknownLength'],
    HomePageRefreshCount: ['Count'],
    HomePageRefreshError: ['Error'],
    FeedRefreshForced: ['Count'],
    FeedRefreshCanceled: ['Count'],
    HubRefreshForced: ['Count'],
    HubRefreshCanceled: ['Count'],

    HomePageCardsRemovedFromFeed: ['Count', 'Instance'],
    HomePageCardsReAddedToFeed: ['Count', 'Instance'],
    ReadFeedCardsImpressionFromCache: ['Error', 'Success'],
    WriteFeedCardsImpressionToCache: ['Error', 'Success'],
  },
});

/** Metrics of the server's widgets and the devices' onboarding dates. */
export const metricsRecorder = createMetrics({
  serviceName: SLOT_WIDGETS_SERVICE,
  metrics: {
    getDevicesInfo: ['ExecutionTime, Success'],
    readDeviceInfoFromCache: ['Error', 'Success'],
    widgetRendered: ['Error'],
  },
});

/** Metrics of the same service, for names that are built at run time. */
export const schemalessMetricsRecorder = createMetrics({ serviceName: SLOT_WIDGETS_SERVICE });

/** Metrics of the home page as one of the domains. */
export const homepageDomainMetricRecorder = createMetrics({
  serviceName: 'RivuzeHomePageDomain',
  metrics: {
    ReadHomepageDomainCohortixsFromCache: ['Success'],
    WriteHomepageDomainCohortixsToCache: ['Success'],
    HomePageDomainCohortixTreatmentFetch: ['Success'],
    CohortixProviderInitialize: ['Success'],
    CohortixProviderUpdate: ['Success'],
    GetScheduledCardsData: ['ExecutionTime', 'SuccessRate'],
    GetWidgetPlacementsForSlots: ['Success'],
    ScheduledCardCohortix: ['ExecutionTime', 'SuccessRate'],
    TransformFeedWhatsNewCardPayload: ['Success'],
  },
});
