import type * as v from 'valibot';

import type { Exercise } from '#movement/for-workouts';
import type { CloudStorageCredentials, CloudStorageSettings } from '#native';

import type * as schemas from './schemas';

/** An exercise of the running assessment. */
export interface ExerciseToDo {
  exerciseData: Exercise;
  /** With it, the exercise is done. */
  capturedData?: {
    path: string;
    /** In milliseconds, whatever the name says: the service knows it so. */
    durationSeconds: number;
    orientation: 'portrait';
  };
  /** In epoch milliseconds. */
  capturedMetadata?: { startRecordingTimestamp: number; endRecordingTimestamp: number };
}

/** The session that runs at the orchestrator. */
export interface MovementSessionData {
  sessionId: string;
}

/** Opens the person's place in the cloud storage, for one assessment. No log may hold it. */
export interface UploadSettings {
  credentials: CloudStorageCredentials;
  temporary: CloudStorageSettings;
}

// What came of it.

/** An assessment, with what the service has read from its films. */
export type SessionDataResult = v.InferOutput<typeof schemas.Assessment>;
export type SessionSummary = SessionDataResult['sessionSummary'];

/** From 0 to 100. Null if the service has none. */
export type Score = SessionSummary['totalScore'];
export type FitnessMetric = keyof SessionSummary['fitnessMetricsScores'];
export type BodyRegionScore = keyof SessionSummary['bodyRegionsScores'];

/** Correctives that a result recommends. */
export type RecommendedSet = SessionSummary['recommendedSets'][number];

/** Correctives that were done: played here ("Automatic"), or marked by hand ("Manual"). */
export type CorrectiveSession = v.InferOutput<typeof schemas.Corrective>;

/** A recommended set with its exercises. */
export type FullCorrectiveSet = v.InferOutput<typeof schemas.FullSet>;

/** The film of one corrective exercise. */
export interface CorrectiveMedia {
  assetId: string;
  mediaId: string;
  /** The set that it belongs to. */
  correctiveId: string;
  title: string;
  videoUri: string;
  thumbnailUrl?: string;
  /** In seconds. */
  exerciseDuration?: number;
}
