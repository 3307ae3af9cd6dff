import { activityLocalization } from '#activity/strings';
import { WEEKLY_POINTS_GOALS } from '#biometrics/data';

import { pickRandomIndex } from '../pickRandomIndex';

interface GoalTextIndex {
  headlineIndex: number;
  bodyIndex: number;
}

const [FIRST_GOAL, SECOND_GOAL] = WEEKLY_POINTS_GOALS;

const HEADLINES = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13] as const;

function bodiesFor(goal: number) {
  if (goal === FIRST_GOAL) return [0, 1, 2, 3] as const;
  if (goal === SECOND_GOAL) return [4, 5, 6, 7] as const;
  return goal === 2 * SECOND_GOAL ? ([8, 9, 10, 11] as const) : ([12] as const);
}

export function selectRandomGoalCardCelebratoryTextIndex(goal: number): GoalTextIndex {
  return { headlineIndex: pickRandomIndex(HEADLINES), bodyIndex: pickRandomIndex(bodiesFor(goal)) };
}

/**
 * The texts of the celebration. They may have been chosen for a lower goal, which has more of them:
 * if one is missing, the first is used.
 */
export function getGoalCardCelebratoryText(goal: number, index: GoalTextIndex) {
  const bodies = bodiesFor(goal);
  const headline = HEADLINES[index.headlineIndex] ?? HEADLINES[0];
  const body = bodies[index.bodyIndex] ?? bodies[0];

  return {
    headline: activityLocalization.getString(`home_feed_goal_card_headline_${headline}`),
    body: activityLocalization.getString(`home_feed_goal_card_body_${body}`, { goal }),
  };
}
