import { useMemo } from 'react';

import { useLandingTimeWindow } from '#biometrics/data';
import { BivoBiometricDetailPageLayoutWithGraphQueryless } from '#biometrics/graphs';
import { usePageParams } from '#core/navigation';
import { createAnalyticsTracker } from '#platform/analytics';
import type { Picture } from '#ui/icons';

import { SleepEducationCard0, SleepEducationCard1 } from '../../../pictures';
import { sleepLocalization } from '../../../strings';
import {
  biometricPageTitle,
  SLEEP_DETAIL_BIOMETRICS,
  sleepTimeWindowDateDisplayOverride,
  type SleepDetailBiometric,
} from '../../figures';
import { TextWithImageDescriptionSection } from './TextWithImageDescriptionSection';
import { useSleepBiometricsDetailsPageProps } from './useSleepBiometricsDetailsPageProps';

const biometricAnalytics = createAnalyticsTracker();

const PICTURES: Partial<Record<SleepDetailBiometric, Picture>> = {
  score: SleepEducationCard0,
  REM: SleepEducationCard1,
  lightSleep: SleepEducationCard1,
  deepSleep: SleepEducationCard1,
};

function createDescription(biometric: SleepDetailBiometric) {
  const textLoc = `biometric_${biometric}_description` as const;
  const picture = PICTURES[biometric];
  return picture ? (
    <TextWithImageDescriptionSection textLoc={textLoc} svg={picture} />
  ) : (
    sleepLocalization.getString(textLoc)
  );
}

function Details({ biometric }: { biometric: SleepDetailBiometric }) {
  const params = usePageParams<'SleepBiometricDetailPage'>();
  const initial = useMemo(() => {
    const { initialTimeGranularity: granularity, initialReferenceTime } = params;
    return {
      // Sleep has no page for a year.
      timeGranularity: granularity === 'Y' ? 'M' : granularity,
      referenceTime: initialReferenceTime,
    };
  }, [params]);
  const { timeWindow, setTimeWindow } = useLandingTimeWindow(initial);
  const pageData = useSleepBiometricsDetailsPageProps(timeWindow, biometric);

  return (
    <BivoBiometricDetailPageLayoutWithGraphQueryless
      {...pageData}
      testID={`sleep-biometric-page-${biometric}-layout`}
      pageTitle={params.pageTitle ?? biometricPageTitle(biometric)}
      pageName={SLEEP_DETAIL_BIOMETRICS[biometric].analyticsName}
      timeWindow={timeWindow}
      onTimeWindowChange={setTimeWindow}
      dateTextOverride={sleepTimeWindowDateDisplayOverride}
      descriptionSection={{ content: createDescription(biometric) }}
    />
  );
}

const TRACKED_PAGES = Object.fromEntries(
  Object.entries(SLEEP_DETAIL_BIOMETRICS).map(([name, { analyticsName }]) => [
    name,
    biometricAnalytics(analyticsName)(Details),
  ]),
);

export default function SleepBiometricDetailPage() {
  const { biometric } = usePageParams<'SleepBiometricDetailPage'>();
  const Page = TRACKED_PAGES[biometric];
  // The name may come from a link, which can contain anything.
  if (!Page || !Object.hasOwn(TRACKED_PAGES, biometric))
    throw new Error('Sleep has no such figure.');

  return <Page biometric={biometric} />;
}
