import type { TwirlExposureAdjustment } from '#native';

import type { BodyScanResult } from '../../cloud';
import type { FrameOrientation } from '../../common';

export type Phase =
  | 'initializing'
  /** The phone doesn't stand level yet. */
  | 'aligning'
  /** Nobody has been seen in the starting pose yet. */
  | 'detecting'
  | 'countdown'
  /** The person turns, and pictures are taken. */
  | 'extracting'
  /** The person or the phone has ended the filming. When the person is back, all starts over. */
  | 'interrupted'
  /** The turn is over, and the result isn't there yet. */
  | 'computing'
  /** The result is being stored in the history. */
  | 'storing'
  /** There is no result, or it couldn't be stored. The pictures are kept for another try. */
  | 'stalled'
  /**
   * The service refuses the pictures or the result. They are kept, and a later start tries once
   * more.
   */
  | 'refused'
  /** The result shows as soon as the person looks at the page. */
  | 'success'
  | 'timeout'
  | 'failed'
  /** The capture is canceled, but the camera still ends its film. */
  | 'canceled'
  /** The page is gone, or is about to go. */
  | 'closed';

export type FailureReason = 'phonePlacement' | 'cameraOcclusion' | 'computationFailure';

/** "H2K" looks for the body from head to knee only. */
export type DetectionType = 'H2K' | 'Full';

/** What is known before the camera opens. */
export interface CaptureSetup {
  /** The directory in which the camera writes. */
  directory: string;
  detectionType: DetectionType;
  /** The turn begins only when the camera has adjusted its exposure to the person. */
  waitsForExposure: boolean;
}

export interface CaptureState {
  phase: Phase;
  /** Whether the person has the page in front of them. */
  isAttended: boolean;
  isPageGone: boolean;
  setup?: CaptureSetup;
  /** The person goes on with the phone as it stands. */
  ignoreAngleEvents: boolean;
  /** The phone has stood level at least once. */
  hasAligned: boolean;
  /** Something covers the camera. */
  isOccluded: boolean;
  /** The camera's first adjustment to the person. */
  exposureAdjustment?: TwirlExposureAdjustment;
  countdownSeconds: number;
  /** Whether the camera films. When it is turned off, the film comes a moment later. */
  isFilming: boolean;
  hasTurnBegun: boolean;
  /** The sides of which there is a picture. */
  sides: readonly FrameOrientation[];
  /** The result. It may come before the turn has ended. */
  result?: BodyScanResult;
  /** Why the scan has failed. Only the phase "failed" has a reason. */
  failureReason?: FailureReason;
  /** The error because of which there is no result. */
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

/** The state of a capture that goes on after a kill. */
export const TURNED_STATE: CaptureState = {
  ...INITIAL_STATE,
  phase: 'stalled',
  hasTurnBegun: true,
};
