import type { FilterSet } from '#programs/base';

/**
 * Loads the contents that these filters name ("WorkoutId", "AIWorkoutId") or describe. After that,
 * `getCarouselDataFromRelatedLabsConfig` has their cards.
 */
export async function loadCustomContent(filters: FilterSet): Promise<void> {
  await (await import('#programs/data')).loadCustomContent(filters);
}
