import type { ExerciseGroup, ExerciseVideo } from '#movement/for-workouts';
import { MediaMetadataClient, type VideoMetadata } from '#platform/media-metadata';

/** A film that a card can play. Its address doesn't hold for long, so a press asks for it. */
export interface BraskVideo {
  assetId: string;
  title: string;
  thumbnailUrl?: string;
}

/** By their ids. One that the service doesn't know is missing. */
export const fetchVideosByAssetIds = (
  assetIds: readonly string[],
): Promise<ReadonlyMap<string, VideoMetadata>> =>
  MediaMetadataClient.getVideoMetadataMapForAssetIds(assetIds);

/** The same group, with the addresses of all films that the service knows. */
export async function enrichWithVideoUrl(group: ExerciseGroup): Promise<ExerciseGroup> {
  const ids = group.exercises
    .flatMap(({ captureVideo, instructionVideos }) => [captureVideo, ...instructionVideos])
    .flatMap(({ id }) => id ?? []);
  const videos = await fetchVideosByAssetIds(ids);
  // Of a film, the image is its last picture. It has come with the answer before.
  const lastFrames = await MediaMetadataClient.getImageSrcMapForAssetIds(ids);

  const enrich = (video: ExerciseVideo): ExerciseVideo => ({
    ...video,
    videoUrl: videos.get(video.id ?? '')?.location,
    lastFrameImageUrl: lastFrames.get(video.id ?? ''),
  });
  return {
    ...group,
    exercises: group.exercises.map((exercise) => ({
      ...exercise,
      captureVideo: enrich(exercise.captureVideo),
      instructionVideos: exercise.instructionVideos.map(enrich),
    })),
  };
}

/** In the order of the ids. */
export const convertAssetsToBraskVideos = (
  assetIds: readonly string[],
  assets: ReadonlyMap<string, VideoMetadata>,
  title: string,
): BraskVideo[] =>
  assetIds.flatMap((assetId) => {
    const asset = assets.get(assetId);
    if (!asset) return [];
    return { assetId, title, thumbnailUrl: asset.metadata?.imageLink };
  });
