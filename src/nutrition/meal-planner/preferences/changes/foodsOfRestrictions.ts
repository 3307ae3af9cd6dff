import * as v from 'valibot';

import { createPersonRecord } from '#platform/authentication';

/**
 * The foods to avoid that a restriction has brought, and takes along when it ends. What isn't noted
 * counts as the person's own choice. So it's written before the preferences: with neither of them
 * stored, or only this, no food comes back that somebody avoids.
 */
export const foodsOfRestrictions = createPersonRecord<readonly string[]>(
  'nutrition.foodsOfRestrictions',
  v.array(v.string()),
  { isOnlyCopy: true },
);
