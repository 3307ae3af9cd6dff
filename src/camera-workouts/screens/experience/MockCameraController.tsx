import { useEffect, useEffectEvent } from 'react';

import { useApisContext } from '#camera-workouts/base';
import { aiwStateOf, getCurrentExercise } from '#camera-workouts/slice';
import { DomainStats } from '#camera-workouts/vocabulary';
import { useStoreSelector } from '#core/store';

/** Passes the workout's progress to the videos that replace the camera. Renders nothing. */
export function MockCameraController() {
  const isNeeded = useStoreSelector((state) => {
    const { debugState, experienceState } = aiwStateOf(state);
    return debugState.isMockCamEnabled && getCurrentExercise(experienceState) !== undefined;
  });
  return isNeeded ? <MockCameraFollower /> : null;
}

function MockCameraFollower() {
  DomainStats.renderStats.count('MockCameraController');
  const { mockCameraController } = useApisContext();
  const kind = useStoreSelector((state) => aiwStateOf(state).debugState.mockCamVideoType);
  const { experienceStage, interruptState } = useStoreSelector(
    (state) => aiwStateOf(state).experienceState,
  );
  const { interruptType } = interruptState;
  const exercise = useStoreSelector((state) =>
    getCurrentExercise(aiwStateOf(state).experienceState),
  );
  const step = `${exercise?.adaptationId} ${exercise?.exerciseStage}`;

  const load = useEffectEvent(() => mockCameraController.startMockCamVideosDownload(kind));
  useEffect(() => {
    if (experienceStage === 'SETUP_PAGE') load();
  }, [experienceStage]);
  useEffect(
    () => mockCameraController.onInterruptTypeChanged(),
    [mockCameraController, interruptType],
  );
  useEffect(
    () => mockCameraController.onExperienceExerciseStageChanges(),
    [mockCameraController, experienceStage, step],
  );
  return null;
}
