import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useSystemBack } from '#core/navigation';
import type { StoredAccessoryStatus } from '#core/store';
import {
  getOngoingLiveWorkoutScore,
  isLiveWorkoutNoScoreSession,
  singletonLiveWorkoutApiManager,
  type LiveWorkoutSession,
} from '#live-workout/engine';
import { liveWorkoutMetrics, useIntensityResolverFromAge } from '#live-workout/heart-rate';
import { liveWorkoutLocalization } from '#live-workout/strings';
import { ONE_SECOND_MS } from '#platform/utilities';
import { RivuzeLivePageContentWrapper } from '#ui/pages';
import { LiveRegion, RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { LiveWorkoutBackground } from '../heart-rate/pictures';
import { useNonStaleLiveHeartRate } from '../heart-rate/readers';
import type { LiveHeartRateState } from '../heart-rate/resolveLiveHeartRateState';
import { LiveWorkoutBiometricsGroup } from '../parts/biometrics/LiveWorkoutBiometricsGroup';
import { LiveWorkoutSwipeBiometricsGroup } from '../parts/biometrics/LiveWorkoutSwipeBiometricsGroup';
import { LiveWorkoutButtonGroup } from '../parts/running/LiveWorkoutButtonGroup';
import { LiveWorkoutCircleContent } from '../parts/running/LiveWorkoutCircleContent';
import { LiveWorkoutHeader } from '../parts/running/LiveWorkoutHeader';
import type { LiveWorkoutScoreIndicatorProps } from '../parts/running/LiveWorkoutScoreIndicator';
import { recordFirstScore } from '../parts/running/useLiveWorkoutScore';
import { usePhoneSize } from '../parts/usePhoneSize';
import { useConnectivityWarning } from './useConnectivityWarning';
import { logButtonTap, logWorkflowEvent } from './workoutEvents';

const { pauseLiveWorkout, registerDataUpdateListener, resumeLiveWorkout, stopLiveWorkout } =
  singletonLiveWorkoutApiManager;

const getPausedSeconds = ({ pauseTimes }: LiveWorkoutSession) =>
  pauseTimes.reduce(
    (sum, pause) => sum + Date.parse(pause.pauseEndTime) - Date.parse(pause.pauseStartTime),
    0,
  ) / ONE_SECOND_MS;

/** The first points. Undefined while they are awaited. The circle follows later ones by itself. */
function useFirstPoints(wasFound: boolean, onMissing: () => void): number | undefined {
  const [points, setPoints] = useState<number>();

  const listen = useEffectEvent(() => {
    const keep = (found: number) => setPoints((known) => known ?? found);
    // For a new workout, storage may still have the last one's points.
    if (wasFound) {
      getOngoingLiveWorkoutScore().then(
        (text) => text && keep(Number(text)),
        () => {},
      );
    }
    return registerDataUpdateListener(({ activityScore }) => {
      if (activityScore === null) return onMissing();
      recordFirstScore();
      keep(activityScore);
    });
  });
  useEffect(() => listen(), []);

  return points;
}

interface PointsAndHeartRateProps extends LiveWorkoutScoreIndicatorProps {
  bandState: LiveHeartRateState;
  loading: boolean;
}

/** This is a component of its own, so that a new heart rate doesn't redraw the rest. */
function PointsAndHeartRate({ bandState: givenState, ...points }: PointsAndHeartRateProps) {
  const { phoneSizeType } = usePhoneSize();
  const { bandState, liveHeartRate } = useNonStaleLiveHeartRate(givenState);
  const resolveIntensity = useIntensityResolverFromAge();

  return (
    <LiveWorkoutCircleContent
      {...points}
      size={phoneSizeType}
      testID="LiveWorkoutCircle"
      bandState={bandState}
      heartRate={liveHeartRate?.bpm}
      intensity={resolveIntensity(liveHeartRate?.bpm)}
    />
  );
}

function recordFirstDrawing(): void {
  liveWorkoutMetrics.stopTimerAndRecordForegroundOnlyLatency('firstLiveScreenRender');
  for (const name of ['firstScoreUpdateForegroundInternet', 'firstHeartRateUpdate']) {
    liveWorkoutMetrics.clearLatencyStartEvent(name);
    liveWorkoutMetrics.startLatencyTimer(name);
  }
}

function resume(): void {
  void resumeLiveWorkout();
  void logWorkflowEvent('Resume').then(() => logButtonTap('PlayButton'));
}

function stop({ sessionID }: LiveWorkoutSession): void {
  void stopLiveWorkout(sessionID);
  void logWorkflowEvent('End').then(() => logButtonTap('StopButton'));
}

interface RunningWorkoutProps {
  workout: LiveWorkoutSession;
  /** Whether the workout was running before its page opened. */
  wasFound: boolean;
  bandState: LiveHeartRateState;
  accessoryStatus: StoredAccessoryStatus;
  batteryLevel?: number;
}

/** A running or paused workout. Only its own buttons leave the page. */
export function RunningWorkout(props: RunningWorkoutProps) {
  const { workout, wasFound, bandState, accessoryStatus, batteryLevel } = props;
  const isActive = !workout.pauseStartTime;
  const { width } = usePhoneSize();
  const [arePointsStale, setArePointsStale] = useState(false);
  const points = useFirstPoints(wasFound, () => setArePointsStale(true));
  const warning = useConnectivityWarning({
    accessoryStatus,
    batteryLevel,
    arePointsStale: arePointsStale && !isLiveWorkoutNoScoreSession(workout),
  });

  useSystemBack(() => {});
  useEffect(recordFirstDrawing, []);

  const diameter = CIRCLE_SHARE * width;
  return (
    <RivuzeLivePageContentWrapper fullpage backgroundImage={LiveWorkoutBackground}>
      <View style={styles.page}>
        <LiveWorkoutHeader
          isActive={isActive}
          startTime={workout.startTime}
          pauseStartTime={workout.pauseStartTime}
          pausedSeconds={getPausedSeconds(workout)}
        />
        <View
          style={[styles.circle, !isActive && styles.paused, { width: diameter, height: diameter }]}
        >
          <PointsAndHeartRate
            bandState={bandState}
            loading={points === undefined && !isLiveWorkoutNoScoreSession(workout)}
            lastKnownScore={points}
            isScoreUpdateStoppedDueToInternetOrAccessory={warning?.stopsPoints ?? false}
            callbackForUpdateScoreCallFailures={setArePointsStale}
          />
        </View>
        <LiveWorkoutSwipeBiometricsGroup isPrototype data={[]} />
        <LiveWorkoutBiometricsGroup isPrototype />
        <LiveRegion role="status" style={styles.messages}>
          {!isActive && (
            <RivuzeText style={styles.state}>
              {liveWorkoutLocalization.getString('live_workout_paused')}
            </RivuzeText>
          )}
          {warning && <RivuzeText style={styles.warning}>{warning.text}</RivuzeText>}
        </LiveRegion>
        <LiveWorkoutButtonGroup
          isActive={isActive}
          onPausePress={pauseLiveWorkout}
          onPlayPress={resume}
          onStopPress={() => stop(workout)}
        />
      </View>
    </RivuzeLivePageContentWrapper>
  );
}

/** The circle's share of the phone's width. It leaves room for the messages on small phones too. */
const CIRCLE_SHARE = 0.8;

const styles = StyleSheet.create({
  page: {
    flexGrow: 1,
    alignSelf: 'stretch',
    alignItems: 'center',
    padding: rivuzeSpacing.outsideGutter,
  },
  circle: {
    alignItems: 'center',
    borderRadius: 999,
    backgroundColor: '#50588D',
  },
  paused: { backgroundColor: rivuzeColorsV2.coreDark },
  messages: { alignItems: 'center', gap: rivuzeSpacing.tiny, marginTop: rivuzeSpacing.small },
  state: { ...rivuzeFontsV2.h4, color: rivuzeColorsV2.coreWhite },
  warning: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.coreWhite, textAlign: 'center' },
});
