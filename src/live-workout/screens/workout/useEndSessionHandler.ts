import { useEffect, useEffectEvent } from 'react';

import type { ActivitySessionSummary } from '#biometrics/requests';
import { singletonLiveWorkoutUpdater, type LiveWorkoutUpdate } from '#live-workout/engine';
import { liveWorkoutMetrics } from '#live-workout/heart-rate';
import { isKnownToBeOffline } from '#platform/utilities';

import { logWorkflowEvent, resetWorkflow } from './workoutEvents';

const LATENCY = 'liveWorkoutSessionSummary';
const FOREGROUND_LATENCY = 'liveWorkoutSessionSummaryForegroundInternet';

export interface WorkoutEnd {
  /** The service's summary, from the last update that succeeded. */
  summary: ActivitySessionSummary | null;
  didSaveFail: boolean;
}

/** Starts measuring at a workout's end. The last update stops it. */
export function startSummaryLatencies(): void {
  liveWorkoutMetrics.startLatencyTimer(LATENCY);
  liveWorkoutMetrics.startLatencyTimer(FOREGROUND_LATENCY);
}

async function recordSummary(isThere: boolean): Promise<void> {
  const isOffline = await isKnownToBeOffline();
  for (const name of isOffline ? [LATENCY] : [LATENCY, FOREGROUND_LATENCY]) {
    liveWorkoutMetrics.stopTimerAndRecordForegroundOnlyLatency(name);
    liveWorkoutMetrics.recordCounter(name, 'SuccessRate', isThere ? 1 : 0);
  }
  liveWorkoutMetrics.clearLatencyStartEvent(LATENCY);
  liveWorkoutMetrics.clearLatencyStartEvent(FOREGROUND_LATENCY);
}

const isAbout = (sessionID: string, updates: readonly LiveWorkoutUpdate[]) =>
  updates.some(
    (update) => update.updateType === 'sessionStateUpdate' && update.workoutSessionID === sessionID,
  );

async function finalize(updates: readonly LiveWorkoutUpdate[]): Promise<WorkoutEnd> {
  const last = updates.find((update) => update.updateType === 'sessionLastUpdateCallState');
  const summary = last?.latestSummary ?? null;
  const didSaveFail = last?.lastUpdateState === 'Failure';
  await logWorkflowEvent('End');
  await logWorkflowEvent('Finalize');
  await recordSummary(summary !== null);
  await resetWorkflow();
  return { summary, didSaveFail };
}

/** Calls back when the workout's last update has ended, whether it succeeded or failed. */
export function useEndSessionHandler(
  sessionID: string | undefined,
  onSessionFinalized: (end: WorkoutEnd) => void,
): void {
  const onFinalized = useEffectEvent(onSessionFinalized);

  useEffect(() => {
    if (!sessionID) return undefined;
    return singletonLiveWorkoutUpdater.addListener((isLastUpdate, updates) => {
      // After a sign-out or a deletion there is no workout anymore, and nobody waits for its
      // summary.
      if (!isLastUpdate || !singletonLiveWorkoutUpdater.session) return;
      if (isAbout(sessionID, updates)) void finalize(updates).then((end) => onFinalized(end));
    });
  }, [sessionID]);
}
