import { isCachedPfpVersionBefore } from '#fitness-plan/base';

import type { Reminder } from '../plannedReminders';
import { assessmentRules, earlyAssessmentRules } from './assessmentRules';
import { onPlanDay, type PlanSituation, type ReminderRules } from './PlanSituation';
import { earlyWorkoutRules, workoutRules } from './workoutRules';

const earlyRules: ReminderRules = { ...earlyAssessmentRules, ...earlyWorkoutRules };
const rules: ReminderRules = { ...assessmentRules, ...workoutRules };

/** The rules of the person's phase. */
export const getReminderRules = (): ReminderRules =>
  isCachedPfpVersionBefore('BETA 1') ? earlyRules : rules;

/**
 * Lists the reminders. None comes after the plan's last day, or invites to a scan for which the
 * person is too young.
 */
export function listReminders(situation: PlanSituation): Reminder[] {
  const { lengthInDays, isTooYoungForScans } = situation;
  const end = lengthInDays ? onPlanDay(situation, lengthInDays + 1, 0).toMillis() : Infinity;
  return Object.entries(getReminderRules())
    .flatMap(([type, { target, plan }]) =>
      plan(situation).map(({ time, title, body }) => ({
        type,
        target,
        title,
        body,
        dueTime: time.toMillis(),
      })),
    )
    .filter(({ target }) => target !== 'BODY_SCAN' || !isTooYoungForScans)
    .filter(({ dueTime }) => dueTime < end);
}
