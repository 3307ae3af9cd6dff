import { StyleSheet, View } from 'react-native';

import { useStoreSelector } from '#core/store';
import { spinnerAnimation as Spinner } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { ExerciseStatus } from '../../base/enums';
import { braskLocalization, type BraskStringKey } from '../../strings';
import type { AudioControl } from '../audio';
import { type CaptureEvent, type CaptureState, isStarting } from '../flow';
import { DevicePositioning } from '../levelling';
import { BraskSessionEndComponent, PoseVerificationComponent } from '../views';

interface CaptureOverlayProps {
  state: CaptureState;
  dispatch: (event: CaptureEvent) => void;
  cancel: () => void;
  audioControl: AudioControl;
}

const Waiting = ({ text }: { text: BraskStringKey }) => (
  <View style={[StyleSheet.absoluteFill, styles.waiting]}>
    <Spinner width={SPINNER_SIZE} color={rivuzeColorsV2.coreWhite} />
    <RivuzeText role="status" style={styles.text}>
      {braskLocalization.getString(text)}
    </RivuzeText>
  </View>
);

/** Everything that covers the camera's picture, or the last guide video. */
export function CaptureOverlay({ state, dispatch, cancel, audioControl }: CaptureOverlayProps) {
  const isPersonInFrame = useStoreSelector(
    ({ braskDomain }) => braskDomain?.isPersonInFrame ?? false,
  );
  const { status, hasLeft } = state;
  const shared = {
    audioControl,
    onCancelPress: cancel,
    onHelpShown: () => dispatch({ type: 'helpShown' }),
    onLongUserIdle: () => dispatch({ type: 'idled' }),
  };

  switch (status) {
    case ExerciseStatus.POSITIONING:
    case ExerciseStatus.AUTOPAUSE_POSITIONING:
      return (
        <DevicePositioning
          key={state.levelling}
          {...shared}
          isPositioningBeforeExerciseBegin={status === ExerciseStatus.POSITIONING}
          shouldStartTimers={!hasLeft}
          onAlignmentComplete={() => dispatch({ type: 'aligned' })}
          onSkip={() => dispatch({ type: 'alignmentSkipped' })}
        />
      );
    case ExerciseStatus.POSE_CHECK:
      return isStarting(state) ? (
        <Waiting text="capture_loading" />
      ) : (
        <PoseVerificationComponent
          {...shared}
          isPoseVerified={isPersonInFrame}
          onPoseVerified={() => dispatch({ type: 'poseVerified' })}
          onBackToSetup={() => dispatch({ type: 'backToSetupPressed' })}
        />
      );
    case ExerciseStatus.END:
      return (
        <BraskSessionEndComponent
          uploadedVideoCount={state.exercisesUploaded.length}
          totalVideoCount={state.exercisesTotal}
          sessionPhase={state.sessionPhase}
          isOnline={state.isOnline}
          onAnimationCompleted={() => dispatch({ type: 'farewellShown' })}
          onDelete={() => dispatch({ type: 'deletePressed' })}
        />
      );
    case ExerciseStatus.APP_INACTIVE:
      return !state.networkIssue && <Waiting text="capture_restarting" />;
    default:
      return null;
  }
}

const SPINNER_SIZE = 50;

const styles = StyleSheet.create({
  waiting: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: rivuzeSpacing.base,
    paddingHorizontal: rivuzeSpacing.large,
  },
  text: { ...rivuzeFontsV2.medium, color: rivuzeColorsV2.coreWhite, textAlign: 'center' },
});
