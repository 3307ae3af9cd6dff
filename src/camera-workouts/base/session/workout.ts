import type { DateTime } from 'luxon';
import { BehaviorSubject } from 'rxjs';

import type { ExperienceStage, InterruptType, WorkoutMode } from '#camera-workouts/vocabulary';
import { enumOf } from '#platform/utilities';

export interface SessionMetadata {
  /** New for each workout. Uploads and analytics carry it. */
  sessionId: string;
  workoutMode: WorkoutMode;
  /** The catalog's content. */
  catalogId: string;
  workoutTitle: string;
  sessionStartTime: DateTime;
}

/** Exiting lasts until the next workout is entered. */
export type DomainState = 'active' | 'exiting' | 'inactive';

/** The entry page makes it active. Whatever belongs to a workout asks here whether one may run. */
export const domainState = new BehaviorSubject<DomainState>('inactive');

/** A part of the workout that a screen has shown to its end. */
export type SubFlow = ExperienceStage | InterruptType;

export const FinishedSubFlowStatus = enumOf([
  'COMPLETED',
  'SHOW_INSTRUCTIONS',
  'SKIPPED',
  'EXIT',
  'ERROR',
]);
export type FinishedSubFlowStatus = keyof typeof FinishedSubFlowStatus;

/** What ends a workout early. */
export const ErrorCodes = enumOf([
  'MODELS_FETCH',
  'MODELS_SETUP',
  'UNEXPECTED_STATE_FINISH_SUBFLOW',
  'CAMERA_INITIALIZATION',
  'MANDATORY_ASSETS_FETCH',
  'ASSET_COLLECTION_FETCH',
  'FILM_PLAYBACK',
  'PHONE_POSITIONING_IDLE',
  'INGRESS',
]);
export type ErrorCodes = keyof typeof ErrorCodes;

export interface FatalErrorHandler {
  /** Ends the workout. Where no stage fits, it's told what came in its place. */
  onError: (stage: string, code: ErrorCodes, contentId?: string, cause?: unknown) => void;
}
