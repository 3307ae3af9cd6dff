import { useEffect, useMemo, useRef } from 'react';

import { useVbcScans } from '#body-scan';
import { useStoreSelector } from '#core/store';
import { useAsyncLoader } from '#platform/loading';
import { createMetrics } from '#platform/metrics';

import type { HeroMetricResult, HeroMetricSource } from './heroMetrics';

type Status = HeroMetricResult['status'];

const METRICS = ['SuccessRate', 'ExecutionTime', 'Error'] as const;
const recorder = createMetrics({
  serviceName: 'FitnessHubData',
  metrics: { body_fat: METRICS, weight: METRICS, movement: METRICS, muscle_mass: METRICS },
});

function recordChange(metricId: string, before: Status | undefined, now: Status): void {
  if (now === 'Success') {
    recorder.recordCounter(metricId, 'SuccessRate', 1);
    if (before === 'Loading') recorder.stopTimerAndRecordForegroundOnlyLatency(metricId);
    return;
  }
  recorder.clearLatencyStartEvent(metricId);
  if (now === 'Loading') {
    recorder.startLatencyTimer(metricId);
  } else {
    recorder.recordCounter(metricId, 'SuccessRate', 0);
    recorder.recordCounter(metricId, 'Error', 1);
  }
}

function useStatusMetrics(metricId: string, status: Status): void {
  const last = useRef<Status>(undefined);
  useEffect(() => {
    if (last.current === status) return;
    recordChange(metricId, last.current, status);
    last.current = status;
  }, [metricId, status]);
}

const STATUS = { loading: 'Loading', success: 'Success', error: 'Error' } as const;
const NONE = [] as const;

/** Gives the newest value of a figure, and follows its changes. */
export function useHeroMetric(source: HeroMetricSource): HeroMetricResult {
  const status = STATUS[useAsyncLoader(source.loadData).status];
  useStatusMetrics(source.metricId, status);

  const scans = useVbcScans();
  const assessments =
    useStoreSelector(
      ({ braskDomain }) => braskDomain?.sessionDataResultsState.sessionDataResults,
    ) ?? NONE;

  return useMemo(
    () => ({ status, data: source.findNewest({ scans, assessments }) }),
    [source, status, scans, assessments],
  );
}
