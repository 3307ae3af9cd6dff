import * as v from 'valibot';

import { createPersonRecord } from '#platform/authentication';

/**
 * The foods to avoid that a restriction has added, and removes when it ends. All others count as
 * the person's own choice. This is written before the preferences, so that a partial write never
 * removes a food that somebody avoids.
 */
export const foodsOfRestrictions = createPersonRecord<readonly string[]>(
  'nutrition.foodsOfRestrictions',
  v.array(v.string()),
  { isOnlyCopy: true },
);
