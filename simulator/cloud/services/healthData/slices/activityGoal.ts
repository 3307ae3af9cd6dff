/*
 * Keeps each person's weekly activity goal as a growing list of changes and lets GraphQL read, set
 * and delete it. The last change gives the current goal and the length of the list its version,
 * while `progressiveGoalsOf` searches the list for the goal that held in a given week. Both read
 * through `changesOf`, which first carries out deletions. A deletion is itself a change, one
 * without a goal.
 */
import { DateTime } from 'luxon';
import * as v from 'valibot';

import { simulatedState } from '#simulator/state';

import { requireVersion, resolver, type Slice } from '../Slice';
import { carryOutDeletions, whenDeleted } from './dataDeletion';

/** A person's own goal is followed by twice and three times as much. */
const MULTIPLES = [1, 2, 3];

/** A new goal, or none, for the week that begins on `fromDay` and for those after it. */
interface GoalChange {
  /**
   * Left undefined when the goal was removed.
   */
  goalValue?: number;
  /**
   * ISO days sort as text in the order of time, which the comparison in `progressiveGoalsOf`
   * relies on.
   */
  fromDay: string;
}

/**
 * Lists by person id, in the order in which the changes were made.
 */
const changes = simulatedState<Partial<Record<string, readonly GoalChange[]>>>(
  'cloud.healthData.weeklyGoalChanges',
  () => ({}),
);

/**
 * Deletions come first because one of `ALL_DATA` adds a change through the handler below, and the
 * list must be read after that.
 */
function changesOf(personId: string) {
  carryOutDeletions();
  return changes.get()[personId] ?? [];
}

export function weeklyGoalOf(personId: string): { goalValue: number; version: string } | null {
  const all = changesOf(personId);
  const goalValue = all.at(-1)?.goalValue;
  // Removals count too, so a version does not come back: a goal set, deleted and set again goes
  // from version 1 to 3.
  return goalValue === undefined ? null : { goalValue, version: String(all.length) };
}

/** Sets the goal from this week on. */
export function setWeeklyGoal(
  personId: string,
  goalValue: number | undefined,
  fromDay = DateTime.now().startOf('week').toISODate(),
): void {
  // Reads the state directly instead of through `changesOf`, as the deletion handler calls this
  // function and would otherwise start the deletions anew.
  const change = { goalValue, fromDay };
  changes.update((all) => ({ ...all, [personId]: [...(all[personId] ?? []), change] }));
}

// Adds a change rather than emptying the list, so that the versions go on counting.
whenDeleted('ALL_DATA', (personId) => setWeeklyGoal(personId, undefined, ''));

/** The progress of a week with that many points. Null if no goal was stored in it. */
export function progressiveGoalsOf(personId: string, points: number, week: DateTime<true>) {
  // The latest change that had begun by the first day of the week applies. With 100 from
  // 2025-06-02 and 150 from 2025-06-16, the week of 2025-06-09 is held to 100.
  const weekly = changesOf(personId).findLast(
    ({ fromDay }) => fromDay <= week.toISODate(),
  )?.goalValue;
  if (!weekly) return null;

  // With a goal of 100 and 130 points, `goal-1` is exceeded by 30, `goal-2` has 70 remaining and
  // `goal-3` has 170.
  const all = MULTIPLES.map((multiple) => {
    const goalValue = weekly * multiple;
    const remaining = goalValue - points;
    return { goalId: `goal-${multiple}`, goalValue, remaining, exceededBy: points - goalValue };
  });
  // The first open goal is the current one and the others are upcoming. A goal met exactly has 0
  // remaining and is completed. Once all three are met, `current` is undefined.
  const [current, ...upcoming] = all.filter(({ remaining }) => remaining > 0);
  const completed = all.filter(({ remaining }) => remaining <= 0);
  return { __typename: 'ProgressiveQuantityGoals', completed, current, upcoming };
}

/**
 * May be missing or null, since a first goal has no version to name.
 */
const version = v.nullish(v.string());
/**
 * The minimum keeps out 0, which `progressiveGoalsOf` would take for no goal.
 */
const PutInput = v.object({ goalValue: v.pipe(v.number(), v.minValue(1)), version });

export const activityGoal: Slice = {
  types: /* GraphQL */ `
    extend type Query {
      activityScoreGoal: ActivityScoreGoal @invented
    }

    # While a goal is stored, both need its version.
    extend type Mutation {
      putActivityScoreGoal(input: PutActivityScoreGoalInput!): ActivityScoreGoal! @invented
      "Answers the goal that is gone. Deleting none succeeds."
      deleteActivityScoreGoal(input: DeleteActivityScoreGoalInput!): ActivityScoreGoal @invented
    }

    input PutActivityScoreGoalInput {
      goalValue: Int!
      version: String
    }
    input DeleteActivityScoreGoalInput {
      version: String
    }
    type ActivityScoreGoal {
      goalValue: Int!
      version: String!
    }

    type GenericUnavailableFeature {
      reason: String
    }
    union QuantityBiometricFeature =
      | QuantityBiometric
      | GenericOmittedFeature
      | GenericUnavailableFeature
    union GoalsFeature =
      | ProgressiveQuantityGoals
      | GenericOmittedFeature
      | GenericUnavailableFeature

    type QuantityBiometric {
      goals: GoalsFeature
    }
    type ProgressiveQuantityGoals {
      completed: [CompletedGoal]
      current: OpenGoal
      upcoming: [OpenGoal]
    }
    type CompletedGoal {
      goalId: ID!
      goalValue: Int!
      exceededBy: Int!
    }
    type OpenGoal {
      goalId: ID!
      goalValue: Int!
      remaining: Int!
    }
  `,
  resolvers: {
    activityScoreGoal: (_, { personId }) => weeklyGoalOf(personId),

    putActivityScoreGoal: resolver(v.object({ input: PutInput }), ({ input }, { personId }) => {
      const stored = weeklyGoalOf(personId);
      if (stored) requireVersion(stored, input.version);
      setWeeklyGoal(personId, input.goalValue);
      return weeklyGoalOf(personId);
    }),

    deleteActivityScoreGoal: resolver(
      v.object({ input: v.object({ version }) }),
      ({ input }, { personId }) => {
        // Read before the removal, because the answer is the goal that is gone. It is null if
        // there was none, and then no version is checked.
        const stored = weeklyGoalOf(personId);
        if (stored) requireVersion(stored, input.version);
        setWeeklyGoal(personId, undefined);
        return stored;
      },
    ),
  },
};
