/*
 * Builds the preview's paragraph from the plan's week, goals and workout durations. It first
 * decides which week to show, then picks that week's template and fills in its values. As long as
 * one of the values is unknown the result is `undefined`, which the preview treats as still
 * loading.
 */
import type { PFPDomainState } from '#fitness-plan';
import { recordUnexpectedError } from '#fitness-plan/base';
import {
  countWorkoutsCompletedThisWeek,
  getCurrentWeekOfPlan,
  getExerciseDurationRangeFrom,
  getExerciseDurationRangeTo,
  getPlanGoal,
  getShortVerbGoal,
  getWorkoutAdherenceGoal,
} from '#fitness-plan/data';
import { getString } from '#fitness-plan/strings';

/**
 * The literal types let the compiler check the keys built from a week against the known strings.
 */
const WEEKS = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12] as const;

/** From this length on, in minutes, a workout has no upper bound. */
const NO_UPPER_BOUND = 999;

function getNextWeekTextTemplate(shownWeek: number, goal: number) {
  // Turns a plain number into one of the known weeks. Any other number is recorded as an error and
  // gets a generic text, so nothing is thrown while rendering.
  const week = WEEKS.find((known) => known === shownWeek);
  if (week === undefined) {
    recordUnexpectedError(`nonExistingWeekNumber-${shownWeek}-getNextWeekTextTemplate`);
    return 'error_toast_generic';
  }
  return goal === 1
    ? (`weekly_preview_week_${week}_single_workout_beta` as const)
    : (`weekly_preview_week_${week}_beta` as const);
}

/** Whether the first week's goal isn't met yet. The preview then shows that week itself. */
export function isFirstWeekPending(plan: PFPDomainState): boolean {
  // An unknown count becomes -1, which is below any goal, so the first week then counts as
  // pending. With a goal of 3, 2 workouts are pending and 3 are not.
  const done = countWorkoutsCompletedThisWeek(plan) ?? -1;
  return getCurrentWeekOfPlan(plan) === 1 && done < (getWorkoutAdherenceGoal(plan) ?? 0);
}

/** The text about the preview's week. "[NAME]" is still to be filled in. */
export function getWeeklyPreviewParagraphText(plan: PFPDomainState): string | undefined {
  const week = getCurrentWeekOfPlan(plan);
  const goal = getWorkoutAdherenceGoal(plan);
  const from = getExerciseDurationRangeFrom(plan);
  const to = getExerciseDurationRangeTo(plan);
  const planGoal = getPlanGoal(plan);
  const isDoneKnown = countWorkoutsCompletedThisWeek(plan) !== undefined;
  // Compares with `undefined` because 0 is a valid lower bound: it leads to the "up to" wording
  // below.
  if (
    week === undefined ||
    goal === undefined ||
    from === undefined ||
    to === undefined ||
    planGoal === undefined ||
    !isDoneKnown
  ) {
    return undefined;
  }

  const range =
    from > 0
      ? getString('x_to_y_mins', { FROM: from, TO: to })
      : getString('up_to_y_mins', { TO: to });
  // In week 1 with a goal of 3, 2 finished workouts give week 1 and 3 give week 2. In week 5 it's
  // week 6, whatever is finished.
  const shownWeek = isFirstWeekPending(plan) ? week : week + 1;
  // A range from 30 to 999 is worded with the lower bound alone, as "x_plus_mins" with 30, and
  // `range` goes unused.
  return getString(getNextWeekTextTemplate(shownWeek, goal), {
    WEEK_NUM: shownWeek,
    WORKOUT_COUNT: goal,
    VERB_GOAL: getShortVerbGoal(planGoal),
    WORKOUT_DURATION: to >= NO_UPPER_BOUND ? getString('x_plus_mins', { FROM: from }) : range,
  });
}
