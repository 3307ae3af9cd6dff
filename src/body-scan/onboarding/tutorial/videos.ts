import { VideoPlayer } from '#native';
import { MediaMetadataClient } from '#platform/media-metadata';
import { buildSettings, cache, THIRTY_MINUTES_MS } from '#platform/utilities';

/** In the order in which they are asked for. */
const VIDEOS = [
  'FirstTimeUser',
  'TutorialClothingFemale',
  'TutorialClothingMale',
  'TutorialHairFemale',
  'TutorialHairMale',
  'TutorialLightingFemale',
  'TutorialLightingMale',
  'TutorialPlacementFemale',
  'TutorialPlacementMale',
  'TutorialPositionFemale',
  'TutorialPositionMale',
  'VolumeCheck',
] as const;

export type VbcVideo = (typeof VIDEOS)[number];

/** By its id, which is a setting of the build. */
const idOf = (video: VbcVideo): string => buildSettings.get(`mediaMetadataAssetVbc${video}`);

/** What the media service knows of all videos, by their ids. One request serves every page. */
const [cachedVbcVideoAssets] = cache(
  () => MediaMetadataClient.getVideoMetadataMapForAssetIds(VIDEOS.map(idOf)),
  THIRTY_MINUTES_MS,
);

/** Where the video is. Nothing for one that the service doesn't know. */
export async function findVbcVideo(video: VbcVideo): Promise<string | undefined> {
  return (await cachedVbcVideoAssets()).get(idOf(video))?.location;
}

/** Over the whole screen, in the phone's own player. It settles when that is closed. */
export async function showFullscreenVideo(source: string): Promise<void> {
  return VideoPlayer.showFullscreenVideo(source);
}
