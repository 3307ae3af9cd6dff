import { logInsightsAnalyticsEvent as log } from '../telemetry';

const GOOD_JOB = { objectType: 'ACCORDION', verticalContainerName: 'Good Job' };
const HIGHLIGHT = 'Two week highlight';

const tabOf = (domain: string) => ({
  objectName: `IWR${domain}DomainTab`,
  objectValue: domain,
  objectType: 'TOGGLE',
});

function logImpression(objectName: string, objectValue: string, objectType = 'SECTION') {
  log('IMPRESSION', { objectName, objectValue, objectType });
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
  logHighlightSectionImpressionEvent: (id: string) => logImpression(id, HIGHLIGHT),
  logHighlightChartImpressionEvent: (id: string) => logImpression(id, HIGHLIGHT, 'CHART'),
  logKeepAnEyeOutWidgetImpressionEvent: (id: string) => logImpression(id, 'Keep an Eye Out'),
  logDataInsufficientWidgetImpressionEvent: (id: string, title: string) => logImpression(id, title),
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
