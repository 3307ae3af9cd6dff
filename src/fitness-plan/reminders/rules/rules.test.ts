import { DateTime } from 'luxon';
import { beforeEach, describe, expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { startPlanStore } from '../../plan.fixtures';
import { listReminders } from './index';
import type { PlanSituation } from './PlanSituation';

const { clock } = simulatedPhone;

interface Situation extends Partial<Omit<PlanSituation, 'now'>> {
  /** The day on which the reminders are planned: by default 13 June, a Friday. */
  on?: string;
  at?: string;
}

/** Lists the times of the reminders of one type, or of all. */
function remind({ on = '2025-06-13', at = '10:00', ...more }: Situation, type?: string): string[] {
  clock.set(`${on}T${at}`);
  const situation = {
    now: DateTime.now(),
    goal: 'LOSE_FAT',
    dayInPlan: 1,
    userName: 'Maya',
    workoutsThisWeek: 0,
    weeklyGoal: 3,
    latestWorkoutDay: null,
    hasScanSinceStart: false,
    isTooYoungForScans: false,
    ...more,
  } satisfies PlanSituation;
  return listReminders(situation)
    .filter((reminder) => !type || reminder.type === type)
    .map(({ dueTime }) => DateTime.fromMillis(dueTime).toFormat('MM-dd HH:mm'));
}

describe('from "BETA 1" on', () => {
  beforeEach(() => startPlanStore('BETA 3'));

  const SCANS = ['06-15 18:00', '06-26 08:00', '07-10 18:00'];
  const WITHOUT_WORKOUT = ['06-17 08:00', '06-27 18:00', '07-04 08:00', '07-11 18:00'];

  test.each<[string, Situation, string[]]>([
    ['a new plan to lose fat', {}, [...SCANS, ...WITHOUT_WORKOUT]],
    ['who was scanned', { hasScanSinceStart: true }, [...SCANS.slice(1), ...WITHOUT_WORKOUT]],
    ['who is too young for scans', { isTooYoungForScans: true }, WITHOUT_WORKOUT],
    ['a plan to move better', { goal: 'MOVE_BETTER' }, [...SCANS.slice(1), ...WITHOUT_WORKOUT]],
    ['a plan for the heart', { goal: 'CARDIO_OVERALL' }, WITHOUT_WORKOUT],
    [
      'a plan that begins tomorrow',
      { goal: 'CARDIO_OVERALL', dayInPlan: 0 },
      ['06-18 08:00', '06-28 18:00', '07-05 08:00', '07-12 18:00'],
    ],
    [
      'the clocks change on the day of a reminder',
      { goal: 'CARDIO_OVERALL', on: '2025-03-26' },
      ['03-30 08:00', '04-09 18:00', '04-16 08:00', '04-23 18:00'],
    ],
    [
      'the morning of day 14',
      { dayInPlan: 14, at: '07:59', latestWorkoutDay: undefined },
      ['06-13 08:00', '06-27 18:00'],
    ],
    ['an hour later', { dayInPlan: 14, at: '08:00', latestWorkoutDay: undefined }, ['06-27 18:00']],
    [
      'the last workout was 20 days ago',
      { dayInPlan: 29, latestWorkoutDay: '2025-05-24' },
      ['06-14 08:00', '06-21 18:00'],
    ],
    [
      'four weeks are nearly over',
      { goal: 'CARDIO_OVERALL', dayInPlan: 14, lengthInDays: 28, latestWorkoutDay: '2025-06-13' },
      ['06-17 08:00', '06-27 18:00'],
    ],
    [
      'the plan ends today',
      { dayInPlan: 28, lengthInDays: 28, latestWorkoutDay: '2025-06-12' },
      ['06-13 18:00'],
    ],
    [
      'who was scanned yesterday',
      { dayInPlan: 13, latestScanDay: '2025-06-12', latestWorkoutDay: undefined },
      ['06-28 18:00'],
    ],
    [
      'who was scanned a week before',
      { dayInPlan: 13, latestScanDay: '2025-06-07', latestWorkoutDay: undefined },
      ['06-14 08:00', '06-28 18:00'],
    ],
    [
      'who has shown yesterday how they move',
      {
        goal: 'MOVE_BETTER',
        dayInPlan: 13,
        latestAssessmentDay: '2025-06-12',
        latestScanDay: '2025-06-01',
        latestWorkoutDay: undefined,
      },
      ['06-28 18:00'],
    ],
    [
      'the week’s goal is met',
      { dayInPlan: 29, latestWorkoutDay: '2025-06-13', workoutsThisWeek: 3 },
      ['06-27 18:00', '07-04 08:00', '07-11 18:00'],
    ],
  ])('%s', (_, situation, times) => {
    expect(remind(situation)).toEqual(times);
  });
});

describe('before "BETA 1"', () => {
  beforeEach(() => startPlanStore('ALPHA'));

  test.each<[string, Situation, string[]]>([
    ['first-progress-body-assessment', { dayInPlan: 13 }, ['06-14 08:00', '06-15 18:00']],
    [
      'first-progress-body-assessment',
      { dayInPlan: 14, at: '07:59' },
      ['06-13 08:00', '06-14 18:00'],
    ],
    ['first-progress-body-assessment', { dayInPlan: 14, at: '08:00' }, ['06-14 18:00']],
    ['first-progress-body-assessment', { dayInPlan: 15, latestScanDay: '2025-06-12' }, []],
    [
      'first-progress-body-assessment',
      { dayInPlan: 15, latestScanDay: '2025-06-11' },
      ['06-13 18:00'],
    ],
    ['first-progress-body-assessment', { dayInPlan: 16 }, []],
    ['first-workout', { at: '11:59' }, ['06-13 23:59', '06-14 08:00']],
    ['first-workout', { at: '12:00' }, ['06-14 08:00']],
    ['first-workout', { workoutsThisWeek: 1 }, []],
    ['first-workout', { workoutsThisWeek: undefined }, []],
    ['last-workout-of-week', { dayInPlan: 7, workoutsThisWeek: 2 }, []],
    ['last-workout-of-week', { dayInPlan: 8, workoutsThisWeek: 2 }, ['06-15 08:00']],
    ['last-workout-of-week', { dayInPlan: 9, workoutsThisWeek: 2 }, ['06-14 08:00']],
    ['last-workout-of-week', { dayInPlan: 9, workoutsThisWeek: 1 }, []],
    ['last-workout-of-week', { dayInPlan: 9, workoutsThisWeek: 2, userName: '' }, []],
    ['beginning-of-week', { dayInPlan: 8 }, ['06-20 08:00', '06-27 08:00']],
    ['beginning-of-week', { dayInPlan: 22 }, []],
    [
      'not-logged-in-or-worked-out',
      {},
      ['06-15 08:00', '06-20 08:00', '06-27 18:00', '07-04 08:00', '07-11 18:00'],
    ],
  ])('%s for %j', (type, situation, times) => {
    expect(remind(situation, type)).toEqual(times);
  });
});
