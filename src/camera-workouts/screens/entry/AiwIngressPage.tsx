import { useRef } from 'react';

import {
  aiwMetricsClient,
  createAnalyticsEventLogger,
  createDeviceState,
  fileSystem,
  showErrorToast,
} from '#camera-workouts/base';
import { useWorkoutEntry } from '#camera-workouts/engine';
import { aiwLocalization } from '#camera-workouts/strings';
import { FullPageSpinner } from '#camera-workouts/views';
import { AiwLogger, type WorkoutCancellation } from '#camera-workouts/vocabulary';
import { usePageEvent, usePageHandle, usePageParams } from '#core/navigation';
import { BuildInfo, describeError, describeObject } from '#platform/utilities';

import { AiwWorkoutStarter } from './AiwWorkoutStarter';
import { useWorkoutStart } from './useWorkoutStart';

const SPINNER_SIZE = 100;

/** Reports that the workout couldn't be started. There is no workout yet that could do it. */
function reportFailure(contentId: string): void {
  const sessionId = 'NO_SESSION_ID';
  const deviceState = createDeviceState({ logger: AiwLogger });
  createAnalyticsEventLogger({
    logger: AiwLogger,
    sessionMetadata: { sessionId },
    deviceState,
    fileSystem,
  }).logFatalError(sessionId, 'INGRESS', contentId);
}

/** The page that starts a workout. The workout's first page replaces it. */
export default function AiwIngressPage() {
  const { contentMetadata, contentId, onWorkoutCompleted, onWorkoutCanceled } =
    usePageParams<'AiwIngressPage'>();
  const { goBack } = usePageHandle();
  const startWorkout = useWorkoutStart('closed');
  useWorkoutEntry();
  const hasStarted = useRef(false);

  /** Leaves the page, and reports that the workout was canceled. */
  function cancel(result: WorkoutCancellation) {
    goBack();
    onWorkoutCanceled?.(result);
  }

  function fail(reason: string) {
    AiwLogger.error(
      `Failed to start AIW session from ingress page, error: ${reason}, contentMetadata: ${describeObject(contentMetadata)}`,
    );
    reportFailure(contentId);
    cancel({ adhered: false, mediaProgressMetadataMap: new Map() });
    showErrorToast(aiwLocalization('ERROR_CONTENT'));
  }

  function start() {
    aiwMetricsClient.recordCount('ingressPageMounted');
    AiwLogger.info(`Navigated to IngressPage with contentId: ${contentId}`);
    if (BuildInfo.isStoreBuild()) {
      fail('Navigated to IngressPage on Store build');
      return;
    }
    try {
      startWorkout(() =>
        AiwWorkoutStarter.start(contentMetadata, contentId, onWorkoutCompleted, cancel),
      );
      aiwMetricsClient.recordSuccess('workoutFromIngressPageStarted');
    } catch (error) {
      aiwMetricsClient.recordFailure('workoutFromIngressPageStarted');
      fail(describeError(error));
    }
  }

  usePageEvent('didFocus', () => {
    if (hasStarted.current) return;
    hasStarted.current = true;
    start();
  });

  return <FullPageSpinner size={SPINNER_SIZE} />;
}
