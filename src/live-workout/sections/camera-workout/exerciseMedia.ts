import { useEffect, useState } from 'react';

import type { WorkoutsAIExercise, WorkoutsAIMovementsV2 } from '#biometrics/requests';
import { EXERCISE_TO_ERROR_INPUT } from '#camera-workouts/vocabulary';
import { MediaMetadataClient, type VideoMetadata } from '#platform/media-metadata';
import { createMetrics } from '#platform/metrics';
import { buildSettings, describeError, Log, monotonicNow } from '#platform/utilities';

import { logActivitySessionDetailsPageLatency } from './logActivitySessionDetailsPageLatency';

type ExerciseVideos = ReadonlyMap<WorkoutsAIExercise, VideoMetadata | null>;

interface ExerciseFrames {
  /** The pictures' addresses. */
  videoPlaceholder: string | null;
  videoFirstFrame: string | null;
}

const METRICS = {
  getInteractiveWorkoutVideos: ['Latency', 'SuccessRate'],
  getInteractiveWorkoutFrameAssets: ['Latency', 'SuccessRate'],
} as const;

const metrics = createMetrics({
  serviceName: 'InteractiveWorkoutMediaMetadataClient',
  metrics: METRICS,
});

/** One asset holds an exercise's clip and the picture that stands for it. */
const getAssetId = (exercise: WorkoutsAIExercise) =>
  buildSettings.get(`mediaMetadataAssetExercise${exercise}`);

/** For the exercises that are demonstrated: those whose form is judged. Empty after a failure. */
async function lookUp<Media, Found>(
  name: keyof typeof METRICS,
  subject: string,
  resolve: (assetIds: string[]) => Promise<ReadonlyMap<string, Found>>,
  toMedia: (found: Found | null) => Media,
): Promise<ReadonlyMap<WorkoutsAIExercise, Media>> {
  metrics.startLatencyTimer(name);
  let media: ReadonlyMap<WorkoutsAIExercise, Media> = new Map();
  try {
    const assetIds = Array.from(
      EXERCISE_TO_ERROR_INPUT.keys(),
      (exercise) => [exercise, getAssetId(exercise)] as const,
    );
    const found = await resolve(assetIds.map(([, assetId]) => assetId));
    media = new Map(
      assetIds.map(([exercise, assetId]) => [exercise, toMedia(found.get(assetId) ?? null)]),
    );
  } catch (error) {
    Log.error('InteractiveWorkout', `Unable to fetch ${subject}, error: ${describeError(error)}`);
  }
  metrics.recordCounter(name, 'SuccessRate', media.size > 0 ? 1 : 0);
  metrics.stopTimerAndRecordForegroundOnlyLatency(name);
  return media;
}

function getInteractiveWorkoutVideos(): Promise<ExerciseVideos> {
  return lookUp(
    'getInteractiveWorkoutVideos',
    'interactive workout videos',
    (assetIds) => MediaMetadataClient.getVideoMetadataMapForAssetIds(assetIds),
    (video) => video,
  );
}

function getInteractiveWorkoutFrameAssets(): Promise<
  ReadonlyMap<WorkoutsAIExercise, ExerciseFrames>
> {
  return lookUp(
    'getInteractiveWorkoutFrameAssets',
    'interactive workout video frames',
    (assetIds) => MediaMetadataClient.getImageSrcMapForAssetIds(assetIds),
    (address) => ({ videoPlaceholder: address, videoFirstFrame: address }),
  );
}

/**
 * Videos and pictures for a camera workout's exercises. What failed is asked for again when the
 * workout changes. Once all is there, it logs how long that took.
 */
export function useExerciseMedia(movements: WorkoutsAIMovementsV2) {
  const [shownAt] = useState(monotonicNow);
  const [videos, setVideos] = useState<ExerciseVideos>(() => new Map());
  const [frames, setFrames] = useState<ReadonlyMap<WorkoutsAIExercise, ExerciseFrames>>(
    () => new Map(),
  );
  const [hasVideos, hasFrames] = [videos.size > 0, frames.size > 0];

  useEffect(() => {
    if (!hasVideos) void getInteractiveWorkoutVideos().then(setVideos);
  }, [movements, hasVideos]);
  useEffect(() => {
    if (!hasFrames) void getInteractiveWorkoutFrameAssets().then(setFrames);
  }, [movements, hasFrames]);

  useEffect(() => {
    if (!hasVideos || !hasFrames) return;
    logActivitySessionDetailsPageLatency('WorkoutsAI', monotonicNow() - shownAt);
  }, [hasVideos, hasFrames, shownAt]);

  return { videos, frames };
}
