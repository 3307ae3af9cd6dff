import { StyleSheet, View } from 'react-native';

import { usePageParams } from '#core/navigation';
import { perfPageAnalysis } from '#platform/metrics';
import { isKnownToBeOffline } from '#platform/utilities';
import { KeepScreenAliveView, LightStatusBar, usePageInsets } from '#ui/pages';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { ExerciseStatus } from '../../base/enums';
import { BraskCloseButton } from '../../views/controls';
import { AssessmentAudioComponent } from '../audio';
import { isStarting } from '../flow';
import { AnimatedCameraContainer, BraskCameraView, NetworkIssueModal } from '../views';
import { CaptureOverlay } from './CaptureOverlay';
import { GuideVideo } from './GuideVideo';
import { useCapture } from './useCapture';

const { POSITIONING, AUTOPAUSE_POSITIONING, POSE_CHECK, CAPTURE, SUCCESS, END } = ExerciseStatus;

const GUIDED = [CAPTURE, SUCCESS, END];
const FULL_SCREEN = [POSITIONING, AUTOPAUSE_POSITIONING, POSE_CHECK];
const ON_CAMERA = [...FULL_SCREEN, CAPTURE, SUCCESS];

/** Films the exercises of one assessment, and stays until all of them are in the cloud. */
function BraskCapturePage() {
  const { top } = usePageInsets();
  const { state, dispatch, audioControl, noteGuideMoves, noteGuideError } = useCapture();
  const { status, isFilming, networkIssue, away, hasLeft } = state;
  // Full-screen views have a cross of their own.
  const hasOwnCross = FULL_SCREEN.includes(status) && !isStarting(state);
  const cancel = () => dispatch({ type: 'cancelPressed' });

  async function tryAgain() {
    dispatch({ type: 'tryAgainPressed', isOnline: !(await isKnownToBeOffline()) });
  }

  return (
    <View style={styles.page}>
      <KeepScreenAliveView />
      <LightStatusBar />
      {GUIDED.includes(status) && (
        <>
          <GuideVideo
            {...{ state, dispatch, audioControl }}
            onMoves={noteGuideMoves}
            onError={noteGuideError}
          />
          <View style={[styles.statusBar, { height: top }]} />
        </>
      )}
      {ON_CAMERA.includes(status) && !hasLeft && (
        <AnimatedCameraContainer
          isFullScreen={FULL_SCREEN.includes(status)}
          isRecording={status === CAPTURE && isFilming}
        >
          <BraskCameraView />
        </AnimatedCameraContainer>
      )}
      <CaptureOverlay {...{ state, dispatch, audioControl, cancel }} />
      {!hasOwnCross && (
        <BraskCloseButton
          color={rivuzeColorsV2.coreWhite}
          style={[styles.close, { top }]}
          onPress={cancel}
        />
      )}
      <AssessmentAudioComponent audioControl={audioControl} />
      <NetworkIssueModal
        // Hidden while another page is in front, as a sheet covers all pages.
        visible={networkIssue !== undefined && !away.includes('page')}
        onTryAgain={() => void tryAgain()}
        onClose={() => dispatch({ type: 'giveUpPressed' })}
      />
    </View>
  );
}

export default perfPageAnalysis('BraskCapturePage', usePageParams)(BraskCapturePage);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: rivuzeColorsV2.coreDark },
  // A guide video may be too bright for the status bar's text.
  statusBar: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    backgroundColor: rivuzeColorsV2.coreDark,
  },
  close: {
    position: 'absolute',
    right: rivuzeSpacing.base,
    borderRadius: rivuzeSpacing.large,
    // The cross needs a dark ground as well.
    backgroundColor: rivuzeColorsV2.coreDark,
  },
});
