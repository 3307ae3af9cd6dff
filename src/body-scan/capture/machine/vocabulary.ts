import type {
  TwirlCommand,
  TwirlExposureAdjustment,
  TwirlFeedback,
  TwirlFrame,
  TwirlVideo,
} from '#native';
import type { Change, EventOf, Rules } from '#platform/machine';
import type { Refusal } from '#platform/outbox';

import type { BodyScanResult, SessionStatus } from '../../cloud';
import type { ExtractedFrame } from '../../common';
import type { AudioEvent } from '../audio';
import type { CaptureSetup, CaptureState } from './CaptureState';

/** The events, each with its data. */
export interface EventData {
  // Events of the page, the application and the person.
  started: unknown;
  /** The person sees something other than this page. */
  unattended: unknown;
  attended: unknown;
  cancelPressed: unknown;
  tryAgainPressed: unknown;
  /** The person wants another scan in place of the refused one. */
  scanAgainPressed: unknown;
  /** The person has left, or has deleted all their scans, including this one. */
  historyEmptied: { isDeletion: boolean };
  closed: unknown;

  // Events of the phone's angle.
  aligned: unknown;
  alignmentSkipped: unknown;
  tilted: unknown;

  // Events of the camera.
  feedbackChanged: { feedback: TwirlFeedback };
  exposureAdjusted: { adjustment: TwirlExposureAdjustment };
  frameTaken: { frame: TwirlFrame };
  turnEnded: unknown;
  filmTaken: { film: TwirlVideo };
  cameraFailed: { code: string };

  // Events of the timers.
  secondPassed: { secondsRemaining: number };
  levellingLimitPassed: unknown;
  poseLimitPassed: unknown;
  occlusionLimitPassed: unknown;
  turnLimitPassed: unknown;
  filmLimitPassed: unknown;
  resultLimitPassed: unknown;

  // Outcomes of the effects.
  prepared: { setup: CaptureSetup };
  computed: { result: BodyScanResult };
  stored: unknown;
  /** After a passing failure, the same pictures may still give a result. */
  computationFailed: { cause?: unknown; isPassing?: boolean };
  refusalNoted: { refusal: Refusal };
}

export type CaptureEvent = EventOf<EventData>;

/** Steps that count in metrics or analytics. */
export type Milestone =
  | 'started'
  | 'aligned'
  | 'searchStarted'
  | 'poseHeld'
  | 'frameExtracted'
  | 'turnComplete'
  | 'badlyPlaced'
  | 'occluded'
  | 'poseTimedOut'
  | 'turnTimedOut'
  | 'canceledBeforeTurn'
  | 'canceledInTurn';

export type Effect =
  | { type: 'prepare' }
  | { type: 'command'; command: TwirlCommand }
  | { type: 'say'; event: AudioEvent }
  | { type: 'silence' }
  | { type: 'collect'; frame: ExtractedFrame }
  /** Deletes a picture that isn't needed. */
  | { type: 'drop'; frame: TwirlFrame }
  | { type: 'saveVideo'; film: TwirlVideo }
  /** Notes that the person has turned, so that a kill no longer loses their scan. */
  | { type: 'note' }
  | { type: 'compute' }
  | { type: 'store'; result: BodyScanResult }
  | { type: 'patchFrames' }
  /** Ends the capture without a result: its session is told why, and all pictures are deleted. */
  | { type: 'giveUp'; status: SessionStatus }
  /** Leaves the scan until its person is back. */
  | { type: 'leaveToOwner' }
  | { type: 'noteRefusal' }
  /** Deletes what the camera has left. */
  | { type: 'tidy' }
  | { type: 'leave'; outcome: 'completed' | 'canceled' }
  /** Tells of a failure after the person has left the page. */
  | { type: 'tellFailure'; cause?: unknown }
  /** Starts over with another capture. */
  | { type: 'beginAnew' }
  | { type: 'report'; milestone: Milestone };

export type CaptureRules = Rules<EventData, CaptureState, Change<CaptureState, Effect>>;
