/*
 * Turns the plan state into the texts and icons that describe a plan in the intake. The functions
 * look up the goal, the projections or the workout length, and choose a string by these and by the
 * cached version. Missing data is recorded as an unexpected error in several places, and the
 * caller still gets a usable value, such as an empty text.
 */
import type { PFPDomainState } from '#fitness-plan';
import { isCachedPfpVersionBefore, recordUnexpectedError } from '#fitness-plan/base';
import {
  getExerciseDurationRangeFrom,
  getExerciseDurationRangeTo,
  getPlanGoal,
  getPlanLengthInWeeks,
  getShortVerbGoal,
} from '#fitness-plan/data';
import {
  BodyIconColorable,
  DadeResultsHeartRateIconBeta,
  IconMobilityDark,
} from '#fitness-plan/pictures';
import { DadeStaticTargetScores } from '#fitness-plan/progress';
import type { OutcomeGoalTypeEnum } from '#fitness-plan/service';
import { getString, type PlanStringKey } from '#fitness-plan/strings';
import type { Icon } from '#ui/icons';

/**
 * Stands in for a missing upper end of the workout length. Values from here upwards are also
 * treated as open-ended.
 */
const NO_UPPER_BOUND = 999;

export const getGoalOrNone = (plan: PFPDomainState): OutcomeGoalTypeEnum =>
  getPlanGoal(plan) ?? 'NO_GOAL';

export const describePlan = (plan: PFPDomainState) => ({
  goal: getShortVerbGoal(getGoalOrNone(plan)),
  planLength: getString('intensity_picker_header_plan_length', {
    count: getPlanLengthInWeeks(plan) ?? 0,
  }),
});

/** The expected figures of a plan that has a target. */
function findProjections({ fitnessProgram }: PFPDomainState, asker: string) {
  // The two cases are recorded under different names, with `asker` telling which text was wanted.
  // A caller that can expect a plan without projections should check before it asks.
  if (!fitnessProgram) recordUnexpectedError(`undefinedFitnessProgram-${asker}`);
  else if (!fitnessProgram.projections) recordUnexpectedError(`undefinedProjections-${asker}`);
  return fitnessProgram?.projections;
}

/**
 * A missing heart rate counts as 0 and so as not high. A rate equal to the target score isn't high
 * either, since the comparison is strict.
 */
const hasHighHeartRate = (restingHeartRate = 0) =>
  restingHeartRate > DadeStaticTargetScores.CARDIO_OVERALL;

/** Says what else influences the target. */
export function getGoalBasedPsText(plan: PFPDomainState): string | undefined {
  // The version is checked before the projections are looked up, so older versions don't record
  // them as missing.
  if (isCachedPfpVersionBefore('BETA 2')) return '';
  const projections = findProjections(plan, 'getGoalBasedPsText');
  if (!projections) return '';

  switch (getGoalOrNone(plan)) {
    case 'GAIN_MUSCLE':
      return getString('intake_summary_p_s_for_muscle_mass');
    case 'LOSE_FAT':
      return getString('intake_summary_p_s_for_body_fat');
    case 'CARDIO_OVERALL':
      return hasHighHeartRate(projections.initialValue)
        ? getString('intake_summary_p_s_for_cardio_high')
        : undefined;
    case 'MOVE_BETTER':
      return undefined;
    case 'NO_GOAL':
      // Getting here takes a plan that has projections but no goal, as a plan without projections
      // has returned above.
      recordUnexpectedError('NO_GOAL-getGoalBasedPsText');
      return undefined;
  }
}

/** Says what the plan should change. */
export function getGoalBasedFourthText(plan: PFPDomainState): string {
  if (isCachedPfpVersionBefore('BETA 2')) return '';
  const projections = findProjections(plan, 'getGoalBasedFourthText');
  if (!projections) return '';

  const { target, initialValue } = projections;
  // The range comes from the target, so without one the text is empty instead of having gaps. With
  // a `differenceMin` of 2 and a `differenceMax` of 4, the string gets R_MIN 2 and R_MAX 4.
  const tell = (key: PlanStringKey<'R_MIN' | 'R_MAX'>) =>
    target ? getString(key, { R_MIN: target.differenceMin, R_MAX: target.differenceMax }) : '';
  switch (getGoalOrNone(plan)) {
    case 'GAIN_MUSCLE':
      return tell('intake_summary_fourth_label_for_muscle_mass_gain');
    case 'LOSE_FAT':
      return tell('intake_summary_fourth_label_for_body_fat_decrease');
    case 'MOVE_BETTER':
      return getString('intake_summary_fourth_label_for_movement');
    case 'CARDIO_OVERALL':
      // Just the text for a high heart rate names a range and depends on a target. The other one
      // is shown even if there is none.
      return hasHighHeartRate(initialValue)
        ? tell('intake_summary_fourth_label_for_cardio_high')
        : getString('intake_summary_fourth_label_for_cardio_low');
    case 'NO_GOAL':
      recordUnexpectedError('NO_GOAL-getGoalBasedFourthText');
      return '';
  }
}

export function getGoalBasedFourthLabelIcon(goal: OutcomeGoalTypeEnum): Icon {
  // Recording doesn't end the function: 'NO_GOAL' goes on to the last line and gets the body icon.
  if (goal === 'NO_GOAL') recordUnexpectedError('NO_GOAL-getGoalBasedFourthLabelIcon');
  if (goal === 'MOVE_BETTER') return IconMobilityDark;
  return goal === 'CARDIO_OVERALL' ? DadeResultsHeartRateIconBeta : BodyIconColorable;
}

/** Says how long a workout takes. */
export function getSessionLength(plan: PFPDomainState): string {
  // From "BETA 2" on the length is a fixed text, and the plan isn't read at all.
  if (!isCachedPfpVersionBefore('BETA 2')) return getString('intake_summary_35_mins');
  if (!plan.goalsAndPreferences) {
    recordUnexpectedError('undefinedGoalsAndPreferences-getSessionLength');
    return '';
  }
  const durationFrom = getExerciseDurationRangeFrom(plan) ?? 0;
  const durationTo = getExerciseDurationRangeTo(plan) ?? NO_UPPER_BOUND;
  // A range of 20 to 30 gives the text with both ends. With 20 and no upper end, `durationTo`
  // becomes 999 and the "plus" text is chosen, which names 20 alone.
  return durationTo >= NO_UPPER_BOUND
    ? getString('intake_summary_about_x_plus_mins', { durationFrom })
    : getString('intake_summary_about_x_to_y_mins', { durationFrom, durationTo });
}
