import type * as v from 'valibot';

import type { Exercise } from '#movement/for-workouts';
import type { CloudStorageCredentials, CloudStorageSettings } from '#native';

import type * as schemas from './schemas';

/** An exercise of the running assessment. */
export interface ExerciseToDo {
  exerciseData: Exercise;
  /** The exercise's film. Undefined until the exercise is done. */
  capturedData?: {
    path: string;
    /** The film's length. It's in milliseconds, in spite of its name, which is the service's. */
    durationSeconds: number;
    orientation: 'portrait';
  };
  /** When the film began and ended, in epoch milliseconds. */
  capturedMetadata?: { startRecordingTimestamp: number; endRecordingTimestamp: number };
}

/** The session that runs at the orchestrator. */
export interface MovementSessionData {
  sessionId: string;
}

/** Access to the person's cloud storage for one assessment. This must never be logged. */
export interface UploadSettings {
  credentials: CloudStorageCredentials;
  temporary: CloudStorageSettings;
}

// Records of results.

/** An assessment, with what the service has found in its films. */
export type SessionDataResult = v.InferOutput<typeof schemas.Assessment>;
export type SessionSummary = SessionDataResult['sessionSummary'];

/** A score from 0 to 100. Null if the service has none. */
export type Score = SessionSummary['totalScore'];
export type FitnessMetric = keyof SessionSummary['fitnessMetricsScores'];
export type BodyRegionScore = keyof SessionSummary['bodyRegionsScores'];

/** Correctives that a result recommends. */
export type RecommendedSet = SessionSummary['recommendedSets'][number];

/**
 * Correctives that the person has done: played here ("Automatic"), or marked by hand ("Manual").
 */
export type CorrectiveSession = v.InferOutput<typeof schemas.Corrective>;

/** A recommended set with its exercises. */
export type FullCorrectiveSet = v.InferOutput<typeof schemas.FullSet>;

/** The film of one corrective exercise. */
export interface CorrectiveMedia {
  assetId: string;
  mediaId: string;
  /** The id of the exercise's set. */
  correctiveId: string;
  title: string;
  videoUri: string;
  thumbnailUrl?: string;
  /** The exercise's length in seconds. */
  exerciseDuration?: number;
}
