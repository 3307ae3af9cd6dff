import { daysSinceDate } from '#fitness-plan/base';
import { getString } from '#fitness-plan/strings';

import {
  EVENING,
  GOAL_NAMES,
  isStillToCome,
  MORNING,
  onPlanDay,
  textOf,
  type PlanSituation,
  type ReminderGoal,
  type ReminderRule,
  type ReminderText,
} from './PlanSituation';

/** Reminds of a body scan in the morning, and again on the next evening if there was none. */
const remindTwice = (
  kind: 'first_progress' | 'final_progress',
  firstDay: number,
): ReminderRule => ({
  target: 'BODY_SCAN',
  plan(situation) {
    const { dayInPlan, goal, latestScanDay } = situation;
    const secondDay = firstDay + 1;
    const second = {
      time: onPlanDay(situation, secondDay, EVENING),
      ...textOf(`${kind}_body_assessment_second_reminder_${GOAL_NAMES[goal]}`),
    };
    if (isStillToCome(situation, firstDay, MORNING)) {
      const time = onPlanDay(situation, firstDay, MORNING);
      return [{ time, ...textOf(`${kind}_body_assessment_first_reminder`) }, second];
    }
    const isScanned =
      latestScanDay !== undefined && daysSinceDate(latestScanDay) <= dayInPlan - firstDay;
    return isStillToCome(situation, secondDay, EVENING) && !isScanned ? [second] : [];
  },
});

/** The rules for measurements before "BETA 1". */
export const earlyAssessmentRules = {
  'first-progress-body-assessment': remindTwice('first_progress', 14),
  'final-progress-body-assessment': remindTwice('final_progress', 27),
};

const SCAN_GOALS: readonly ReminderGoal[] = ['LOSE_FAT', 'GAIN_MUSCLE'];
const MOVEMENT_GOALS: readonly ReminderGoal[] = ['MOVE_BETTER'];

/** For this many days after a measurement, nobody is asked for a new one. */
const FRESH_DAYS = 7;

/** Whether a measurement will still be recent on the given day of the plan. */
const isFreshOn = (day: number, measuredOn: string | undefined, { dayInPlan }: PlanSituation) =>
  measuredOn !== undefined && daysSinceDate(measuredOn) + day - dayInPlan < FRESH_DAYS;

/** Reminds people of the measurement if it belongs to their goal. */
const remindOnce = (
  target: 'BODY_SCAN' | 'MOVEMENT_ASSESSMENT',
  [day, hour]: readonly [day: number, hour: number],
  getText: (situation: PlanSituation) => ReminderText,
): ReminderRule => ({
  target,
  plan(situation) {
    const [goals, latestDay] =
      target === 'BODY_SCAN'
        ? [SCAN_GOALS, situation.latestScanDay]
        : [MOVEMENT_GOALS, situation.latestAssessmentDay];
    if (!goals.includes(situation.goal) || !isStillToCome(situation, day, hour)) return [];
    if (isFreshOn(day, latestDay, situation)) return [];
    return [{ time: onPlanDay(situation, day, hour), ...getText(situation) }];
  },
});

const firstScan = remindOnce('BODY_SCAN', [3, EVENING], () =>
  textOf('first_body_assessment_reminder'),
);

const askHowTheyMove = ({ userName: name }: PlanSituation): ReminderText => ({
  title: name
    ? getString('notification_final_progress_movement_assessment_reminder_header', { name })
    : getString('notification_final_progress_movement_assessment_reminder_header_without_name'),
  body: getString('notification_final_progress_movement_assessment_reminder_message'),
});

/** The rules for measurements from "BETA 1" on. */
export const assessmentRules = {
  'first-body-assessment': {
    ...firstScan,
    plan: (situation) => (situation.hasScanSinceStart ? [] : firstScan.plan(situation)),
  },
  'first-progress-body-assessment': remindOnce('BODY_SCAN', [14, MORNING], () =>
    textOf('first_progress_body_assessment_first_reminder'),
  ),
  'final-progress-body-assessment': remindOnce('BODY_SCAN', [28, EVENING], ({ goal }) =>
    textOf(`final_progress_body_assessment_second_reminder_${GOAL_NAMES[goal]}`),
  ),
  'first-progress-movement-assessment': remindOnce('MOVEMENT_ASSESSMENT', [14, MORNING], () =>
    textOf('first_progress_movement_assessment_reminder'),
  ),
  'final-progress-movement-assessment': remindOnce(
    'MOVEMENT_ASSESSMENT',
    [28, EVENING],
    askHowTheyMove,
  ),
} satisfies Record<string, ReminderRule>;
