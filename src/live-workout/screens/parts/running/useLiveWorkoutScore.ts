/*
 * Listens to the workout engine and turns its updates into the points to show and whether they are
 * outdated. Two things make them outdated: a data update without a score, or a failed last call.
 * Both listeners live as long as the component, and each arriving score also feeds the latency
 * metrics.
 */
import { useEffect, useState } from 'react';

import {
  singletonLiveWorkoutApiManager,
  type LiveWorkoutDataUpdate,
  type LiveWorkoutStateUpdate,
} from '#live-workout/engine';
import { liveWorkoutMetrics } from '#live-workout/heart-rate';

const {
  clearLatencyStartEvent,
  startLatencyTimer,
  stopTimerAndRecordForegroundOnlyLatency: recordLatency,
} = liveWorkoutMetrics;

export function recordFirstScore(): void {
  recordLatency('firstScoreUpdateForegroundInternet');
}

/**
 * The running workout's points. After a failed update the last ones stay, and count as outdated.
 */
export function useLiveWorkoutScore(initialScore: number) {
  const [latest, setLatest] = useState<{ score?: number; isMissing: boolean }>({
    isMissing: false,
  });
  const [lastCall, setLastCall] = useState<LiveWorkoutStateUpdate['lastUpdateState']>('Success');

  useEffect(() => {
    function takeScore({ activityScore }: LiveWorkoutDataUpdate) {
      if (activityScore === null) {
        // The score is kept and just marked: after 12 and then null, 12 is still returned, but as
        // outdated.
        setLatest(({ score }) => ({ score, isMissing: true }));
        return;
      }
      setLatest({ score: activityScore, isMissing: false });
      recordFirstScore();
      recordLatency('scoreUpdateForegroundInternet');
      // The timer is stopped for this score and started again at once, so the next record covers
      // the time between two scores.
      startLatencyTimer('scoreUpdateForegroundInternet');
    }

    const removals = [
      singletonLiveWorkoutApiManager.registerStateUpdateListener((update) =>
        setLastCall(update.lastUpdateState),
      ),
      singletonLiveWorkoutApiManager.registerDataUpdateListener(takeScore),
    ];
    // On unmounting, the running measurements are dropped too, so that a later workout doesn't end
    // one that began here.
    return () => {
      removals.forEach((remove) => remove());
      clearLatencyStartEvent('firstScoreUpdateForegroundInternet');
      clearLatencyStartEvent('scoreUpdateForegroundInternet');
    };
  }, []);

  return {
    // The earlier points may be read from storage late, so they aren't copied into the state.
    parsedScore: latest.score ?? initialScore,
    isStale: latest.isMissing || lastCall === 'Failure',
  };
}
