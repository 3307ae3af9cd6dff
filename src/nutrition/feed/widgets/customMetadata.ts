// What the presentation service is told of the person, for its choice of cards.

import { DateTime } from 'luxon';

import { getFtueStatus, nutritionPreferencesClient } from '#nutrition/client';
import { getString } from '#nutrition/strings';

type CustomMetadata = Readonly<Record<string, string>>;

const IS_FTUE_COMPLETED = getString('zpx_metadata_is_ftue_completed');
const ALL_CUISINES = 'ALL';

export const constructCustomMetadata = async (): Promise<CustomMetadata> => ({
  [IS_FTUE_COMPLETED]: String(await getFtueStatus()),
});

/** Cards for other preferences may hold what the person can't eat. */
export const getPreferencesBasis = async (): Promise<string> =>
  JSON.stringify(await nutritionPreferencesClient.getNutritionEatingPreferences());

/** For the service, every cuisine is the same as none in particular. */
async function describePreferences(): Promise<string> {
  const preferences = await nutritionPreferencesClient.getNutritionEatingPreferences();
  const likesAll = preferences.PreferredCuisines?.includes(ALL_CUISINES);
  return JSON.stringify(likesAll ? { ...preferences, PreferredCuisines: [] } : preferences);
}

/** Rejects while nobody can tell what the person eats: they would get cards for everybody. */
export const constructCarouselCustomMetadata = async (
  includesPreferences = false,
): Promise<CustomMetadata> => ({
  ...(includesPreferences && { eatingPrefs: await describePreferences() }),
  ...(await constructCustomMetadata()),
  startDate: DateTime.now().toISODate(),
});
