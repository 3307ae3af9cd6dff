// Data about the person that helps the presentation service choose cards.

import { DateTime } from 'luxon';

import { getFtueStatus, nutritionPreferencesClient } from '#nutrition/client';
import { getString } from '#nutrition/strings';

type CustomMetadata = Readonly<Record<string, string>>;

const IS_FTUE_COMPLETED = getString('zpx_metadata_is_ftue_completed');
const ALL_CUISINES = 'ALL';

export const constructCustomMetadata = async (): Promise<CustomMetadata> => ({
  [IS_FTUE_COMPLETED]: String(await getFtueStatus()),
});

/**
 * The preferences that cards depend on, as a text. Cards for other preferences may include food
 * that the person can't eat.
 */
export const getPreferencesBasis = async (): Promise<string> =>
  JSON.stringify(await nutritionPreferencesClient.getNutritionEatingPreferences());

/**
 * Describes the person's preferences. For the service, every cuisine is the same as none in
 * particular.
 */
async function describePreferences(): Promise<string> {
  const preferences = await nutritionPreferencesClient.getNutritionEatingPreferences();
  const likesAll = preferences.PreferredCuisines?.includes(ALL_CUISINES);
  return JSON.stringify(likesAll ? { ...preferences, PreferredCuisines: [] } : preferences);
}

/**
 * The metadata for a request of recipes. Rejects if the person's diet can't be read: they would get
 * cards for everybody.
 */
export const constructCarouselCustomMetadata = async (
  includesPreferences = false,
): Promise<CustomMetadata> => ({
  ...(includesPreferences && { eatingPrefs: await describePreferences() }),
  ...(await constructCustomMetadata()),
  startDate: DateTime.now().toISODate(),
});
