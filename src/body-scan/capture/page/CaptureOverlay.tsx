import { DevicePositioning } from '#ui/phone-level';

import { vbcLocalization } from '../../strings';
import { MAXIMUM_ALIGNMENT_ANGLE, MINIMUM_ALIGNMENT_ANGLE } from '../effects/createCapture';
import type { CaptureState, FailureReason } from '../machine/CaptureState';
import type { CaptureEvent } from '../machine/vocabulary';
import {
  ComputationFailureError,
  CountdownView,
  OcclusionError,
  PhonePlacementError,
  ResultPendingError,
  ResultRefusedError,
  TimeoutError,
} from '../views';
import { ComputingPage } from './ComputingPage';
import { Guidance } from './Guidance';

const ERROR_SHEETS = {
  phonePlacement: PhonePlacementError,
  cameraOcclusion: OcclusionError,
  computationFailure: ComputationFailureError,
} satisfies Record<FailureReason, unknown>;

interface CaptureOverlayProps {
  state: CaptureState;
  dispatch: (event: CaptureEvent) => void;
  cancel: () => void;
  tryAgain: () => void;
  reviewSetup: () => void;
}

/** Everything that covers the camera's picture. */
export function CaptureOverlay({ state, dispatch, cancel, ...next }: CaptureOverlayProps) {
  switch (state.phase) {
    case 'aligning':
      return (
        <DevicePositioning
          minimumAngle={MINIMUM_ALIGNMENT_ANGLE}
          maximumAngle={MAXIMUM_ALIGNMENT_ANGLE}
          onAlignmentComplete={() => dispatch({ type: 'aligned' })}
          onSkip={() => dispatch({ type: 'alignmentSkipped' })}
        />
      );
    case 'detecting': {
      const texts = [
        vbcLocalization('vbc_capture_step_back'),
        vbcLocalization('vbc_capture_take_pose'),
      ];
      return <Guidance showsPose text={texts.join('\n')} />;
    }
    case 'countdown':
      return <CountdownView countdownSeconds={state.countdownSeconds} />;
    case 'extracting':
      return <Guidance text={vbcLocalization('vbc_capture_turn')} />;
    case 'computing':
    case 'storing':
    case 'success':
      return <ComputingPage />;
    // This state shows as a sheet, which covers all pages.
    case 'stalled':
      return (
        state.isAttended && (
          <ResultPendingError
            cause={state.cause}
            tryAgain={() => dispatch({ type: 'tryAgainPressed' })}
            cancel={cancel}
          />
        )
      );
    case 'refused':
      return (
        state.isAttended && (
          <ResultRefusedError
            cause={state.cause}
            tryAgain={() => dispatch({ type: 'scanAgainPressed' })}
            cancel={cancel}
          />
        )
      );
    case 'timeout':
      return <TimeoutError {...next} cancel={cancel} />;
    case 'interrupted':
    case 'failed': {
      const ErrorSheet = ERROR_SHEETS[state.failureReason ?? 'computationFailure'];
      return (
        state.isAttended && (
          <ErrorSheet cause={state.cause} tryAgain={next.tryAgain} cancel={cancel} />
        )
      );
    }
    default:
      return null;
  }
}
