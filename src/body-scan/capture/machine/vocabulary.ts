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

/** Each event with what it carries. */
export interface EventData {
  // The page, the application and the person.
  started: unknown;
  /** Something else lies before the person. */
  unattended: unknown;
  attended: unknown;
  cancelPressed: unknown;
  tryAgainPressed: unknown;
  /** In place of a scan that is refused. */
  scanAgainPressed: unknown;
  /** The person has left, or has deleted all their scans: that means this one, too. */
  historyEmptied: { isDeletion: boolean };
  closed: unknown;

  // The phone's angle.
  aligned: unknown;
  alignmentSkipped: unknown;
  tilted: unknown;

  // The camera.
  feedbackChanged: { feedback: TwirlFeedback };
  exposureAdjusted: { adjustment: TwirlExposureAdjustment };
  frameTaken: { frame: TwirlFrame };
  turnEnded: unknown;
  filmTaken: { film: TwirlVideo };
  cameraFailed: { code: string };

  // The timers.
  secondPassed: { secondsRemaining: number };
  levellingLimitPassed: unknown;
  poseLimitPassed: unknown;
  occlusionLimitPassed: unknown;
  turnLimitPassed: unknown;
  filmLimitPassed: unknown;
  resultLimitPassed: unknown;

  // What comes of the effects.
  prepared: { setup: CaptureSetup };
  computed: { result: BodyScanResult };
  stored: unknown;
  /** What is passing may go well with the same pictures. */
  computationFailed: { cause?: unknown; isPassing?: boolean };
  refusalNoted: { refusal: Refusal };
}

export type CaptureEvent = EventOf<EventData>;

/** What is worth a metric or an analytics event. */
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
  /** A picture that nobody waits for. */
  | { type: 'drop'; frame: TwirlFrame }
  | { type: 'saveVideo'; film: TwirlVideo }
  /** The person has turned: a kill no longer loses their scan. */
  | { type: 'note' }
  | { type: 'compute' }
  | { type: 'store'; result: BodyScanResult }
  | { type: 'patchFrames' }
  /** The capture ends without a result: its session is told why, and no picture stays. */
  | { type: 'giveUp'; status: SessionStatus }
  /** The scan goes on once its person is back. */
  | { type: 'leaveToOwner' }
  | { type: 'noteRefusal' }
  /** Deletes what the camera has left. */
  | { type: 'tidy' }
  | { type: 'leave'; outcome: 'completed' | 'canceled' }
  /** For who has left the page. */
  | { type: 'tellFailure'; cause?: unknown }
  /** With a capture of its own. */
  | { type: 'beginAnew' }
  | { type: 'report'; milestone: Milestone };

export type CaptureRules = Rules<EventData, CaptureState, Change<CaptureState, Effect>>;
