import { useEffect, useState } from 'react';

import type { WorkoutsAIExercise } from '#biometrics/requests';
import { DEMONSTRATED_EXERCISES } from '#native';
import { useAsyncLoader } from '#platform/loading';
import { MediaMetadataClient, type VideoMetadata } from '#platform/media-metadata';
import { createMetrics } from '#platform/metrics';
import { buildSettings, monotonicNow } from '#platform/utilities';

import { logActivitySessionDetailsPageLatency } from './logActivitySessionDetailsPageLatency';

type ExerciseVideos = ReadonlyMap<WorkoutsAIExercise, VideoMetadata | null>;

interface ExerciseFrames {
  /** The addresses of the pictures. */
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

/** Each asset has both an exercise's clip and its picture. */
const getAssetId = (exercise: (typeof DEMONSTRATED_EXERCISES)[number]) =>
  buildSettings.get(`mediaMetadataAssetExercise${exercise}`);

/** Finds the media of the exercises that have a demonstration. */
async function lookUp<Media, Found>(
  name: keyof typeof METRICS,
  resolve: (assetIds: string[]) => Promise<ReadonlyMap<string, Found>>,
  toMedia: (found: Found | null) => Media,
): Promise<ReadonlyMap<WorkoutsAIExercise, Media>> {
  metrics.startLatencyTimer(name);
  let isFound = false;
  try {
    const assetIds = DEMONSTRATED_EXERCISES.map(
      (exercise) => [exercise, getAssetId(exercise)] as const,
    );
    const found = await resolve(assetIds.map(([, assetId]) => assetId));
    isFound = true;
    return new Map(
      assetIds.map(([exercise, assetId]) => [exercise, toMedia(found.get(assetId) ?? null)]),
    );
  } finally {
    metrics.recordCounter(name, 'SuccessRate', isFound ? 1 : 0);
    metrics.stopTimerAndRecordForegroundOnlyLatency(name);
  }
}

function getInteractiveWorkoutVideos(): Promise<ExerciseVideos> {
  return lookUp(
    'getInteractiveWorkoutVideos',
    (assetIds) => MediaMetadataClient.getVideoMetadataMapForAssetIds(assetIds),
    (video) => video,
  );
}

function getInteractiveWorkoutFrameAssets(): Promise<
  ReadonlyMap<WorkoutsAIExercise, ExerciseFrames>
> {
  return lookUp(
    'getInteractiveWorkoutFrameAssets',
    (assetIds) => MediaMetadataClient.getImageSrcMapForAssetIds(assetIds),
    (address) => ({ videoPlaceholder: address, videoFirstFrame: address }),
  );
}

const NO_VIDEOS: ExerciseVideos = new Map();
const NO_FRAMES: ReadonlyMap<WorkoutsAIExercise, ExerciseFrames> = new Map();

/**
 * The videos and pictures for a camera workout's exercises. Once all are there, it logs how long
 * that took.
 */
export function useExerciseMedia() {
  const [shownAt] = useState(monotonicNow);
  const { value: videos } = useAsyncLoader(getInteractiveWorkoutVideos, NO_VIDEOS);
  const { value: frames } = useAsyncLoader(getInteractiveWorkoutFrameAssets, NO_FRAMES);
  const [hasVideos, hasFrames] = [videos.size > 0, frames.size > 0];

  useEffect(() => {
    if (!hasVideos || !hasFrames) return;
    logActivitySessionDetailsPageLatency('WorkoutsAI', monotonicNow() - shownAt);
  }, [hasVideos, hasFrames, shownAt]);

  return { videos, frames };
}
