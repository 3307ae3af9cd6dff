// Mutations of the person's own weekly goal. Pages read it from the week's summary.

import * as v from 'valibot';

import { defineMutation, defineQuery } from '#platform/health-data';

const StoredGoal = v.object({ goalValue: v.number(), version: v.string() });

export const QueryActivityScoreGoal = defineQuery({
  document: /* GraphQL */ `
    query ActivityScoreGoal {
      activityScoreGoal {
        goalValue
        version
      }
    }
  `,
  answer: v.object({ activityScoreGoal: v.nullable(StoredGoal) }),
});

/**
 * Sets the goal. `version` is the stored goal's, and is left out if there is none. The service
 * refuses any other version.
 */
export const MutationPutActivityScoreGoal = defineMutation({
  document: /* GraphQL */ `
    mutation PutActivityScoreGoal($goalValue: Int!, $version: String) {
      putActivityScoreGoal(input: { goalValue: $goalValue, version: $version }) {
        goalValue
        version
      }
    }
  `,
  variables: v.object({
    goalValue: v.pipe(v.number(), v.integer(), v.minValue(1)),
    version: v.nullish(v.string()),
  }),
  answer: v.object({ putActivityScoreGoal: StoredGoal }),
});

/** Deletes the goal. The answer is the deleted goal, or null if there was none. */
export const MutationDeleteActivityScoreGoal = defineMutation({
  document: /* GraphQL */ `
    mutation DeleteActivityScoreGoal($version: String) {
      deleteActivityScoreGoal(input: { version: $version }) {
        goalValue
        version
      }
    }
  `,
  variables: v.object({ version: v.nullish(v.string()) }),
  answer: v.object({ deleteActivityScoreGoal: v.nullable(StoredGoal) }),
});
