import { VideoPlayer } from '#native';
import { createVideoSet, useVideo } from '#platform/media-metadata';
import { buildSettings } from '#platform/utilities';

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

/** Gives the video's id, which is a setting of the build. */
const getId = (video: VbcVideo) => buildSettings.get(`mediaMetadataAssetVbc${video}`);

const cachedVbcVideoAssets = createVideoSet(() => VIDEOS.map(getId));

/** Gives the video's address. Undefined until it is known. */
export const useVbcVideo = (video: VbcVideo): string | undefined =>
  useVideo(getId(video), cachedVbcVideoAssets).value?.location;

/** Plays a video over the whole screen, in the phone's own player. Resolves when that is closed. */
export async function showFullscreenVideo(source: string): Promise<void> {
  return VideoPlayer.showFullscreenVideo(source);
}
