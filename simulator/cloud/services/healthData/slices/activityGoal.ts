import * as v from 'valibot';

import { simulatedState } from '#simulator/state';

import { requireVersion, resolver, type Slice } from '../Slice';
import { carryOutDeletions, whenDeleted } from './dataDeletion';

/** A person's own goal is followed by twice and three times as much. */
const MULTIPLES = [1, 2, 3];

const goals = simulatedState<Partial<Record<string, { goalValue?: number; changes: number }>>>(
  'cloud.healthData.weeklyGoals',
  () => ({}),
);

export function weeklyGoalOf(personId: string): { goalValue: number; version: string } | null {
  carryOutDeletions();
  const { goalValue, changes } = goals.get()[personId] ?? {};
  return goalValue === undefined ? null : { goalValue, version: String(changes) };
}

export function setWeeklyGoal(personId: string, goalValue: number | undefined): void {
  goals.update((all) => ({
    ...all,
    [personId]: { goalValue, changes: (all[personId]?.changes ?? 0) + 1 },
  }));
}

whenDeleted('ALL_DATA', (personId) => setWeeklyGoal(personId, undefined));

/** The progress of a week with that many points. Null without a stored goal. */
export function progressiveGoalsOf(personId: string, points: number) {
  const stored = weeklyGoalOf(personId);
  if (!stored) return null;

  const all = MULTIPLES.map((multiple) => {
    const goalValue = stored.goalValue * multiple;
    const remaining = goalValue - points;
    return { goalId: `goal-${multiple}`, goalValue, remaining, exceededBy: points - goalValue };
  });
  const [current, ...upcoming] = all.filter(({ remaining }) => remaining > 0);
  const completed = all.filter(({ remaining }) => remaining <= 0);
  return { __typename: 'ProgressiveQuantityGoals', completed, current, upcoming };
}

const version = v.nullish(v.string());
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
        const stored = weeklyGoalOf(personId);
        if (stored) requireVersion(stored, input.version);
        setWeeklyGoal(personId, undefined);
        return stored;
      },
    ),
  },
};
