import { DateTime } from 'luxon';

import { navigate, type PageParams } from '#core/navigation';
import { createLogger } from '#platform/utilities';
import type { NavigationTag } from '#programs/base';

type OpenPage = () => void;

const ACTIVITY_METRICS = [
  'steps',
  'calories',
  'lightActivity',
  'mediumActivity',
  'intenseActivity',
  'noActivity',
  'restingHeartRate',
  'maxHeartRate',
] as const satisfies readonly PageParams['ActivityBiometricDetailPage']['biometric'][];

const SLEEP_METRICS = [
  'timeAsleep',
  'timeInBed',
  'REM',
  'lightSleep',
  'deepSleep',
  'timeToSleep',
  'sleepEfficiency',
  'awakenings',
  'timeAwake',
  'skinTemperature',
] as const satisfies readonly PageParams['SleepBiometricDetailPage']['biometric'][];

const DOMAIN_PAGES = new Map<string, OpenPage>([
  ['Body', () => navigate('VBCResultPageNavigationWrapper', {})],
  ['Voice', () => navigate('VBMLandingHubForLabs')],
  ['Sleep', () => navigate('SleepLandingPage')],
  ['Activity', () => navigate('ActivityPage', {})],
]);

/** Opens the page of a domain: "Body", "Voice", "Sleep" or "Activity". */
export const navigateToDomain = (domainKey: string, contentId: string): OpenPage =>
  DOMAIN_PAGES.get(domainKey) ??
  (() =>
    createLogger('DomainMetricLink').error(
      `No navigation link for domain: ${domainKey} from contentId: ${contentId}`,
    ));

/** Opens the page of a metric, on the day on which the link was made. */
function navigateToMetric(metricName: string, contentId: string): OpenPage {
  const now = DateTime.now();
  const today = {
    timeZone: now.zoneName,
    initialReferenceTime: now.toISO(),
    initialTimeGranularity: 'D',
  } as const;

  const ofActivity = ACTIVITY_METRICS.find((name) => name === metricName);
  if (ofActivity) {
    return () => navigate('ActivityBiometricDetailPage', { biometric: ofActivity, ...today });
  }
  const ofSleep = SLEEP_METRICS.find((name) => name === metricName);
  if (ofSleep) {
    return () => navigate('SleepBiometricDetailPage', { biometric: ofSleep, ...today });
  }
  switch (metricName) {
    case 'activityCompositeScore':
      return () => navigate('ActivityScoreInformationPage');
    case 'score':
      return () => navigate('SleepPureInformationPage', { biometric: 'score' });
    default:
      return () =>
        createLogger('MetricLink').error(
          `No navigation link for metric: ${metricName} from contentId: ${contentId}`,
        );
  }
}

/**
 * Gives the function that opens the page of a program's metric, or that of its domain if there is
 * none.
 */
export const getMetricLinkCallback = (
  { metricPage, navigationDomain }: Pick<NavigationTag, 'navigationDomain' | 'metricPage'>,
  contentId: string,
): OpenPage =>
  metricPage
    ? navigateToMetric(metricPage, contentId)
    : navigateToDomain(navigationDomain, contentId);
