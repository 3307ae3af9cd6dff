import type { AssessmentViewName } from '../../services/analytics';
import type { PoseOutcome } from '../../services/catalog';
import type { CaptureState, FatalReason, TakeId } from './CaptureState';

interface OfSession {
  session: number;
}

/** Each event with what it carries. */
export interface EventData {
  // The page and the application.
  opened: unknown;
  /** Another page lies over this one, or no longer. */
  covered: unknown;
  uncovered: unknown;
  appStateChanged: { appState: 'active' | 'inactive' | 'background' };
  /** Also the system's back, and the views' own buttons. */
  cancelPressed: unknown;
  backToSetupPressed: unknown;
  /** By a link or a sign-out: nobody hears how it has ended. */
  closed: unknown;

  // What comes between.
  callIncoming: unknown;
  callConnected: unknown;
  notificationEnded: unknown;

  // The phone and the person before it.
  aligned: unknown;
  alignmentSkipped: unknown;
  tilted: unknown;
  poseVerified: unknown;
  helpShown: unknown;
  /** For a minute nobody has done what was asked. */
  idled: unknown;

  // The guide video.
  /** From here on the person exercises. */
  captureStartPassed: TakeId;
  /** The person is done with the last exercise: a phone that is picked up does no harm. */
  captureEndPassed: TakeId;
  guideEnded: TakeId;

  // What comes of the effects.
  sessionStarted: OfSession & { sessionId: string; exercisesTotal: number };
  /** The film is whole. */
  recordingStopped: TakeId;
  exerciseUploaded: OfSession & { index: number };
  /** Nothing has moved for a minute, with the network there and the application in front. */
  uploadsStalled: OfSession;
  sessionEnded: OfSession;
  /** The service couldn't read an exercise. */
  assessmentRejected: OfSession;
  /** `isOffline` tells a missing network from all else that can go wrong. */
  failed: OfSession & { reason: FatalReason; message: string; isOffline: boolean };
  farewellShown: unknown;

  // The network dialog.
  tryAgainPressed: { isOnline: boolean };
  giveUpPressed: unknown;
}

export type EventType = keyof EventData;

export type CaptureEvent<Type extends EventType = EventType> = {
  [Each in Type]: { type: Each } & EventData[Each];
}[Type];

/** Where the person goes from here. All but "setup" and "timeout" are the caller's business. */
export type Exit =
  | { to: 'caller'; status: 'completed' | 'canceled' | 'error' }
  | { to: 'timeout' }
  | { to: 'setup'; serverErrorModal: boolean }
  | { to: 'pageBefore' };

export type Effect =
  // The session. Each is told once to the service.
  /** Loads what is missing of exercises and credentials, and begins. */
  | ({ type: 'startSession' } & OfSession)
  | ({ type: 'endSession' } & OfSession)
  /** Both also stop its uploads, and delete all its films. */
  | ({ type: 'cancelSession' } & OfSession)
  | ({ type: 'failSession'; reason: FatalReason } & OfSession)

  // The takes.
  | ({ type: 'startTake'; index: number } & TakeId)
  | ({ type: 'stopTake' } & TakeId)
  /** Stops it if it runs. Its film is deleted, and its keys are never written again. */
  | ({ type: 'abandonTake' } & TakeId)
  /** The exercise is done: the store and its metadata say so. */
  | ({ type: 'commitTake'; index: number } & TakeId)

  // Phone and camera.
  | { type: 'watchAngle' }
  | { type: 'watchPerson' }
  | { type: 'skipLeveler' }
  | { type: 'stopWatching' }
  | { type: 'releaseCamera' }
  | { type: 'uploadPose'; outcome: PoseOutcome }
  | { type: 'askToLevel' }
  | { type: 'silence' }

  // What is told.
  | { type: 'awaitResult' }
  | { type: 'showNetworkToast' }
  | { type: 'report'; view: AssessmentViewName }
  | { type: 'leave'; exit: Exit };

/** Both are optional: an event may change nothing. */
export interface Change {
  set?: Partial<CaptureState>;
  effects?: readonly Effect[];
}

export type Rule<Type extends EventType> = (
  state: CaptureState,
  event: CaptureEvent<Type>,
) => Change;

export type Rules = { [Type in EventType]?: Rule<Type> };
