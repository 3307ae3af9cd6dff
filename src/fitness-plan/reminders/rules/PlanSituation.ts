import type { DateTime } from 'luxon';

import { getString, type PlanStringKey } from '#fitness-plan/strings';

import type { ReminderTarget } from '../plannedReminders';

/** The goals' names in the keys of texts. */
export const GOAL_NAMES = {
  LOSE_FAT: 'lose_fat',
  GAIN_MUSCLE: 'gain_muscle',
  MOVE_BETTER: 'move_better',
  CARDIO_OVERALL: 'cardio_overall',
} as const;
export type ReminderGoal = keyof typeof GOAL_NAMES;
export const isReminderGoal = (goal: string | undefined): goal is ReminderGoal =>
  goal !== undefined && Object.hasOwn(GOAL_NAMES, goal);

/** The facts that decide which reminders a person gets. Days are "2026-05-07". */
export interface PlanSituation {
  now: DateTime;
  goal: ReminderGoal;
  /** The day of the plan: 1 on the start date, and 0 on the day before. */
  dayInPlan: number;
  lengthInDays?: number;
  /** The person's name, or an empty text if it isn't known. */
  userName: string;
  workoutsThisWeek?: number;
  weeklyGoal?: number;
  /** The day of the latest workout. Null means that there was none yet. */
  latestWorkoutDay?: string | null;
  latestScanDay?: string;
  latestAssessmentDay?: string;
  hasScanSinceStart: boolean;
  isTooYoungForScans: boolean;
}

export interface ReminderText {
  title: string;
  body: string;
}

export interface TimedText extends ReminderText {
  time: DateTime;
}

/** A type of reminder. All reminders of a type are replaced together. */
export interface ReminderRule {
  target: ReminderTarget;
  plan: (situation: PlanSituation) => readonly TimedText[];
}

/** The rules by their types, in the order in which they are planned. */
export type ReminderRules = Readonly<Record<string, ReminderRule>>;

export const MORNING = 8;
export const EVENING = 18;

export const inDays = ({ now }: PlanSituation, days: number, hour: number): DateTime =>
  now.startOf('day').plus({ days }).set({ hour });

export const onPlanDay = (situation: PlanSituation, day: number, hour: number): DateTime =>
  inDays(situation, day - situation.dayInPlan, hour);

export const isStillToCome = ({ now, dayInPlan }: PlanSituation, day: number, hour: number) =>
  dayInPlan < day || (dayInPlan === day && now.hour < hour);

type NameOf<Key, Part extends string> = Key extends `notification_${infer Name}_${Part}`
  ? Name
  : never;

/** The title and text of a reminder whose texts need no parameter. */
export const textOf = (
  name: NameOf<PlanStringKey, 'header'> & NameOf<PlanStringKey, 'message'>,
): ReminderText => ({
  title: getString(`notification_${name}_header`),
  body: getString(`notification_${name}_message`),
});
