import type { AlgoIngestionMetrics } from '#camera-workouts/base';
import { Ingestion, type IngestionFileName } from '#camera-workouts/vocabulary';

const { Files } = Ingestion;

/** An item to upload, and the metric for it. */
export interface Item {
  name: IngestionFileName;
  metric: AlgoIngestionMetrics;
}

/** The files with the results of the phone's models. */
export interface ResultItems {
  names: readonly IngestionFileName[];
  metric: AlgoIngestionMetrics;
}

/** The items of one run, in the order in which they are uploaded. */
export interface RunItems {
  results: ResultItems;
  metadata: Item;
  clip: Item;
}

export const POSITIONING_ITEMS: RunItems = {
  results: {
    names: [Files.KEYPOINTS_FILE_NAME, Files.POSITIONING_ORCHESTRATOR_FILE_NAME],
    metric: 'IngestionPoseResultsReported',
  },
  metadata: {
    name: Files.POSITIONING_METADATA_FILE_NAME,
    metric: 'IngestionPoseMetadataUploaded',
  },
  clip: { name: Files.POSITIONING_VIDEO_FILE_NAME, metric: 'IngestionPoseVideoUploaded' },
};

export const EXERCISE_ITEMS: RunItems = {
  results: {
    names: [
      Files.POSE_EXTRACTOR_FILE_NAME,
      Files.REP_COUNT_FILE_NAME,
      Files.ERROR_DETECTION_FILE_NAME,
      Files.EXERCISE_ORCHESTRATOR_FILE_NAME,
      Files.AUTO_PAUSE_FILE_NAME,
    ],
    metric: 'IngestionExerciseResultsReported',
  },
  metadata: {
    name: Files.EXERCISE_METADATA_FILE_NAME,
    metric: 'IngestionExerciseMetadataUploaded',
  },
  clip: { name: Files.EXERCISE_VIDEO_FILE_NAME, metric: 'IngestionExerciseVideoUploaded' },
};

export const ADAPTION_ITEM: Item = {
  name: Files.EXERCISE_ADAPTION_FILE_NAME,
  metric: 'IngestionExerciseAdaptionMetadataUploaded',
};
export const SEQUENCING_ITEM: Item = {
  name: Files.VIDEO_SEQUENCING_FILE_NAME,
  metric: 'IngestionVideoSequencingRecordUploaded',
};
export const PWS_ITEM: Item = {
  name: Files.INTERACTIVE_PWS_FILE_NAME,
  metric: 'IngestionInteractivePWSMetadataUploaded',
};
