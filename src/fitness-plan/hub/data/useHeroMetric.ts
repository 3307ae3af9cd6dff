import { useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';

import { useVbcScans } from '#body-scan';
import { useStoreSelector } from '#core/store';
import { subscribeToPersonChange } from '#platform/authentication';
import { createMetrics } from '#platform/metrics';
import { describeError, onInternetReachable } from '#platform/utilities';

import type { HeroMetricResult, HeroMetricSource } from './heroMetrics';
import { FitnessLog } from './log';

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

/** Loads when it's first shown, for another person, and after a failure once the network is back. */
function useLoad({ metricId, loadData }: HeroMetricSource): Status {
  const [status, setStatus] = useState<Status>('Loading');
  const newest = useRef(0);

  const load = useEffectEvent(async () => {
    newest.current += 1;
    const own = newest.current;
    const end = (outcome: Status) => {
      if (newest.current === own) setStatus(outcome);
    };
    try {
      await loadData();
      end('Success');
    } catch (error) {
      FitnessLog.warn(`The newest ${metricId} can't be loaded: ${describeError(error)}`);
      end('Error');
    }
  });
  const loadAnew = useEffectEvent((isNeeded: boolean) => {
    if (!isNeeded) return;
    setStatus('Loading');
    void load();
  });
  const loadWhatFailed = useEffectEvent(() => loadAnew(status === 'Error'));

  useEffect(() => {
    void load();
    const stops = [
      subscribeToPersonChange(() => loadAnew(true)),
      onInternetReachable(() => loadWhatFailed()),
    ];
    return () => {
      newest.current += 1;
      stops.forEach((stop) => stop());
    };
  }, []);

  return status;
}

const NONE = [] as const;

/** The newest figure of that kind, and each one that comes after it. */
export function useHeroMetric(source: HeroMetricSource): HeroMetricResult {
  const status = useLoad(source);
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
