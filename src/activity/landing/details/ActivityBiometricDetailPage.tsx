/*
 * Shows one activity figure over time, with its graph, value and description. The page's
 * parameters pick the figure and the first period; from then on the period is local state, and
 * each change of it leads to new page data. There is one wrapped component per figure, so that
 * analytics can tell the figures apart.
 */
import { useMemo } from 'react';

import type { ActivityBiometricName } from '#activity/data';
import { activityLocalization } from '#activity/strings';
import { useLandingTimeWindow } from '#biometrics/data';
import { BivoBiometricDetailPageLayoutWithGraphQueryless } from '#biometrics/graphs';
import { usePageParams } from '#core/navigation';
import { createAnalyticsTracker } from '#platform/analytics';

import { BIOMETRICS, isBiometricName } from '../biometrics';
import { useBiometricDetailsPageData } from './useBiometricDetailsPageData';

const { getString } = activityLocalization;
const biometricAnalytics = createAnalyticsTracker();

function Details({ biometric }: { biometric: ActivityBiometricName }) {
  const params = usePageParams<'ActivityBiometricDetailPage'>();
  // Keeps the same object for as long as the parameters stay the same, so a mere rerender doesn't
  // look like a new request for a period.
  const initial = useMemo(
    () => ({
      timeGranularity: params.initialTimeGranularity,
      referenceTime: params.initialReferenceTime,
    }),
    [params],
  );
  const { timeWindow, setTimeWindow } = useLandingTimeWindow(initial);
  const pageData = useBiometricDetailsPageData(timeWindow, biometric);

  return (
    <BivoBiometricDetailPageLayoutWithGraphQueryless
      {...pageData}
      testID={`activity-biometric-page-${biometric}-layout`}
      pageTitle={getString(`biometric_${biometric}_title`)}
      timeWindow={timeWindow}
      onTimeWindowChange={setTimeWindow}
      descriptionSection={{ content: getString(`biometric_${biometric}_description`) }}
    />
  );
}

/**
 * Wrapped once, when the module loads. Wrapping during a render would give React a new component
 * type each time, and the page would remount and lose its chosen period.
 */
const TRACKED_PAGES = Object.fromEntries(
  Object.entries(BIOMETRICS).map(([name, { analyticsName }]) => [
    name,
    biometricAnalytics(analyticsName)(Details),
  ]),
);

export default function ActivityBiometricDetailPage() {
  const { biometric } = usePageParams<'ActivityBiometricDetailPage'>();
  const Page = TRACKED_PAGES[biometric];
  // The name comes from navigation parameters, so it is checked at run time. The check also
  // narrows the type for the element below.
  if (!Page || !isBiometricName(biometric)) throw new Error('Activity has no such figure.');

  return <Page biometric={biometric} />;
}
