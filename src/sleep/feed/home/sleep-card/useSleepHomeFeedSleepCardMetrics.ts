import { useEffect, useRef } from 'react';

import type { SleepHomeFeedData } from '../../useSleepHomeFeedData';
import { homeFeedMetricsRecorder } from '../metrics';

const { recordCounter } = homeFeedMetricsRecorder;

function recordResult(hasNight: boolean, hasStages: boolean): void {
  recordCounter('sleepCardCalculatingResultsInSummary', 'SuccessRate', Number(hasNight));
  recordCounter(
    'sleepCardCalculatingResultsInSummaryNonSimplified',
    'SuccessRate',
    Number(hasStages),
  );
}

/** Records what there is to see once a night has been worked out. */
export function useSleepHomeFeedSleepCardMetrics({
  isComputing,
  state,
  day,
}: Pick<SleepHomeFeedData, 'isComputing' | 'state' | 'day'>): void {
  const hasComputed = useRef(false);

  useEffect(() => {
    if (isComputing) hasComputed.current = true;
    if (isComputing || !hasComputed.current) return;

    if (state === 'Error') {
      recordResult(false, false);
      recordCounter('sleepCardCalculatingResultsInError', 'Count', 1);
    }
    // After an error it goes on waiting for a result.
    if (state === 'Success' && day) {
      const hasNight = day.sleepArchitecture !== null;
      recordResult(hasNight, hasNight && !day.isSimplifiedSleep);
      hasComputed.current = false;
    }
  }, [isComputing, state, day]);
}
