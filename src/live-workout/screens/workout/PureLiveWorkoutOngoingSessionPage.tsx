import { useEffect, useState } from 'react';

import { usePageHandle } from '#core/navigation';
import type { StoredAccessoryStatus } from '#core/store';
import {
  liveWorkoutDurations,
  useLiveWorkoutSession,
  type LiveWorkoutSession,
} from '#live-workout/engine';
import { liveWorkoutMetrics } from '#live-workout/heart-rate';
import { preparePostWorkoutPage } from '#live-workout/post-workout';
import type { SessionSubtype } from '#platform/health-data';
import { ONE_SECOND_MS } from '#platform/utilities';

import type { LiveHeartRateState } from '../heart-rate/resolveLiveHeartRateState';
import { FinishedWorkout } from './FinishedWorkout';
import { LiveWorkoutCountDownView } from './LiveWorkoutCountDownView';
import { RunningWorkout } from './RunningWorkout';
import { startLiveWorkoutFromScreen } from './startLiveWorkoutFromScreen';
import { useEndSessionHandler, type WorkoutEnd } from './useEndSessionHandler';
import { resetWorkflow } from './workoutEvents';

/** The workout that this page shows. It stays when the next one begins. */
function usePageWorkout() {
  const held = useLiveWorkoutSession();
  const [workout, setWorkout] = useState<LiveWorkoutSession | undefined>(
    held && !held.endTime ? held : undefined,
  );
  const isShown = held && (workout ? held.sessionID === workout.sessionID : !held.endTime);
  if (isShown && held !== workout) setWorkout(held);

  return { workout, isLost: !!workout && !workout.endTime && !held };
}

interface PureLiveWorkoutOngoingSessionPageProps {
  sessionSubtype?: SessionSubtype;
  bandState: LiveHeartRateState;
  accessoryStatus: StoredAccessoryStatus;
  /** The band's battery level in percent. */
  batteryLevel?: number;
}

/**
 * Shows the countdown, unless a workout is running already, and then the workout and its details.
 */
export function PureLiveWorkoutOngoingSessionPage(props: PureLiveWorkoutOngoingSessionPageProps) {
  const { sessionSubtype, ...band } = props;
  const { goBack } = usePageHandle();
  const { workout, isLost } = usePageWorkout();
  const [wasFound] = useState(workout !== undefined);
  const [end, setEnd] = useState<WorkoutEnd>();
  useEndSessionHandler(workout?.sessionID, setEnd);
  useEffect(() => void preparePostWorkoutPage(), []);

  // If the workout is gone, the person has signed out, or has deleted all data.
  useEffect(() => {
    if (isLost) goBack();
  }, [isLost, goBack]);

  async function begin() {
    liveWorkoutMetrics.startLatencyTimer('firstLiveScreenRender');
    // The last workout's page may have been closed too early to reset its workflow.
    void resetWorkflow();
    if (!(await startLiveWorkoutFromScreen(sessionSubtype))) goBack();
  }

  if (!workout) {
    return (
      <LiveWorkoutCountDownView
        maxCountDownSeconds={liveWorkoutDurations.countdown / ONE_SECOND_MS}
        isFinishedCallback={() => void begin()}
      />
    );
  }
  return workout.endTime ? (
    <FinishedWorkout workout={workout} end={end} />
  ) : (
    <RunningWorkout {...band} workout={workout} wasFound={wasFound} />
  );
}
