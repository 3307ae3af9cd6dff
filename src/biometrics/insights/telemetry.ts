// How all folders of the domain report. This file imports none of them, so there can be no import
// cycle.

import { type AnalyticsAttributes, createEventLogger } from '#platform/analytics';
import { createMetrics, DECORATED_METRICS } from '#platform/metrics';
import { createCustomError, createLogger } from '#platform/utilities';

const INSIGHTS_ERROR_LOG_TAG = 'InsightsError';

/**
 * Errors of the whole domain share this tag, so they can be found together in the log.
 */
export const errorLog = createLogger(INSIGHTS_ERROR_LOG_TAG);

/** The source answered without a list of insights. */
export const InsightLoadError = createCustomError('InsightLoadError');

const logEvent = createEventLogger();

/**
 * Sends an event with attributes and an empty set of metrics. `void` drops the promise, so callers
 * neither wait for the sending nor learn its outcome.
 */
export function logInsightsAnalyticsEvent(name: string, attributes: AnalyticsAttributes): void {
  void logEvent({ name, attributes, metrics: {} });
}

/**
 * The event's name is fixed, and the two arguments travel as attributes, so one event name covers
 * all ids and treatments.
 */
export function logCohortixTriggeredEvent(id: string, treatment: string): void {
  logInsightsAnalyticsEvent('insight_cohortix_triggered', { id, treatment });
}

/**
 * `as const` keeps the literal type. Without it the type would widen to `string[]`, and the
 * metric's name would be lost to the type checker.
 */
const TIME = ['ExecutionTime'] as const;
const COUNT = ['Count'] as const;

/**
 * Memory, cache and source each have a time and a `Rate` counter, so the ways of loading the feed
 * can be compared. `FeedRegister` and `FeedLoad` have only a time.
 */
export const insightsFeedMetricsRecorder = createMetrics({
  serviceName: 'InsightsFeed',
  metrics: {
    FeedRegister: TIME,
    FeedLoad: TIME,
    FeedDataLoader: DECORATED_METRICS,
    FeedLoadMemory: TIME,
    FeedLoadMemoryRate: COUNT,
    FeedLoadCache: TIME,
    FeedLoadCacheRate: COUNT,
    FeedLoadSource: TIME,
    FeedLoadSourceRate: COUNT,
  },
});

export const insightWidgetDataContextCacheRecorder = createMetrics({
  serviceName: 'InsightsWidgetDataContextCache',
  metrics: { CacheRetrieval: TIME, CacheRetrievalSuccess: COUNT },
});

/**
 * The four page loads each pair a time with a `SuccessRate` name. Those names are declared as
 * plain counters here, unlike the `SuccessRate` metric of the request recorders. The sleep,
 * activity and fitness plan pages also have a `LoadCount`, which the general page lacks.
 */
export const insightsReportMetricsRecorder = createMetrics({
  serviceName: 'InsightsWeeklyReport',
  metrics: {
    ReportHeaderLoad: TIME,
    HubIngress: TIME,
    FeedIngress: TIME,
    HighlightWidgetLoad: TIME,
    InsufficientDataWidgetLoad: TIME,
    WeeklyReportPageLoad: TIME,
    WeeklyReportSleepPageLoad: TIME,
    WeeklyReportActivityPageLoad: TIME,
    FitnessPlanWeeklyReportPageLoad: TIME,
    GetWidgetsForSlot: DECORATED_METRICS,
    GetHeaderTitleSuccessRate: COUNT,
    GetIconFromHeaderSuccessRate: COUNT,
    GetIconWidgetAssetSuccessRate: COUNT,
    GetAspectRatioSuccessRate: COUNT,
    GetVerticalAxisDataSuccessRate: COUNT,
    GetMetricValueSuccessRate: COUNT,
    GetDomainSuccessRate: COUNT,
    WeeklyReportPageLoadSuccessRate: COUNT,
    WeeklyReportSleepPageLoadSuccessRate: COUNT,
    WeeklyReportActivityPageLoadSuccessRate: COUNT,
    GetVerticalAxisValuesSuccessRate: COUNT,
    GetAxisValuePairSuccessRate: COUNT,
    GetValueUnitPairSuccessRate: COUNT,
    GenericFetchWidgetsError: COUNT,
    NoInternetConnection: COUNT,
    RetryFetchingWidgets: COUNT,
    IWRFetchSleepWidgetError: COUNT,
    IWRFetchActivityWidgetError: COUNT,
    FitnessPlanWeeklyReportPageLoadSuccessRate: COUNT,
    OstrelMigrationDummy: COUNT,
    WeeklyReportSleepPageLoadCount: COUNT,
    WeeklyReportActivityPageLoadCount: COUNT,
    FitnessPlanWeeklyReportPageLoadCount: COUNT,
  },
});
