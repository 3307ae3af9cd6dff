import { isCachedPfpVersionBefore } from '#fitness-plan/base';

import type { Reminder } from '../plannedReminders';
import { assessmentRules, earlyAssessmentRules } from './assessmentRules';
import type { PlanSituation, ReminderRules } from './PlanSituation';
import { earlyWorkoutRules, workoutRules } from './workoutRules';

const earlyRules: ReminderRules = { ...earlyAssessmentRules, ...earlyWorkoutRules };
const rules: ReminderRules = { ...assessmentRules, ...workoutRules };

/** Those of the person's phase. */
export const getReminderRules = (): ReminderRules =>
  isCachedPfpVersionBefore('BETA 1') ? earlyRules : rules;

export const listReminders = (situation: PlanSituation): Reminder[] =>
  Object.entries(getReminderRules()).flatMap(([type, { target, plan }]) =>
    plan(situation).map(({ time, title, body }) => ({
      type,
      target,
      title,
      body,
      dueTime: time.toMillis(),
    })),
  );
