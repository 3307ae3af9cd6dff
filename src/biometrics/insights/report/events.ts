import {
  insightsReportMetricsRecorder as metrics,
  logInsightsAnalyticsEvent as log,
} from '../telemetry';

const GOOD_JOB = { objectType: 'ACCORDION', verticalContainerName: 'Good Job' };

const tabOf = (domain: string) => ({
  objectName: `IWR${domain}DomainTab`,
  objectValue: domain,
  objectType: 'TOGGLE',
});

/** What has no analytics id isn't counted. */
export function logImpression(
  objectName: string | undefined,
  objectValue: string,
  objectType = 'SECTION',
) {
  if (objectName) log('IMPRESSION', { objectName, objectValue, objectType });
}

export const weeklyInsightsLogEvents = {
  logDomainTabToggleEvent: ({ domain }: { domain: string }) =>
    log('INTERACTION', { ...tabOf(domain), action: 'TAP' }),
  logDomainImpressionEvent: (domain: string) => log('IMPRESSION', tabOf(domain)),
  logWeeklyReportScrollEvent: () =>
    log('INTERACTION', {
      objectValue: 'Week In Review',
      objectName: 'InsightsWeeklyReportPage',
      objectType: 'PAGE',
      action: 'SCROLL',
    }),
  logWeeklyReportEligibilityStatusEvent: (itemType: 'Eligible' | 'Not_Eligible', domain: string) =>
    log('STATUS', {
      itemName: 'IWR_member_eligibility',
      itemType,
      category: `IWR_${domain}`,
      subCategory: 'week_in_review',
    }),
  logContributingFactorImpressionEvent: (objectName: string, objectValue: string) =>
    log('IMPRESSION', { ...GOOD_JOB, objectName, objectValue }),
  logContributingFactorToggleEvent: (objectName: string, objectValue: string, isShown: boolean) =>
    log('INTERACTION', { ...GOOD_JOB, objectName, objectValue, action: isShown ? 'SHOW' : 'HIDE' }),
};

/** How the names of a report's metrics begin. */
export function pageMetricOf(domain?: string): string {
  return domain === 'Sleep' || domain === 'Activity'
    ? `WeeklyReport${domain}PageLoad`
    : 'FitnessPlanWeeklyReportPageLoad';
}

export const LEAD_TIMERS = ['HighlightWidgetLoad', 'InsufficientDataWidgetLoad'] as const;

/** A report opens with a highlight or with the note: the one that shows ends the wait. */
export function recordArrival(lead: (typeof LEAD_TIMERS)[number], domain?: string): void {
  for (const timer of [
    lead,
    'WeeklyReportPageLoad',
    ...['Sleep', 'Activity', undefined].map(pageMetricOf),
  ]) {
    metrics.stopTimerAndRecordForegroundOnlyLatency(timer);
  }
  for (const timer of LEAD_TIMERS) metrics.clearLatencyStartEvent(timer);
  metrics.recordCounter(`${pageMetricOf(domain)}Count`, 'Count');
}
