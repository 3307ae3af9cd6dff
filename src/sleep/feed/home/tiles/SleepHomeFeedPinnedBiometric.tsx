import { DateTime } from 'luxon';

import { RivuzePinnedMetricCard } from '#home/cards';
import { createTimeWindow } from '#platform/relative-time';

import { openDetailPage } from '../../../landing/figures';
import { useSleepHomeFeedData } from '../../useSleepHomeFeedData';
import type { PinnedBiometricData } from '../cards';
import { homeFeedMetricsRecorder } from '../metrics';
import { readTile } from './readTile';

const TARGETS = {
  SleepScore: { page: 'score', counter: 'pinnedBiometricClickedScore' },
  SleepDuration: { page: 'timeAsleep', counter: 'pinnedBiometricClickedTimeAsleep' },
  WakeAfterSleepOnsetDuration: { page: 'timeAwake', counter: 'pinnedBiometricClickedTimeAwake' },
  SleepOnsetLatency: { page: 'timeToSleep', counter: 'pinnedBiometricClickedTimeToSleep' },
} as const;

export function SleepHomeFeedPinnedBiometric({ biometric, metricName }: PinnedBiometricData) {
  const { day, isComputing, isSyncing } = useSleepHomeFeedData();
  const { page, counter } = TARGETS[biometric];

  function open() {
    homeFeedMetricsRecorder.recordCounter(counter, 'Count', 1);
    openDetailPage(page, createTimeWindow('D', DateTime.now()));
  }

  return (
    <RivuzePinnedMetricCard
      testID="card"
      {...readTile(biometric, day)}
      isLoading={isComputing || isSyncing}
      metricName={metricName}
      onPress={open}
    />
  );
}
