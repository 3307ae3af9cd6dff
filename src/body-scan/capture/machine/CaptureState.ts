import type { TwirlExposureAdjustment } from '#native';

import type { BodyScanResult } from '../../cloud';
import type { FrameOrientation } from '../../common';

export type Phase =
  | 'initializing'
  /** Until the phone stands level. */
  | 'aligning'
  /** Until somebody is seen in the starting pose. */
  | 'detecting'
  | 'countdown'
  /** The person turns. */
  | 'extracting'
  /** The person or the phone has ended the filming. Once they are back, all begins anew. */
  | 'interrupted'
  /** The turn is over, and the result isn't there yet. */
  | 'computing'
  /** The result goes into the history. */
  | 'storing'
  /** Neither has come about so far. The pictures are kept for another try. */
  | 'stalled'
  /** The service says no to the pictures or to the result. They are kept: a later start asks once more. */
  | 'refused'
  /** The result is shown as soon as the person has the page before them. */
  | 'success'
  | 'timeout'
  | 'failed'
  /** For the moment that the camera needs to end its film. */
  | 'canceled'
  /** The page is gone, or about to go. */
  | 'closed';

export type FailureReason = 'phonePlacement' | 'cameraOcclusion' | 'computationFailure';

/** "H2K" looks from head to knee only. */
export type DetectionType = 'H2K' | 'Full';

/** What is known before the camera opens. */
export interface CaptureSetup {
  /** Where the camera writes. */
  directory: string;
  detectionType: DetectionType;
  /** The turn begins only when the camera has adjusted its exposure to the person. */
  waitsForExposure: boolean;
}

export interface CaptureState {
  phase: Phase;
  /** The person has the page before them. */
  isAttended: boolean;
  isPageGone: boolean;
  setup?: CaptureSetup;
  /** The person goes on with the phone as it stands. */
  ignoreAngleEvents: boolean;
  /** The phone has stood level once. */
  hasAligned: boolean;
  /** Something lies before the camera. */
  isOccluded: boolean;
  /** The camera's first adjustment to the person. */
  exposureAdjustment?: TwirlExposureAdjustment;
  countdownSeconds: number;
  /** Once the camera is off, the film comes a moment later. */
  isFilming: boolean;
  hasTurnBegun: boolean;
  /** Whose pictures have come. */
  sides: readonly FrameOrientation[];
  /** It may come before the turn has ended. */
  result?: BodyScanResult;
  /** Only in "failed". */
  failureReason?: FailureReason;
  /** What has kept the result away. */
  cause?: unknown;
}

export const twirlCountdownSeconds = 3;

export const INITIAL_STATE: CaptureState = {
  phase: 'initializing',
  isAttended: true,
  isPageGone: false,
  ignoreAngleEvents: false,
  hasAligned: false,
  isOccluded: false,
  countdownSeconds: twirlCountdownSeconds,
  isFilming: false,
  hasTurnBegun: false,
  sides: [],
};

/** That of a capture which goes on after a kill. */
export const TURNED_STATE: CaptureState = {
  ...INITIAL_STATE,
  phase: 'stalled',
  hasTurnBegun: true,
};
