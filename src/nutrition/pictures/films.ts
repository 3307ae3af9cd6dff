import { buildSettings } from '#platform/utilities';

/** Introduces the menu. A film's ids are settings of the build, asked for only when they're used. */
export const FtueHeroVideo = {
  /** Of the media metadata service. */
  get key() {
    return buildSettings.get('mediaMetadataAssetNutritionIntroduction');
  },
  get mediaId() {
    return buildSettings.get('nutritionIntroductionMediaId');
  },
};
