/*
 * Turns the situation of a plan into workout reminders, each with a time and its texts. All rules
 * share one target and answer with a list, which is empty when nothing is due or needed data isn't
 * known. The two exported sets both build their idle reminder with `remindWhenIdle` and share the
 * later periods, but start with different first periods.
 */
import { daysSinceDate } from '#fitness-plan/base';
import { getString } from '#fitness-plan/strings';

import {
  EVENING,
  GOAL_NAMES,
  inDays,
  MORNING,
  onPlanDay,
  textOf,
  type ReminderRule,
  type ReminderRules,
} from './PlanSituation';

const target = 'FITNESS_HUB_PAGE';

const firstWorkout: ReminderRule = {
  target,
  plan(situation) {
    // An unknown count is undefined, not 0, so it gives no reminder either.
    if (situation.workoutsThisWeek !== 0) return [];
    const { now } = situation;
    const tomorrow = {
      time: inDays(situation, 1, MORNING),
      ...textOf('first_workout_second_reminder'),
    };
    // Twelve hours from now is still today only before noon: 9:00 gives 21:00, but 13:00 would
    // give 1:00 at night.
    return now.hour < 12
      ? [{ time: now.plus({ hours: 12 }), ...textOf('first_workout_first_reminder') }, tomorrow]
      : [tomorrow];
  },
};

const WEEKS = [1, 2, 3, 4] as const;
const firstDayOf = (week: number) => 7 * week - 6;

/**
 * Reminds when one workout is missing for the week's goal. On the week's last day it would come too
 * late.
 */
const lastWorkoutOfTheWeek: ReminderRule = {
  target,
  plan(situation) {
    const { dayInPlan, userName, workoutsThisWeek: adherenceCount, weeklyGoal } = situation;
    if (adherenceCount === undefined || weeklyGoal === undefined) return [];
    // The last day of a week finds no week: for week 1 the days must be below 8 - 1 = 7, so days 1
    // to 6 match. Days after 28 find none either.
    const week = WEEKS.find(
      (one) => firstDayOf(one) <= dayInPlan && dayInPlan < firstDayOf(one + 1) - 1,
    );
    if (weeklyGoal - adherenceCount !== 1 || !week || !userName) return [];
    const figures = { adherenceCount, goalsCount: weeklyGoal };
    // On day 8, the first of week 2, two days are added, and on day 9 one, so both lead to day 10.
    return [
      {
        time: inDays(situation, dayInPlan === firstDayOf(week) ? 2 : 1, MORNING),
        title: getString(`notification_last_workout_of_week_${week}_header`, figures),
        body: getString(`notification_last_workout_of_week_${week}_message`, {
          ...figures,
          userName,
        }),
      },
    ];
  },
};

const beginningOfTheWeek: ReminderRule = {
  target,
  plan: (situation) =>
    [8, 15, 22]
      .filter((day) => day > situation.dayInPlan)
      .map((day) => ({
        time: onPlanDay(situation, day, MORNING),
        ...textOf('beginning_of_week_reminder'),
      })),
};

type Period = readonly [
  name: '2_days' | '4_days' | '1_week' | '2_weeks' | '3_weeks' | '4_weeks',
  idleDays: number,
  hour: number,
];

/**
 * Reminds after some time without a workout. The first reminder comes only if the week's goal isn't
 * met.
 */
const remindWhenIdle = (first: Period, ...others: readonly Period[]): ReminderRule => ({
  target,
  plan(situation) {
    const { dayInPlan, goal, latestWorkoutDay, workoutsThisWeek = 0, weeklyGoal = 0 } = situation;
    if (latestWorkoutDay === undefined) return [];
    // Null means no workout yet, so idleness counts from the plan's start: day 5 gives 4 idle
    // days.
    const idleDays = latestWorkoutDay === null ? dayInPlan - 1 : daysSinceDate(latestWorkoutDay);
    const isGoalMet = weeklyGoal > 0 && workoutsThisWeek >= weeklyGoal;
    // Periods already reached drop out. After 5 idle days, `4_days` is gone and `2_weeks` comes in
    // 14 - 5 = 9 days.
    return (isGoalMet ? others : [first, ...others])
      .filter(([, threshold]) => threshold > idleDays)
      .map(([name, threshold, hour]) => ({
        time: inDays(situation, threshold - idleDays, hour),
        ...textOf(`not_logged_in_or_worked_out_${name}_${GOAL_NAMES[goal]}`),
      }));
  },
});

const LATER_PERIODS = [
  ['2_weeks', 14, EVENING],
  ['3_weeks', 21, MORNING],
  ['4_weeks', 28, EVENING],
] as const;

/** The rules for workouts before "BETA 1". */
export const earlyWorkoutRules = {
  'first-workout': firstWorkout,
  'last-workout-of-week': lastWorkoutOfTheWeek,
  'beginning-of-week': beginningOfTheWeek,
  'not-logged-in-or-worked-out': remindWhenIdle(
    ['2_days', 2, MORNING],
    ['1_week', 7, MORNING],
    ...LATER_PERIODS,
  ),
} satisfies ReminderRules;

/** The rules for workouts from "BETA 1" on. */
export const workoutRules = {
  'not-logged-in-or-worked-out': remindWhenIdle(['4_days', 4, MORNING], ...LATER_PERIODS),
} satisfies ReminderRules;
