import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { addLiveFitnessDataListener, type LiveHeartRateSample } from '#connectivity/live-fitness';
import { useIsPageFocused } from '#core/navigation';
import { getState } from '#core/store';
import { liveWorkoutDurations } from '#live-workout/engine';
import { liveHeartRateMetrics, liveWorkoutMetrics } from '#live-workout/heart-rate';

import { resolveLiveHeartRateState, type LiveHeartRateState } from './resolveLiveHeartRateState';
import { selectAccessoryStatus, selectDevicePresence } from './useBandState';

/** The latest sample. The band only sends them while this page is in front. */
export function useLiveHeartRate(): LiveHeartRateSample | undefined {
  const [sample, setSample] = useState<LiveHeartRateSample>();
  const isFocused = useIsPageFocused();

  useEffect(
    () => (isFocused ? addLiveFitnessDataListener('heartRate', setSample) : undefined),
    [isFocused],
  );
  return sample;
}

function canBandMeasure(): boolean {
  const state = getState();
  const bandState = resolveLiveHeartRateState(
    selectAccessoryStatus(state),
    selectDevicePresence(state),
  );
  return bandState === 'Connected';
}

/** Whether the sample is more than five seconds old. */
function useIsDataStale(
  sample: LiveHeartRateSample | undefined,
  bandState: LiveHeartRateState,
): boolean {
  // The old sample itself is kept, and not just whether it's old, so that the next one counts from
  // its first drawing.
  const [old, setOld] = useState<{ sample?: LiveHeartRateSample }>();
  const isExpected = useEffectEvent(() => sample !== undefined && bandState !== 'Error');

  useEffect(() => {
    const wasExpected = isExpected();
    const timer = setTimeout(() => {
      setOld({ sample });
      if (wasExpected && canBandMeasure()) liveHeartRateMetrics.recordCounter('dataStale', 'Count');
    }, liveWorkoutDurations.freshHeartRate);
    return () => clearTimeout(timer);
  }, [sample]);

  return old !== undefined && old.sample === sample;
}

interface NonStaleLiveHeartRate {
  /** The band's state. If it's loading, but fresh samples arrive, it counts as connected. */
  bandState: LiveHeartRateState;
  /** The heart rate, if it's no more than five seconds old. */
  liveHeartRate?: LiveHeartRateSample;
}

export function useNonStaleLiveHeartRate(givenState: LiveHeartRateState): NonStaleLiveHeartRate {
  const sample = useLiveHeartRate();
  const isStale = useIsDataStale(sample, givenState);
  const liveHeartRate = isStale ? undefined : sample;
  const bandState = givenState === 'Loading' && liveHeartRate ? 'Connected' : givenState;

  const hasRecordedFirst = useRef(false);
  const recordLatencies = useEffectEvent(() => {
    if (bandState !== 'Connected') {
      clearLatencies();
      return;
    }
    if (!sample) return;

    liveWorkoutMetrics.stopTimerAndRecordForegroundOnlyLatency('heartRateUpdate');
    liveWorkoutMetrics.startLatencyTimer('heartRateUpdate');
    if (hasRecordedFirst.current) return;
    hasRecordedFirst.current = true;
    liveWorkoutMetrics.stopTimerAndRecordForegroundOnlyLatency('firstHeartRateUpdate');
  });
  useEffect(() => recordLatencies(), [sample]);
  useEffect(() => clearLatencies, []);

  return { bandState, liveHeartRate };
}

function clearLatencies() {
  liveWorkoutMetrics.clearLatencyStartEvent('heartRateUpdate');
  liveWorkoutMetrics.clearLatencyStartEvent('firstHeartRateUpdate');
}
