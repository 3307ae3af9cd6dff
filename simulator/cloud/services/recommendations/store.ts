import { DateTime } from 'luxon';

import { simulatedState } from '#simulator/state';

import { Refusal } from '../../serving/answers';
import { carryOutDeletions, whenDeleted } from '../healthData/slices/dataDeletion';

type Difficulty = 'EASY' | 'MEDIUM' | 'HARD';

/**
 * What a person has chosen for a fitness program. Plans of the first generation have the defaults.
 */
export interface Choices {
  difficulty: Difficulty;
  durationWeeks: number;
  questionnaireId: string;
  questionnaireVersion: string;
  adherenceGoal: Record<
    'adherenceGoalRange' | 'exerciseLengthMinutes',
    { rangeTo: number; rangeFrom: number }
  >;
  userTimezone: string;
  projections?: {
    milestones: readonly unknown[];
    target: unknown;
    [others: string]: unknown;
  };
}

/** A plan of either generation. Its end isn't stored: that comes by itself. */
export interface Plan extends Choices {
  id: string;
  personId: string;
  generation: 1 | 2;
  goal: string;
  /** The first day as "yyyy-MM-dd", like the days of all counted workouts. */
  startDate: string;
  createdTime: number;
  /** How often the person has asked for other workouts. */
  updates: number;
  endedAs?: 'CANCELED' | 'COMPLETED';
  counted: readonly CountedWorkout[];
}

export interface CountedWorkout {
  day: string;
  activitySessionId: string;
  content: { contentId: string; contentType: string };
  /** The plan's day that the workout fulfilled. */
  recommendationId?: string;
}

const plans = simulatedState<readonly Plan[]>('cloud.recommendations.plans', () => []);

export function deletePlans(personId: string, before: number): void {
  plans.update((all) => all.filter((one) => one.personId !== personId || one.createdTime > before));
}

whenDeleted('ALL_DATA', deletePlans);

/** The person's plans, the latest first. */
export function plansOf(personId: string): Plan[] {
  carryOutDeletions();
  return plans
    .get()
    .filter((one) => one.personId === personId)
    .toReversed();
}

export function requirePlan(personId: string, id: string | null): Plan {
  const found = plansOf(personId).find((plan) => plan.id === id);
  if (!found) throw new Refusal(404, 'The person has no such plan.');
  return found;
}

/** Stores a plan. A new one comes last, and a known one keeps its place. */
export function putPlan(plan: Plan): Plan {
  plans.update((all) =>
    all.some(({ id }) => id === plan.id)
      ? all.map((one) => (one.id === plan.id ? plan : one))
      : [...all, plan],
  );
  return plan;
}

export const todayOf = ({ userTimezone }: Pick<Plan, 'userTimezone'>) =>
  DateTime.now().setZone(userTimezone).toISODate() ?? '';

/** The last day of the plan. */
export const endDateOf = ({ startDate, durationWeeks }: Plan) =>
  DateTime.fromISO(startDate).plus({ weeks: durationWeeks }).minus({ days: 1 }).toISODate() ?? '';

export function statusOf(plan: Plan): 'ACTIVE' | 'CANCELED' | 'COMPLETED' {
  return plan.endedAs ?? (todayOf(plan) > endDateOf(plan) ? 'COMPLETED' : 'ACTIVE');
}

export const isActive = (plan: Plan) => statusOf(plan) === 'ACTIVE';
