import { buildSettings } from '#platform/utilities';

/**
 * The film that introduces the menu. Its ids are build settings, which are read only when they're
 * used.
 */
export const FtueHeroVideo = {
  /** The film's id in the media metadata service. */
  get key() {
    return buildSettings.get('mediaMetadataAssetNutritionIntroduction');
  },
  get mediaId() {
    return buildSettings.get('nutritionIntroductionMediaId');
  },
};
