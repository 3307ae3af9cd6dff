import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { domainState } from '#camera-workouts/base';
import { FlowDirector } from '#camera-workouts/engine';
import { isTrainerShown } from '#camera-workouts/rules';
import { aiwActionCreators, aiwStateOf } from '#camera-workouts/slice';
import { aiwLocalization } from '#camera-workouts/strings';
import { absoluteFillParent, FullPageSpinner } from '#camera-workouts/views';
import { dispatch, useStoreSelector } from '#core/store';
import { useBehaviorSubject } from '#platform/utilities';
import { rivuzeColorsV2 } from '#ui/tokens';

import { DebugOverlays } from '../overlays/developer/DebugOverlays';
import { InterruptOverlayController } from '../overlays/InterruptOverlayController';
import { TapHint } from '../overlays/TapHint';
import { WorkoutCamera } from '../players/WorkoutCamera';
import { ExperienceCameraOverlay } from './ExperienceCameraOverlay';
import { MockCameraController } from './MockCameraController';
import { PreconditionsOverlay } from './PreconditionsOverlay';

interface ExperienceViewProps {
  film: ReactNode;
  /** The content over the video. */
  children: ReactNode;
}

/** The layers that all workouts have, with the lowest first. */
export function ExperienceView({ film, children }: ExperienceViewProps) {
  const stage = useStoreSelector((state) => aiwStateOf(state).experienceState.experienceStage);
  const [cameraManager] = useState(() => FlowDirector.instance?.services.cameraManager);
  const [domain] = useBehaviorSubject(domainState);
  const isEnding = domain !== 'active' || stage === 'CONGRATULATION';

  return (
    <View style={styles.page}>
      {film}
      {isTrainerShown(stage) && (
        <Pressable
          role="button"
          aria-label={aiwLocalization('PAUSE_WORKOUT')}
          onPress={() => dispatch(aiwActionCreators.setIsScreenTapped(true))}
          style={absoluteFillParent}
        />
      )}
      {children}
      {cameraManager && <WorkoutCamera cameraManager={cameraManager} />}
      <ExperienceCameraOverlay experienceStage={stage} />
      <MockCameraController />
      {isEnding ? (
        // This covers the workout while its last repetitions are being saved.
        <View style={[absoluteFillParent, styles.cover]}>
          <FullPageSpinner />
        </View>
      ) : (
        <>
          <TapHint />
          <PreconditionsOverlay />
          <InterruptOverlayController />
        </>
      )}
      <DebugOverlays />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'black' },
  cover: { backgroundColor: rivuzeColorsV2.coreDark },
});
