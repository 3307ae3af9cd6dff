import type { Exercise, ExerciseGroupType } from '#movement/for-workouts';
import type { CloudStorageCredentials, CloudStorageSettings } from '#native';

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

/** From 0 to 100. Null if the service has none. */
export type Score = number | null;

export type FitnessMetric = 'mobility' | 'stability' | 'posture';

export type BodyRegionScore =
  | 'upperStability'
  | 'hipsStability'
  | 'trunkStability'
  | 'lowerStability'
  | 'upperMobility'
  | 'hipsMobility'
  | 'lowerMobility';

/** Correctives that a result recommends. */
export interface RecommendedSet {
  id: string;
  title: string;
  type: ExerciseGroupType;
  exerciseIds: readonly string[];
}

export interface SessionSummary {
  /** 0 if the person didn't move. */
  totalScore: Score;
  fitnessMetricsScores: Readonly<Record<FitnessMetric, Score>>;
  bodyRegionsScores: Readonly<Record<BodyRegionScore, Score>>;
  recommendedSets: readonly RecommendedSet[];
  recommendedWorkoutSets: readonly { exerciseIds: readonly string[] }[];
}

interface StoredSession {
  id: string;
  /** Sent back as it came, to delete the session. */
  version?: unknown;
  /** ISO 8601, in UTC. As texts they stand in the order of time. */
  startTime: string;
  /** The local day: "2026-05-07". */
  dayString: string;
}

/** An assessment, with what the service has read from its films. */
export interface SessionDataResult extends StoredSession {
  sessionSummary: SessionSummary;
}

/** Correctives that were done: played here ("Automatic"), or marked by hand ("Manual"). */
export interface CorrectiveSession extends StoredSession {
  creationType: string;
}

/** A recommended set with its exercises. */
export interface FullCorrectiveSet extends RecommendedSet {
  exercises: readonly Exercise[];
}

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
