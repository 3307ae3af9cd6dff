import { beforeEach, expect, test } from 'vitest';

import { dispatch, getActionCreators } from '#core/store';
import { getPfpDomain } from '#fitness-plan';
import { storeFitnessProgram } from '#fitness-plan/enrolment';
import { FitnessHIITIcon, FitnessYogaIcon } from '#fitness-plan/pictures';
import { simulatedPhone } from '#simulator/phone';

import {
  getCapitalizedGoal,
  getDescriptiveVerbGoal,
  getIconForWorkoutInWeeklyPreview,
  getMostDescriptiveSubtitle,
  getPlanLengthInWeeks,
  getRecommendedWorkoutsNextWeek,
  getShortVerbGoal,
} from '.';
import { startPlanStore } from '../plan.fixtures';

beforeEach(() => startPlanStore());

test.each([
  ['BETA 1', 'lose body fat', 'move better', 'Move better'],
  ['BETA 2', 'lose fat', 'improve your mobility', 'Improve mobility'],
] as const)('in "%s" the goals have these words', async (phase, fat, mobility, capitalized) => {
  await startPlanStore(phase);
  expect(getShortVerbGoal('LOSE_FAT')).toBe(fat);
  expect(getShortVerbGoal('MOVE_BETTER')).toBe(mobility);
  expect(getCapitalizedGoal('MOVE_BETTER')).toBe(capitalized);
  expect(getDescriptiveVerbGoal('LOSE_FAT')).toBe('losing fat');
});

test('without a goal there is a text all the same, and somebody hears of it', () => {
  expect(getCapitalizedGoal('NO_GOAL')).toBe('Your goal');
  expect(simulatedPhone.log.messages({ level: 'error' })).toEqual([
    expect.stringContaining('cantHandleGoal-NO_GOAL-getCapitalizedGoal'),
  ]);
});

test('next week’s workouts are those of next week’s plan, once it’s there', () => {
  const program = { programId: 'one', startDate: '2025-06-13', endDate: '2025-09-05' };
  storeFitnessProgram({ ...program, status: { isActive: true, endState: undefined } });
  expect(getRecommendedWorkoutsNextWeek(getPfpDomain())).toBeUndefined();
  expect(getPlanLengthInWeeks(getPfpDomain())).toBeUndefined();
  dispatch(getActionCreators().setWeeklyPlans(2, { planWeek: 2, recommendations: [] }));
  expect(getRecommendedWorkoutsNextWeek(getPfpDomain())).toEqual([]);
  expect(() => storeFitnessProgram({ programId: 'two' })).toThrow('incomplete');
  expect(() =>
    storeFitnessProgram({
      ...program,
      startDate: 'soon',
      status: { isActive: true, endState: undefined },
    }),
  ).toThrow('incomplete');
  expect(getPfpDomain().fitnessProgram?.startDate).toBe('2025-06-13');
});

test('a workout is told by what says most of it', () => {
  const icon = (title: string, ...subTitle: string[]) =>
    getIconForWorkoutInWeeklyPreview({ title, subTitle });
  expect(icon('Stretch', 'Strength', 'Yoga')).toBe(FitnessYogaIcon);
  expect(icon('Short HIIT', 'Basics')).toBe(FitnessHIITIcon);
  expect(getMostDescriptiveSubtitle({ subTitle: ['Interactive', 'Strength'] })).toBe('Strength');
  expect(getMostDescriptiveSubtitle({ subTitle: ['Basics', 'Barre'] })).toBe('Basics');
});
