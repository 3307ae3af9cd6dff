import { useMemo } from 'react';

import { resolvePageErrorType } from '#biometrics/data';
import type { BiometricDetailPageData } from '#biometrics/graphs';
import type { TimeWindow } from '#platform/relative-time';
import { useNetworkStatus } from '#platform/utilities';

import type { SleepDataPoint, SleepSummarySchema } from '../../../data/summary';
import type { SleepDetailBiometric } from '../../figures';
import { getBiometricDetailsGranularitySchema } from '../../graphs';
import { useSleepLandingData } from '../../period';
import { createValueSection } from './createValueSection';
import { useCanShowBiometricDetailPage } from './useCanShowBiometricDetailPage';

/** A figure that the person may not see looks like one without data. */
export function useSleepBiometricsDetailsPageProps(
  timeWindow: TimeWindow,
  biometric: SleepDetailBiometric,
): BiometricDetailPageData<SleepSummarySchema | null, SleepDataPoint> {
  const canShow = useCanShowBiometricDetailPage(biometric);
  const { sleepSummarySchema: summary, around, ...data } = useSleepLandingData(timeWindow);
  const network = useNetworkStatus();

  const entry = getBiometricDetailsGranularitySchema(biometric, timeWindow.granularity);
  const graphProps = useMemo(
    () => entry.timeWindowGraphProps?.(timeWindow) ?? entry.graphProps,
    [entry, timeWindow],
  );
  // Some figures of a day are drawn among those of its week.
  const drawn = entry.timeWindowGraphProps ? around.summary : summary;
  const errorType =
    data.errorType ?? resolvePageErrorType(network, drawn !== null, around.state === 'Error');

  return {
    schema: canShow ? drawn : null,
    graphProps,
    valueSection:
      summary && canShow
        ? createValueSection(biometric, entry, { timeWindow, summary, around: around.summary })
        : null,
    isLoading: !errorType && (summary === null || drawn === null),
    errorType,
    onRetry: () => void data.refresh(),
  };
}
