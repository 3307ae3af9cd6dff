import { useRef } from 'react';

import { aiwMetricsClient, showErrorToast } from '#camera-workouts/base';
import { FlowDirector } from '#camera-workouts/engine';
import { aiwLocalization } from '#camera-workouts/strings';
import { FullPageSpinner } from '#camera-workouts/views';
import { AiwLogger } from '#camera-workouts/vocabulary';
import { usePageEvent, usePageHandle, usePageParams } from '#core/navigation';
import { BuildInfo, describeError, describeObject } from '#platform/utilities';

import { AiwWorkoutStarter } from './AiwWorkoutStarter';
import { useWorkoutStart } from './useWorkoutStart';

const SPINNER_SIZE = 100;

/** The way into a workout, whose first page takes its place. */
export default function AiwIngressPage() {
  const { contentMetadata, contentId, onWorkoutCompleted, onWorkoutCanceled } =
    usePageParams<'AiwIngressPage'>();
  const { goBack } = usePageHandle();
  const startWorkout = useWorkoutStart();
  const hasStarted = useRef(false);

  function fail(reason: string) {
    AiwLogger.error(
      `Failed to start AIW session from ingress page, error: ${reason}, contentMetadata: ${describeObject(contentMetadata)}`,
    );
    goBack();
    onWorkoutCanceled?.({ adhered: false, mediaProgressMetadataMap: new Map() });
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
        AiwWorkoutStarter.start(contentMetadata, contentId, onWorkoutCompleted, onWorkoutCanceled),
      );
      aiwMetricsClient.recordSuccess('workoutFromIngressPageStarted');
    } catch (error) {
      aiwMetricsClient.recordFailure('workoutFromIngressPageStarted');
      fail(describeError(error));
    }
  }

  usePageEvent('didFocus', () => {
    if (!hasStarted.current) {
      hasStarted.current = true;
      start();
    } else if (!FlowDirector.instance) {
      // Another page lay over this one meanwhile, which has ended the workout.
      goBack();
    }
  });

  return <FullPageSpinner size={SPINNER_SIZE} />;
}
