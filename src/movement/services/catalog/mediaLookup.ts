import type { ExerciseGroup, ExerciseVideo } from '#movement/for-workouts';
import { MediaMetadataClient, type VideoMetadata } from '#platform/media-metadata';

/** A film for a card. Its address expires soon, so it's asked for only after a press. */
export interface BraskVideo {
  assetId: string;
  title: string;
  thumbnailUrl?: string;
}

/** Gives films by their ids. Unknown ones are missing. */
export const fetchVideosByAssetIds = (
  assetIds: readonly string[],
): Promise<ReadonlyMap<string, VideoMetadata>> =>
  MediaMetadataClient.getVideoMetadataMapForAssetIds(assetIds);

/** Adds the addresses of the films to a group, as far as the service knows them. */
export async function enrichWithVideoUrl(group: ExerciseGroup): Promise<ExerciseGroup> {
  const ids = group.exercises
    .flatMap(({ captureVideo, instructionVideos }) => [captureVideo, ...instructionVideos])
    .flatMap(({ id }) => id ?? []);
  const videos = await fetchVideosByAssetIds(ids);
  // A film's image is its last picture. It's known already, as it came with the films.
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

/** Gives the films in the order of the ids. */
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
