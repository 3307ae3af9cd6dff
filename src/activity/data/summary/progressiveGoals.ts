import * as v from 'valibot';

import { DEFAULT_HAS_UNAVAILABLE_FEATURE_STATUS, type FeatureStatusValue } from '#biometrics/data';
import { orNull } from '#platform/health-data';
import { isDebugBuild, readableItemsOf } from '#platform/utilities';

import { available } from '../features';

const goal = { goalId: v.string(), goalValue: v.pipe(v.number(), v.gtValue(0)) };
const CompletedGoal = v.object({ ...goal, exceededBy: v.number() });
const OpenGoal = v.object({ ...goal, remaining: v.number() });

export type CompletedGoal = v.InferOutput<typeof CompletedGoal>;
export type OpenGoal = v.InferOutput<typeof OpenGoal>;

export type ProgressiveGoalsFeature = FeatureStatusValue<{
  completed: CompletedGoal[];
  /** The goal that is worked toward. Null after the last one was reached. */
  current: OpenGoal | null;
  upcoming: OpenGoal[];
}>;

export const activityScoreV2Selection = /* GraphQL */ `
  activityScoreV2 {
    ... on QuantityBiometric {
      goals {
        ... on ProgressiveQuantityGoals {
          completed { goalId goalValue exceededBy }
          current { goalId goalValue remaining }
          upcoming { goalId goalValue remaining }
        }
      }
    }
  }
`;

export const ActivityScoreV2 = v.object({
  __typename: v.string(),
  goals: orNull(
    v.object({
      __typename: v.string(),
      completed: orNull(readableItemsOf('reached goals', CompletedGoal)),
      current: orNull(OpenGoal),
      upcoming: orNull(readableItemsOf('goals ahead', OpenGoal)),
    }),
  ),
});

function withoutGoals(typeName: string | undefined): ProgressiveGoalsFeature {
  if (typeName === 'GenericOmittedFeature' || typeName === 'GenericUnavailableFeature') {
    return DEFAULT_HAS_UNAVAILABLE_FEATURE_STATUS;
  }
  if (typeName !== undefined && isDebugBuild()) {
    throw new Error('parseWeeklySummaryProgressiveGoalsFeature received unexpected fragment type.');
  }
  return { featureStatus: 'Available', value: null };
}

export function parseWeeklySummaryProgressiveGoalsFeature(
  summary: { activityScoreV2: v.InferOutput<typeof ActivityScoreV2> | null } | null,
): ProgressiveGoalsFeature {
  const score = summary?.activityScoreV2;
  if (score?.__typename !== 'QuantityBiometric') return withoutGoals(score?.__typename);
  if (score.goals?.__typename !== 'ProgressiveQuantityGoals') {
    return withoutGoals(score.goals?.__typename);
  }

  const { completed, current, upcoming } = score.goals;
  return available({ completed: completed ?? [], current, upcoming: upcoming ?? [] });
}
