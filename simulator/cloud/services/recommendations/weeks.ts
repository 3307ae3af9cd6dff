import { DateTime } from 'luxon';

import { workouts } from '../programCatalog/content/workouts';
import { simulatedQuestionnaires } from '../questionnaires/questionnaires';
import type { CountedWorkout, Plan } from './store';

type Content = CountedWorkout['content'];

const ofType = (type: string, level?: string): Content[] =>
  workouts
    .filter(
      ({ contentType, traits }) =>
        contentType === type && (!level || traits.LEVEL?.includes(level)),
    )
    .map(({ contentId, contentType }) => ({ contentId, contentType }));

const FILMED = ofType('WORKOUT');
const BEFORE_THE_CAMERA = ofType('AI_WORKOUT');
const CHECK_INS = ofType('CHECK_IN_WORKOUT');
const ALTERNATIVES = 3;
/** A workout that the catalog has lost. */
const MISSING: Content = { contentId: 'workout-withdrawn', contentType: 'WORKOUT' };

/** Some filmed workouts of the person's level. They differ for each day, update and week. */
function filmedFrom({ personId }: Plan, place: number, count: number) {
  const level = simulatedQuestionnaires.levelOf(personId);
  const filmed = level ? ofType('WORKOUT', level) : FILMED;
  return Array.from({ length: count }, (_, offset) => filmed[(place * 7 + offset) % filmed.length]);
}

const workoutsAWeek = ({ adherenceGoal }: Plan) => adherenceGoal.adherenceGoalRange.rangeFrom;

/** The first day of a plan's week. Weeks count from the plan's start, whatever weekday that was. */
const startOfWeek = ({ startDate }: Plan, planWeek: number) =>
  DateTime.fromISO(startDate).plus({ weeks: planWeek - 1 });

const criteria = {
  fitnessImpacts: ['Strength'],
  workoutDuration: { upperBound: 35, lowerBound: 0 },
};

/**
 * Recommends a week: the workouts, the last of which is a check-in, a day of rest, and a workout
 * that nobody can use. Who trains once a week may choose between a workout and the check-in.
 */
function recommendWeek(plan: Plan, planWeek: number) {
  const idOf = (place: number) => `${plan.id}-week-${planWeek}-${place}`;
  const count = Math.max(1, workoutsAWeek(plan) - 1);
  const chosen = Array.from({ length: count }, (_, place) => {
    const [first, ...others] = filmedFrom(
      plan,
      planWeek * workoutsAWeek(plan) + place,
      ALTERNATIVES + 1,
    );
    return {
      planDayType: 'WORKOUT',
      recommendationId: idOf(place),
      primaryContent: (place === 1 && BEFORE_THE_CAMERA[0]) || first,
      alternativeContent: place === 0 ? [MISSING, ...others.slice(1)] : others,
      adherenceCriteria: criteria,
    };
  });
  const [checkIn, ...backups] = CHECK_INS;
  return [
    ...chosen,
    {
      planDayType: 'CHECK_IN',
      recommendationId: idOf(count),
      primaryCheckInContent: checkIn,
      backupCheckInContent: backups,
    },
    { planDayType: 'REST' },
    { planDayType: 'WORKOUT', recommendationId: idOf(count + 1), primaryContent: FILMED[0] },
  ];
}

/** A plan's week, without the workouts that are done. */
export function describeWeek(plan: Plan, planWeek: number) {
  const done = new Set(plan.counted.map(({ recommendationId }) => recommendationId));
  return {
    planDifficultyLevel: plan.difficulty,
    planWeekStartDate: startOfWeek(plan, planWeek).toISODate(),
    planId: `${plan.id}-week-${planWeek}`,
    planWeek,
    recommendations: recommendWeek(plan, planWeek).filter(
      ({ recommendationId }) => !recommendationId || !done.has(recommendationId),
    ),
  };
}

export const isRecommended = (plan: Plan, id: string) => {
  const planWeek = Number(/-week-(\d+)-\d+$/.exec(id)?.[1]);
  return recommendWeek(plan, planWeek).some(({ recommendationId }) => recommendationId === id);
};

/** The workouts of a plan of the first generation. */
export const describeSet = (plan: Plan) => ({
  recommendationsSetId: `${plan.id}-set-${plan.updates + 1}`,
  recommendedContentIds: filmedFrom(plan, plan.updates, workoutsAWeek(plan)),
});
