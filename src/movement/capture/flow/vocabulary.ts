import type { Change, EventOf, Rules } from '#platform/machine';

import type { PoseOutcome } from '../../services/catalog';
import type { FilmedAssessment } from '../../services/upload';
import type { Absence, CaptureState, FatalReason, TakeId } from './CaptureState';

interface OfSession {
  session: number;
}

/** What the person can mend, or wait for. Offline, too, the service is unreachable. */
export type FailureCause = 'unreachable' | 'fullPhone';

/** Each event with what it carries. */
export interface EventData {
  // The page and the application.
  opened: unknown;
  /** Something has come before the page, and has gone again. */
  left: { by: Exclude<Absence, 'call'> };
  returned: { by: Exclude<Absence, 'call'> };
  /** Also the system's back, and the views' own buttons. */
  cancelPressed: unknown;
  backToSetupPressed: unknown;
  /** What is filmed isn't to be sent. */
  deletePressed: unknown;
  /** By something else than the person: nobody hears how it has ended. */
  closed: unknown;
  /** Or they have deleted their data: nothing may come of it any more. */
  personChanged: unknown;

  /** An earlier run has filmed it all. */
  resumed: { filmed: FilmedAssessment };

  // What comes between.
  callIncoming: unknown;
  callConnected: unknown;
  /** Of a call, refused or ended, or of anything else. */
  notificationEnded: unknown;

  // The phone and the person before it.
  tilted: unknown;
  levelled: unknown;
  /** The person has been shown that their phone stands well, or goes on without that. */
  aligned: unknown;
  alignmentSkipped: unknown;
  poseVerified: unknown;
  helpShown: unknown;
  /** For a minute nobody has done what was asked. */
  idled: unknown;

  // The guide video.
  /** From here on the person exercises. */
  captureStartPassed: TakeId;
  /** The person is done. */
  captureEndPassed: TakeId;
  guideEnded: TakeId;

  // What comes of the effects.
  sessionStarted: OfSession & { exercisesTotal: number };
  /** The film is whole, and the service knows of the exercise. */
  recordingStopped: TakeId;
  uploadsMoved: OfSession;
  exerciseUploaded: OfSession & { index: number };
  /** All tries were in vain. */
  exerciseLost: OfSession & { index: number };
  sessionEnded: OfSession;
  /** The service couldn't read an exercise. */
  assessmentRejected: OfSession;
  failed: OfSession & { take?: number; reason: FatalReason; cause?: FailureCause };
  farewellShown: unknown;

  // The network.
  networkChanged: { isOnline: boolean };
  /** Nothing has moved for a minute, though it could. */
  uploadsStalled: unknown;
  tryAgainPressed: { isOnline: boolean };
  giveUpPressed: unknown;
}

export type CaptureEvent = EventOf<EventData>;

/** Where the person goes from here. All but "setup" and "timeout" are the caller's business. */
export type Exit =
  | { to: 'caller'; status: 'completed' | 'canceled' | 'error' }
  | { to: 'timeout' }
  | { to: 'setup'; serverErrorModal: boolean };

/** What is worth a metric or an analytics event. */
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
  /** All is filmed, and only the next run could lose it. */
  | { type: 'keepSession'; exercises: number }
  | { type: 'resumeSession'; filmed: FilmedAssessment }
  /** Nothing more is sent until its owner is back, and its films stay. */
  | { type: 'suspendSession' }
  /** Asks whether the service can read what is up. */
  | ({ type: 'checkSession' } & OfSession)
  | ({ type: 'endSession' } & OfSession)
  /** These two also end a take and all uploads, and delete every film. */
  | ({ type: 'cancelSession' } & OfSession)
  | ({ type: 'failSession'; reason: FatalReason } & OfSession)
  | ({ type: 'uploadPose'; outcome: PoseOutcome } & OfSession)

  // The takes.
  /** Its guide video begins. */
  | ({ type: 'prepareTake'; index: number } & TakeId)
  | ({ type: 'startTake'; index: number } & TakeId)
  | ({ type: 'stopTake' } & TakeId)
  /** Its film is deleted, and its keys are never written again. */
  | ({ type: 'abandonTake' } & TakeId)
  /** The exercise is done: the store and its metadata say so, and its film is uploaded whatever happens. */
  | ({ type: 'commitTake' } & TakeId)

  // Phone and camera.
  | { type: 'watchAngle' }
  | { type: 'skipLeveler' }
  /** The camera has to be on for that. */
  | ({ type: 'watchPerson' } & OfSession)
  /** What was seen of them until now is kept. */
  | { type: 'ignorePerson' }
  | { type: 'stopWatching' }
  | { type: 'releaseCamera' }
  | { type: 'askToLevel' }
  | { type: 'silence' }

  // What is told.
  | { type: 'awaitResult' }
  /** For who has left the page: it comes later, or never. */
  | { type: 'tellLate' | 'tellNoResult' }
  | { type: 'showSendingToast' }
  | { type: 'showNetworkToast' }
  | { type: 'showFullPhoneToast' }
  | { type: 'report'; milestone: Milestone }
  | { type: 'leave'; exit: Exit };

export type CaptureChange = Change<CaptureState, Effect>;
export type CaptureRules = Rules<EventData, CaptureState, CaptureChange>;
