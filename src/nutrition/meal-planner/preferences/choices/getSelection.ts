import type { NutritionEatingPreferences, PreferenceType } from '#nutrition/client';
import { getConfigurationForPreference, NONE } from '#nutrition/eating-styles';

/**
 * A stored preference as a selection for its question. It's empty only if it was never answered.
 */
export function getSelection(
  key: PreferenceType,
  preferences: NutritionEatingPreferences,
): readonly string[] {
  const stored = preferences[key];
  if (stored === undefined) return [];
  if (typeof stored === 'string') return [stored];
  if (stored.length > 0) return stored;
  const { options } = getConfigurationForPreference(key);
  return options.some(({ id }) => id === NONE) ? [NONE] : [];
}
