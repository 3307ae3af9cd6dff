import type { DateTime } from 'luxon';
import { BehaviorSubject } from 'rxjs';

import type { ExperienceStage, InterruptType, WorkoutMode } from '#camera-workouts/vocabulary';
import { enumOf } from '#platform/utilities';

export interface SessionMetadata {
  /** The workout's id in uploads and analytics. Each workout has a new one. */
  sessionId: string;
  workoutMode: WorkoutMode;
  /** The id of the content in the catalog. */
  catalogId: string;
  workoutTitle: string;
  sessionStartTime: DateTime;
}

/** Whether a workout is running. "exiting" lasts until the next workout begins. */
export type DomainState = 'active' | 'exiting' | 'inactive';

/**
 * The state of the camera workout. The entry page sets it to active, and all parts of a workout
 * check it before they act.
 */
export const domainState = new BehaviorSubject<DomainState>('inactive');

/** A part of the workout that a screen reports as finished. */
export type SubFlow = ExperienceStage | InterruptType;

export const FinishedSubFlowStatus = enumOf([
  'COMPLETED',
  'SHOW_INSTRUCTIONS',
  'SKIPPED',
  'EXIT',
  'ERROR',
]);
export type FinishedSubFlowStatus = keyof typeof FinishedSubFlowStatus;

/** The errors that end a workout early. */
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
  /** Ends the workout because of an error. If no stage fits, `stage` names the part that failed. */
  onError: (stage: string, code: ErrorCodes, contentId?: string, cause?: unknown) => void;
}
