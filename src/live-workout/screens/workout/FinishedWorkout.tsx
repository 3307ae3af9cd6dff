import { useEffect, useMemo, useState } from 'react';

import { workoutStorage } from '#activity/data';
import { useLastSyncErrorStringId } from '#connectivity/sync-state';
import { ActivitySessionDetailsPageFc } from '#live-workout/details';
import {
  sendWaitingWorkouts,
  singletonLiveWorkoutUpdater,
  whenWorkoutStored,
  type LiveWorkoutSession,
} from '#live-workout/engine';
import { liveWorkoutMetrics } from '#live-workout/heart-rate';
import { useBehaviorSubject, useNetworkStatus } from '#platform/utilities';

import {
  getLiveWorkoutErrorBannerContent,
  type WorkoutPlace,
} from './getLiveWorkoutErrorBannerContent';
import { startSummaryLatencies, type WorkoutEnd } from './useEndSessionHandler';

interface FinishedWorkoutProps {
  workout: LiveWorkoutSession;
  /** None while the last update is under way. */
  end?: WorkoutEnd;
}

function refresh(): Promise<void> {
  liveWorkoutMetrics.recordCounter('sessionSummaryManualUpdates', 'Count');
  return sendWaitingWorkouts();
}

/** The service lacks a workout whose last update failed, until that has been tried again. */
function useWorkoutPlace(sessionID: string, didSaveFail: boolean): WorkoutPlace {
  const [isStorageBehind] = useBehaviorSubject(workoutStorage.isBehind);
  const [isSettled, setIsSettled] = useState(false);

  useEffect(() => {
    if (didSaveFail) void whenWorkoutStored(sessionID).then(() => setIsSettled(true));
  }, [sessionID, didSaveFail]);

  if (!didSaveFail || isSettled) return 'stored';
  return isStorageBehind ? 'inMemory' : 'onPhone';
}

/** The details of the workout just ended, in its place. */
export function FinishedWorkout({ workout, end }: FinishedWorkoutProps) {
  const { sessionID } = workout;
  const lastSyncError = useLastSyncErrorStringId();
  const isOffline = useNetworkStatus()?.isInternetReachable === false;
  const place = useWorkoutPlace(sessionID, end?.didSaveFail ?? false);
  // Each answer is counted, so not at every drawing.
  const errorBannerContent = useMemo(
    () => getLiveWorkoutErrorBannerContent(lastSyncError, place, isOffline),
    [lastSyncError, place, isOffline],
  );
  useEffect(startSummaryLatencies, []);
  const [lastFigures] = useState(() => singletonLiveWorkoutUpdater.latestSessionSummary);
  // When the last update has failed, the service has measured only the beginning.
  const figures = end?.didSaveFail ? null : (end?.summary ?? lastFigures?.sessionSummary);

  return (
    <ActivitySessionDetailsPageFc
      sessionId={sessionID}
      sessionVersion={workout.type === 'telvoSession' ? workout.activityVersion : ''}
      sessionStartTime={workout.startTime}
      sessionEndTime={workout.endTime}
      sessionSubtype={workout.activityType}
      sessionCreation="LiveWorkout"
      // Before the band's last sync, the service may answer without any: "0" would be untrue.
      sessionSummary={{
        ...(figures?.sessionScore?.amount ? figures : undefined),
        activityPause: [...workout.pauseTimes],
      }}
      showLoadingState={!end}
      errorBannerContent={errorBannerContent}
      onRefresh={refresh}
    />
  );
}
