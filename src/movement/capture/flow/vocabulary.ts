import type { Change, EventOf, Rules } from '#platform/machine';

import type { PoseOutcome } from '../../services/catalog';
import type { FilmedAssessment } from '../../services/upload';
import type { Absence, CaptureState, FatalReason, TakeId } from './CaptureState';

interface OfSession {
  session: number;
}

/** Causes that the person can remove or wait out. Being offline also counts as "unreachable". */
export type FailureCause = 'unreachable' | 'fullPhone';

/** The events, each with its data. */
export interface EventData {
  // Events of the page and the application.
  opened: unknown;
  /** Something has covered the page, or is gone again. */
  left: { by: Exclude<Absence, 'call'> };
  returned: { by: Exclude<Absence, 'call'> };
  /** The person has pressed the cross, the system's back button, or a view's own button. */
  cancelPressed: unknown;
  backToSetupPressed: unknown;
  /** The person doesn't want to send their films. */
  deletePressed: unknown;
  /**
   * Something other than the person has closed the page. Nobody is told how the assessment has
   * ended.
   */
  closed: unknown;
  /** The person has changed or deleted their data, so nothing may happen for them any more. */
  personChanged: unknown;

  /** All exercises were filmed in an earlier run. */
  resumed: { filmed: FilmedAssessment };

  // Events that interrupt the person.
  callIncoming: unknown;
  callConnected: unknown;
  /** A call was refused or has ended, or another interruption has. */
  notificationEnded: unknown;

  // Events of the phone and the person in front of it.
  tilted: unknown;
  levelled: unknown;
  /** The person has seen that their phone stands well, or goes on without that. */
  aligned: unknown;
  alignmentSkipped: unknown;
  poseVerified: unknown;
  helpShown: unknown;
  /** Nobody has done what was asked for a minute. */
  idled: unknown;

  // Events of the guide video.
  /** An introduction has ended. The next one follows, or the exercise itself. */
  introductionEnded: TakeId & { introductionsSeen: number };
  /** From here on the person exercises. */
  captureStartPassed: TakeId;
  /** The exercise has ended in the guide video. */
  captureEndPassed: TakeId;
  guideEnded: TakeId;

  // Outcomes of the effects.
  sessionStarted: OfSession & { exercisesTotal: number };
  /** The film is complete, and the service knows of the exercise. */
  recordingStopped: TakeId;
  uploadsMoved: OfSession;
  exerciseUploaded: OfSession & { index: number };
  /** The exercise couldn't be uploaded after all tries. */
  exerciseLost: OfSession & { index: number };
  sessionEnded: OfSession;
  /** The service couldn't read an exercise. */
  assessmentRejected: OfSession;
  failed: OfSession & { take?: number; reason: FatalReason; cause?: FailureCause };
  farewellShown: unknown;

  // Events of the network.
  networkChanged: { isOnline: boolean };
  /** The uploads have made no progress for a minute, though they could. */
  uploadsStalled: unknown;
  tryAgainPressed: { isOnline: boolean };
  giveUpPressed: unknown;
}

export type CaptureEvent = EventOf<EventData>;

/** The page that follows. The caller handles all of them except "setup" and "timeout". */
export type Exit =
  | { to: 'caller'; status: 'completed' | 'canceled' | 'error' }
  | { to: 'timeout' }
  | { to: 'setup'; serverErrorModal: boolean };

/** Steps that count in metrics or analytics. */
export type Milestone =
  | 'opened'
  | 'callIncoming'
  | 'callConnected'
  | 'callEnded'
  | 'notificationEnded'
  | 'left'
  | 'returned'
  | 'alignmentSkipped'
  | 'helped'
  | 'triedAgain'
  | 'idled'
  | 'canceled'
  | 'backToSetup'
  | 'rejected';

export type Effect =
  // The session. Each of its ends is told once to the service.
  /** Loads what is missing of exercises and credentials, and begins. */
  | ({ type: 'startSession' } & OfSession)
  /** Keeps the session for the next run, once all exercises are filmed. */
  | { type: 'keepSession'; exercises: number }
  | { type: 'resumeSession'; filmed: FilmedAssessment }
  /** Sends nothing more until the owner is back. The films stay. */
  | { type: 'suspendSession' }
  /** Asks whether the service can read the films so far. */
  | ({ type: 'checkSession' } & OfSession)
  | ({ type: 'endSession' } & OfSession)
  /** The next two effects also end a take and all uploads, and delete every film. */
  | ({ type: 'cancelSession' } & OfSession)
  | ({ type: 'failSession'; reason: FatalReason } & OfSession)
  | ({ type: 'uploadPose'; outcome: PoseOutcome } & OfSession)

  // Effects on the takes.
  /** Begins the take's guide video. */
  | ({ type: 'prepareTake'; index: number } & TakeId)
  | ({ type: 'startTake'; index: number } & TakeId)
  | ({ type: 'stopTake' } & TakeId)
  /** Deletes the take's film. Nothing is written for it any more. */
  | ({ type: 'abandonTake' } & TakeId)
  /**
   * Marks the exercise as done in the store and its metadata. Its film is uploaded whatever
   * happens.
   */
  | ({ type: 'commitTake' } & TakeId)

  // Effects on the phone and the camera.
  | { type: 'watchAngle' }
  | { type: 'skipLeveler' }
  /** Watches the person. The camera has to be on. */
  | ({ type: 'watchPerson' } & OfSession)
  /** Stops watching the person. Earlier sightings are kept. */
  | { type: 'ignorePerson' }
  | { type: 'stopWatching' }
  | { type: 'releaseCamera' }
  | { type: 'askToLevel' }
  | { type: 'silence' }

  // Effects that tell somebody something.
  | { type: 'awaitResult' }
  /** Tells a person who has left the page that the result comes later, or never. */
  | { type: 'tellLate' | 'tellNoResult' }
  | { type: 'showSendingToast' }
  | { type: 'showNetworkToast' }
  | { type: 'showFullPhoneToast' }
  | { type: 'report'; milestone: Milestone }
  | { type: 'leave'; exit: Exit };

export type CaptureChange = Change<CaptureState, Effect>;
export type CaptureRules = Rules<EventData, CaptureState, CaptureChange>;
