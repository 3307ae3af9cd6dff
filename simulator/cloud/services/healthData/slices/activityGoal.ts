import { DateTime } from 'luxon';
import * as v from 'valibot';

import { simulatedState } from '#simulator/state';

import { requireVersion, resolver, type Slice } from '../Slice';
import { carryOutDeletions, whenDeleted } from './dataDeletion';

/** A person's own goal is followed by twice and three times as much. */
const MULTIPLES = [1, 2, 3];

interface StoredGoal {
  goalValue?: number;
  changes: number;
  /** What counted in the weeks before `until`, the earliest first. */
  former?: readonly { goalValue?: number; until: number }[];
}

const goals = simulatedState<Partial<Record<string, StoredGoal>>>(
  'cloud.healthData.weeklyGoals',
  () => ({}),
);

export function weeklyGoalOf(personId: string): { goalValue: number; version: string } | null {
  carryOutDeletions();
  const { goalValue, changes } = goals.get()[personId] ?? {};
  return goalValue === undefined ? null : { goalValue, version: String(changes) };
}

/** Sets the goal from this week on. */
export function setWeeklyGoal(personId: string, goalValue: number | undefined): void {
  const until = DateTime.now().startOf('week').toMillis();
  goals.update((all) => {
    const { changes = 0, former = [], goalValue: last } = all[personId] ?? {};
    const stored = {
      goalValue,
      changes: changes + 1,
      former: [...former, { goalValue: last, until }],
    };
    return { ...all, [personId]: stored };
  });
}

whenDeleted('ALL_DATA', (personId) => setWeeklyGoal(personId, undefined));

/** The progress of a week with that many points. Null if no goal was stored in it. */
export function progressiveGoalsOf(personId: string, points: number, week: DateTime) {
  carryOutDeletions();
  const stored = goals.get()[personId];
  const own = stored?.former?.find(({ until }) => week.toMillis() < until) ?? stored;
  if (!own?.goalValue) return null;

  const weekly = own.goalValue;
  const all = MULTIPLES.map((multiple) => {
    const goalValue = weekly * multiple;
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
