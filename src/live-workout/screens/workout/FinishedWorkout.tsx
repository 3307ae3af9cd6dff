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
import { liveWorkoutLocalization } from '#live-workout/strings';
import { useBehaviorSubject, useNetworkStatus } from '#platform/utilities';
import { Announcement } from '#ui/text';

import {
  getLiveWorkoutErrorBannerContent,
  type WorkoutPlace,
} from './getLiveWorkoutErrorBannerContent';
import { startSummaryLatencies, type WorkoutEnd } from './useEndSessionHandler';

interface FinishedWorkoutProps {
  workout: LiveWorkoutSession;
  /** How the last update ended. Undefined while it's under way. */
  end?: WorkoutEnd;
}

function refresh(): Promise<void> {
  liveWorkoutMetrics.recordCounter('sessionSummaryManualUpdates', 'Count');
  return sendWaitingWorkouts();
}

/**
 * Where the finished workout is stored. If its last update failed, the service lacks it until the
 * next try.
 */
function useWorkoutPlace(sessionID: string, didSaveFail: boolean): WorkoutPlace {
  const [isStorageBehind] = useBehaviorSubject(workoutStorage.isBehind);
  const [settled, setSettled] = useState<WorkoutPlace>();

  useEffect(() => {
    if (!didSaveFail) return;
    void whenWorkoutStored(sessionID).then((isStored) =>
      setSettled(isStored ? 'stored' : 'nowhere'),
    );
  }, [sessionID, didSaveFail]);

  if (!didSaveFail) return 'stored';
  if (settled) return settled;
  return isStorageBehind ? 'inMemory' : 'onPhone';
}

/** The details of the workout that has just ended, in place of the running one. */
export function FinishedWorkout({ workout, end }: FinishedWorkoutProps) {
  const { sessionID } = workout;
  const lastSyncError = useLastSyncErrorStringId();
  const isOffline = useNetworkStatus()?.isInternetReachable === false;
  const place = useWorkoutPlace(sessionID, end?.didSaveFail ?? false);
  // This is memoized, as each call is counted.
  const errorBannerContent = useMemo(
    () => getLiveWorkoutErrorBannerContent(lastSyncError, place, isOffline),
    [lastSyncError, place, isOffline],
  );
  useEffect(startSummaryLatencies, []);
  const [lastFigures] = useState(() => singletonLiveWorkoutUpdater.latestSessionSummary);
  const isSaved = end !== undefined && place === 'stored';
  // If the last update has failed, the service's figures only cover the beginning.
  const figures = end?.didSaveFail ? null : (end?.summary ?? lastFigures?.sessionSummary);

  return (
    <>
      <ActivitySessionDetailsPageFc
        sessionId={sessionID}
        sessionVersion={workout.type === 'telvoSession' ? workout.activityVersion : ''}
        sessionStartTime={workout.startTime}
        sessionEndTime={workout.endTime}
        sessionSubtype={workout.activityType}
        sessionCreation="LiveWorkout"
        // Before the band's last sync, the service may have no points yet, and showing "0" would be
        // wrong.
        sessionSummary={{
          ...(figures?.sessionScore?.amount ? figures : undefined),
          activityPause: [...workout.pauseTimes],
        }}
        showLoadingState={!end}
        errorBannerContent={errorBannerContent}
        onRefresh={refresh}
      />
      {/* Screen readers were told that saving began, so they are also told that it's done. */}
      <Announcement
        text={isSaved ? liveWorkoutLocalization.getString('activity_details_saved') : ''}
        liveness="when changed"
      />
    </>
  );
}
