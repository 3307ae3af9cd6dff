import { VideoPlayer } from '#native';
import { useVideo } from '#platform/media-metadata';
import { buildSettings } from '#platform/utilities';

export type VbcVideo =
  | 'FirstTimeUser'
  | 'TutorialClothingFemale'
  | 'TutorialClothingMale'
  | 'TutorialHairFemale'
  | 'TutorialHairMale'
  | 'TutorialLightingFemale'
  | 'TutorialLightingMale'
  | 'TutorialPlacementFemale'
  | 'TutorialPlacementMale'
  | 'TutorialPositionFemale'
  | 'TutorialPositionMale'
  | 'VolumeCheck';

/** Where the video is, once that is known. Its id is a setting of the build. */
export const useVbcVideo = (video: VbcVideo): string | undefined =>
  useVideo(buildSettings.get(`mediaMetadataAssetVbc${video}`)).value?.location;

/** Over the whole screen, in the phone's own player. It settles when that is closed. */
export async function showFullscreenVideo(source: string): Promise<void> {
  return VideoPlayer.showFullscreenVideo(source);
}
