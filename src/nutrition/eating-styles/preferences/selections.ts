import type { FoodToAvoid } from '#nutrition/base';
import type { PreferenceType } from '#nutrition/client';

import { ALL, getConfigurationForPreference, NONE } from './configuration';

const standsAlone = (id: string) => id === NONE || id === ALL;

/** The selection after a press on an option. "NONE" and "ALL" exclude the rest. */
export function pressOption(
  key: PreferenceType,
  selection: readonly string[],
  id: string,
): readonly string[] {
  if (getConfigurationForPreference(key).isSingleChoice) return [id];
  if (selection.includes(id)) return selection.filter((chosen) => chosen !== id);
  if (standsAlone(id)) return [id];
  return [...selection.filter((chosen) => !standsAlone(chosen)), id];
}

/** The foods to avoid that go with a dietary restriction. */
const restrictionToPreselectDislikes: Readonly<Record<string, readonly FoodToAvoid[] | undefined>> =
  {
    // There's no dairy among the foods to avoid.
    DAIRY_FREE: ['EGGS'],
    EGG_FREE: ['EGGS'],
    EXCLUDES_RED_MEAT: ['BEEF', 'LAMB'],
    FISH_FREE: ['SEAFOOD'],
    GLUTEN_FREE: [],
    HIGH_FIBER: [],
    LOW_FAT: [],
    LOW_SODIUM: [],
    NUT_FREE: ['PEANUTS'],
    SHELLFISH_FREE: ['SEAFOOD'],
    SUGAR_CONSCIOUS: [],
    VEGAN: ['BEEF', 'CHICKEN', 'EGGS', 'LAMB', 'PORK', 'SEAFOOD'],
    VEGETARIAN: ['BEEF', 'CHICKEN', 'LAMB', 'PORK', 'SEAFOOD'],
  };

/** The foods to avoid after a restriction was chosen. Nothing that the person chose is unticked. */
export function preselectDislikes(
  dislikes: readonly string[],
  restriction: string,
): readonly string[] {
  const added = restrictionToPreselectDislikes[restriction] ?? [];
  if (added.length === 0) return dislikes;
  return [...new Set([...dislikes.filter((chosen) => !standsAlone(chosen)), ...added])];
}
