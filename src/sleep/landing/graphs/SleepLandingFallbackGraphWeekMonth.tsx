import { useMemo } from 'react';

import { createBiometricGraphProps } from '#biometrics/graph-data';
import { BiometricGraph } from '#biometrics/graphs';
import type { TimeWindow } from '#platform/relative-time';

import type { SleepSummarySchema } from '../../data/summary';
import { getBiometricDetailsGranularitySchema } from './graphTable';
import { LandingGraphTitle } from './LandingGraphTitle';

interface FallbackGraphProps {
  timeWindow: TimeWindow;
  sleepSummarySchema: SleepSummarySchema | null;
  isLoading: boolean;
}

/** The time asleep of a week or a month whose scores can't be shown. */
export function SleepLandingFallbackGraphWeekMonth(props: FallbackGraphProps) {
  const { timeWindow, sleepSummarySchema, isLoading } = props;
  const graph = useMemo(() => {
    const { graphProps } = getBiometricDetailsGranularitySchema('timeAsleep', 'W');
    return createBiometricGraphProps(timeWindow, graphProps, sleepSummarySchema, isLoading);
  }, [timeWindow, sleepSummarySchema, isLoading]);

  return (
    <>
      <LandingGraphTitle biometric="timeAsleep" />
      <BiometricGraph {...graph} />
    </>
  );
}
