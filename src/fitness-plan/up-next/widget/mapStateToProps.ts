import {
  getAdherenceRecordsForCurrentWeek,
  type PfpAdherenceRecord,
  type PfpContent,
  type PFPDomainState,
} from '#fitness-plan';
import { isCachedPfpVersionBefore, isDateToday } from '#fitness-plan/base';
import {
  countWorkoutsCompletedThisWeek,
  getCardsDataFromLabs,
  getCurrentWeekOfPlan,
  getWorkoutAdherenceGoal,
  type WorkoutCardData,
} from '#fitness-plan/data';
import { filterMap } from '#platform/utilities';

export interface UpNextState {
  pfpDomain: PFPDomainState;
  labDomain: Parameters<typeof getCardsDataFromLabs>[0];
}

/** A workout that is still to be done. */
export interface UpNextWorkout {
  cardData: WorkoutCardData;
  /** The id of the recommendation set, and from "BETA 2" on of the recommendation. */
  recommendationId: string;
  /** Workouts that may be done in its place. */
  alternatives: readonly WorkoutCardData[];
}

export interface CompletedWorkout {
  record: PfpAdherenceRecord;
  /** The workout's card. Undefined while the catalog hasn't answered. */
  cardData?: WorkoutCardData;
}

export interface UpNextProps {
  workouts: readonly UpNextWorkout[];
  completedWorkouts: readonly CompletedWorkout[];
  /** The number of the first workout that shows, from 1. */
  shownIndexForFirstWorkout: number;
  /** The number of workouts that are left for the week's goal. */
  workoutsLeft: number;
  /** Whether workouts can't be pressed, as one a day is enough. */
  disablePressingWorkout: boolean;
}

const findCard = (cards: readonly WorkoutCardData[], { contentId }: PfpContent) =>
  cards.find((card) => card.contentId === contentId);

/** This week's finished workouts. Those that the catalog doesn't have are left out. */
function getCompletedWorkouts({ pfpDomain, labDomain }: UpNextState): CompletedWorkout[] {
  const records = getAdherenceRecordsForCurrentWeek(pfpDomain.adherence ?? []);
  const cards = getCardsDataFromLabs(
    labDomain,
    filterMap(records, ({ content }) => content),
  );
  return filterMap(records, (record) => {
    if (!record.content) return null;
    const cardData = cards && findCard(cards, record.content);
    return cards && !cardData ? null : { record, cardData };
  });
}

function describeWeek(state: UpNextState) {
  const goal = getWorkoutAdherenceGoal(state.pfpDomain) ?? 0;
  const done = countWorkoutsCompletedThisWeek(state.pfpDomain) ?? 0;
  return {
    completedWorkouts: getCompletedWorkouts(state),
    shownIndexForFirstWorkout: done + 1,
    workoutsLeft: Math.max(goal - done, 0),
  };
}

// Both functions return undefined while some data are missing.

/**
 * This week's rows before "BETA 2". They show the set's first workouts, as many as are left, and
 * offer the others in place of the first.
 */
export function mapStateToPropsBeforeBeta2(state: UpNextState): UpNextProps | undefined {
  const { latestPlan, fitnessRecommendations, adherence = [] } = state.pfpDomain;
  if (!latestPlan || !fitnessRecommendations) return undefined;
  const cards = getCardsDataFromLabs(state.labDomain, fitnessRecommendations.recommendedContentIds);
  if (!cards) return undefined;

  const week = describeWeek(state);
  return {
    ...week,
    workouts: cards.slice(0, week.workoutsLeft).map((cardData, index) => ({
      cardData,
      recommendationId: fitnessRecommendations.recommendationsSetId,
      alternatives: index === 0 ? cards.slice(1) : [],
    })),
    disablePressingWorkout:
      isCachedPfpVersionBefore('BETA 1') && adherence.some(({ day }) => isDateToday(day)),
  };
}

/**
 * This week's rows from "BETA 2" on. They show all workouts of the plan's week, each with its own
 * alternatives.
 */
export function mapStateToPropsFromBeta2(state: UpNextState): UpNextProps | undefined {
  const { pfpDomain, labDomain } = state;
  const currentWeek = getCurrentWeekOfPlan(pfpDomain);
  const plan = currentWeek === undefined ? undefined : pfpDomain.weeklyPlans.get(currentWeek);
  if (!plan) return undefined;
  const cards = getCardsDataFromLabs(
    labDomain,
    plan.recommendations.map(({ primaryContent }) => primaryContent),
  );
  if (!cards) return undefined;

  return {
    ...describeWeek(state),
    workouts: filterMap(plan.recommendations, (recommendation) => {
      const cardData = findCard(cards, recommendation.primaryContent);
      return cardData
        ? {
            cardData,
            recommendationId: recommendation.recommendationId,
            alternatives: getCardsDataFromLabs(labDomain, recommendation.alternativeContent) ?? [],
          }
        : null;
    }),
    disablePressingWorkout: false,
  };
}
