import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { TwirlView, type TwirlViewHandle } from '#native/twirl-view';
import { KeepScreenAliveView, LightStatusBar } from '#ui/pages';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { VbcCloseButton, vbcTrackAnalytics } from '../../common/views';
import type { Phase } from '../machine/CaptureState';
import { CaptureOverlay } from './CaptureOverlay';
import { type CaptureProps, useCapture } from './useCapture';

/** Phases in which the page has a cross. The page after a time-out has its own. */
const CANCELABLE: readonly Phase[] = [
  'initializing',
  'aligning',
  'detecting',
  'countdown',
  'extracting',
  'interrupted',
  'computing',
  'storing',
  'stalled',
  'refused',
  'failed',
];
/** Phases without a camera picture behind the cross. */
const PLAIN: readonly Phase[] = ['initializing', 'computing', 'storing', 'stalled', 'refused'];
/** Phases in which the person decides what comes next, and may have gone away. */
const RESTING: readonly Phase[] = ['interrupted', 'timeout', 'failed', 'stalled', 'refused'];

interface PivotCapturePageProps extends CaptureProps {
  /** Leads back to the instructions. */
  reviewSetup: () => void;
}

interface CaptureViewProps extends PivotCapturePageProps {
  tryAgain: () => void;
}

function Capture({ tryAgain, reviewSetup, ...props }: CaptureViewProps) {
  const view = useRef<TwirlViewHandle>(null);
  const { state, dispatch, cancel } = useCapture({ ...props, view, beginAnew: tryAgain });
  const { phase, setup, hasTurnBegun, isAttended } = state;
  const isCancelable = CANCELABLE.includes(phase);
  const isOnPicture = isCancelable && !PLAIN.includes(phase);

  return (
    <View style={styles.container}>
      {isAttended && !RESTING.includes(phase) && <KeepScreenAliveView />}
      {isOnPicture && <LightStatusBar />}
      {setup && (
        <TwirlView
          ref={view}
          directory={setup.directory}
          phase={hasTurnBegun ? 'twirl' : 'preTwirl'}
          style={StyleSheet.absoluteFill}
          onFeedback={(feedback) => dispatch({ type: 'feedbackChanged', feedback })}
          onExposureAdjustment={(adjustment) => dispatch({ type: 'exposureAdjusted', adjustment })}
          onFrame={(frame) => dispatch({ type: 'frameTaken', frame })}
          onVideo={(film) => dispatch({ type: 'filmTaken', film })}
          onTurnEnd={() => dispatch({ type: 'turnEnded' })}
          onError={({ code }) => dispatch({ type: 'cameraFailed', code })}
        />
      )}
      <View style={StyleSheet.absoluteFill}>
        <CaptureOverlay {...{ state, dispatch, cancel, tryAgain, reviewSetup }} />
        {isCancelable && (
          <VbcCloseButton
            back={cancel}
            containerStyle={styles.cross}
            imageStyle={isOnPicture && styles.onPicture}
          />
        )}
      </View>
    </View>
  );
}

/** Runs the captures. Each try is a separate capture with a new session. */
function Captures(props: PivotCapturePageProps) {
  const [tries, setTries] = useState(0);
  return <Capture key={tries} {...props} tryAgain={() => setTries(tries + 1)} />;
}

/** Films a person while they turn, and waits until their scan is in the history. */
export const PivotCapturePage = vbcTrackAnalytics('vbc_capture')(Captures);

const styles = StyleSheet.create({
  container: { flex: 1, backgroundColor: rivuzeColorsV2.primaryBackground },
  cross: { position: 'absolute', top: rivuzeSpacing.small, right: rivuzeSpacing.base },
  onPicture: { tintColor: rivuzeColorsV2.coreWhite },
});
