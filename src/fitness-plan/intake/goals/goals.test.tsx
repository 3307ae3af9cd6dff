import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { useState, type ReactNode } from 'react';
import { Pressable } from 'react-native';
import { beforeEach, expect, test } from 'vitest';

import { getVbcScans } from '#body-scan';
import { pfpActionCreators, type PfpFitnessProgram } from '#fitness-plan';
import { dispatchPFPAction } from '#fitness-plan/base';
import { DADE_GENERIC_COHORT, type DadeCohort } from '#fitness-plan/metrics';
import type { OutcomeGoalTypeEnum } from '#fitness-plan/service';
import { Sex } from '#platform/health-data';
import {
  emptyUserProfileData,
  UserProfileDataContext,
  type UserProfile,
  type UserProfileData,
} from '#platform/persons';
import { simulatedCloud, simulatedHealthData, simulatedMovement } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { MAYA, startPlanStore } from '../../plan.fixtures';
import { createIntake, openInIntake } from '../intake.fixtures';
import { getGoalMetricFromChronel } from './goalMetrics';
import { getMetricDetailsGoalInfo } from './goalTexts';
import { IntakeDadeResults } from './IntakeDadeResults';
import { MetricDetailsWidget } from './MetricDetailsWidget';
import {
  createDadeFrequencySelectionDetails,
  createRequestBasedOnSelection,
} from './planSelection';
import { WorkoutFrequencyPicker } from './WorkoutFrequencyPicker';

const { network, build } = simulatedPhone;

beforeEach(() => startPlanStore('BETA 3'));

const addScan = () => simulatedHealthData.addBodyScans(MAYA, 1, '2025-06-12T08:00:00Z');

function addAssessment() {
  simulatedMovement.addAssessments(MAYA, 1);
  const id = simulatedMovement.resultsOf(MAYA)[0]?.id ?? '';
  simulatedMovement.changeResult(MAYA, id, { startTime: '2025-06-12T08:00:00+02:00' });
}

const change = { min: 1, max: 2 };
const progress = [1, 2, 3, 4].map((week) => ({ min: week / 4, max: week / 2 }));
const cohort: DadeCohort = {
  ...DADE_GENERIC_COHORT,
  expectedTarget: { beginner: change, medium: change, hard: change },
  expectedProgress: { beginner: progress, medium: progress, hard: progress },
};

test('a plan with a target has a milestone a week, and is asked for with both', () => {
  const selection = createDadeFrequencySelectionDetails(
    'CARDIO_OVERALL',
    cohort,
    'medium',
    'm',
    64,
  );
  expect(selection).toMatchObject({ isGeneric: false, programDurationInWeeks: 4 });

  const request = createRequestBasedOnSelection(selection, 'questions', '3');
  expect(request).toMatchObject({
    difficulty: 'MEDIUM',
    durationWeeks: 4,
    adherenceGoal: {
      adherenceGoalRange: { rangeFrom: 4, rangeTo: 4 },
      exerciseLengthMinutes: { rangeFrom: 0, rangeTo: 35 },
    },
    projections: {
      assessmentType: 'RESTING_HEART_RATE',
      assessmentId: 'm',
      initialValue: 64,
      target: { differenceMin: 1, differenceMax: 2 },
    },
  });
  expect(request.projections?.milestones?.map((one) => one?.daysSinceStartOfPlan)).toEqual([
    7, 14, 21, 28,
  ]);
});

test.each<[OutcomeGoalTypeEnum, DadeCohort, isGeneric: boolean, weeks: number]>([
  ['CARDIO_OVERALL', DADE_GENERIC_COHORT, true, 12],
  ['LOSE_FAT', { ...cohort, expectedProgress: undefined }, true, 12],
  // A movement score has the same target for everybody.
  ['MOVE_BETTER', DADE_GENERIC_COHORT, false, 4],
])('%s without what others have reached', (goal, peers, isGeneric, weeks) => {
  const selection = createDadeFrequencySelectionDetails(goal, peers, 'beginner', 'm', 1);
  expect(selection).toMatchObject({ isGeneric, programDurationInWeeks: weeks });
  const { projections } = createRequestBasedOnSelection(selection, 'questions', '3');
  expect(projections === undefined).toBe(isGeneric);
});

test('a range that begins at 0 is none', () => {
  expect(getMetricDetailsGoalInfo('LOSE_FAT', 21, 33)).toContain('21-33%');
  expect(getMetricDetailsGoalInfo('LOSE_FAT', 0, 25)).not.toMatch(/\d|\{/);
});

test('nobody has a figure without a measurement', async () => {
  expect(await getGoalMetricFromChronel('MOVE_BETTER')).toBeNull();
  addAssessment();
  expect(await getGoalMetricFromChronel('MOVE_BETTER')).toMatchObject({ metricUnit: 'NONE' });
});

test('the results show the figure, what is normal, and what it means', async () => {
  addScan();
  const { flow, props } = createIntake('LOSE_FAT');
  await openInIntake(<IntakeDadeResults {...props} />, flow);
  await screen.findByText('lb');
  screen.getByText(/^For your age and sex, \d+-\d+% is recommended\.$/);

  fireEvent.click(screen.getByTestId('about-goal-link'));
  await screen.findByText(/Everybody needs some/);
  fireEvent.click(screen.getByTestId('skip-button'));
  fireEvent.click(screen.getByRole('button', { name: 'Continue' }));
  expect(props.updateIntakeStep).toHaveBeenCalledWith({ step: 'BENCHMARK_RESULTS_PAGE' });
});

test('figures that failed are missing until the network is back', async () => {
  build.setType('store');
  addAssessment();
  network.goOffline();
  await openInIntake(<MetricDetailsWidget goal="MOVE_BETTER" inMiniResults />);
  await waitFor(() => expect(screen.getAllByText('--')).toHaveLength(4));

  act(() => network.goOnline());
  await waitFor(() => expect(screen.queryByText('--')).toBeNull());
});

function ChangingGoal() {
  const [goal, setGoal] = useState<OutcomeGoalTypeEnum>('LOSE_FAT');
  return (
    <>
      <Pressable role="button" aria-label="Change" onPress={() => setGoal('MOVE_BETTER')} />
      <MetricDetailsWidget goal={goal} inMiniResults />
    </>
  );
}

test("a late answer for the former goal doesn't stand for the present one", async () => {
  addScan();
  addAssessment();
  const healthData = simulatedCloud.service('healthData');
  healthData.delay(500);
  await openInIntake(<ChangingGoal />);
  healthData.delay(0);
  fireEvent.click(screen.getByRole('button', { name: 'Change' }));
  await screen.findByText('Mobility');
  await waitFor(() => expect(getVbcScans().size).toBe(1));
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
  expect(screen.queryByText('--')).toBeNull();
  expect(screen.queryByText('lb')).toBeNull();
});

const choose = (name: RegExp) => fireEvent.click(screen.getByRole('radio', { name }));
const goOn = () => fireEvent.click(screen.getByRole('button', { name: 'Continue' }));

test('the chosen frequency makes a plan from the newest measurement on', async () => {
  addScan();
  const { flow, props } = createIntake('LOSE_FAT');
  await openInIntake(<WorkoutFrequencyPicker {...props} />, flow);
  await screen.findByRole('radio', { name: /^3 workouts.*less body fat$/ });
  choose(/^5 workouts/);
  goOn();

  expect(flow.dadeSelectionRef.current).toMatchObject({ isGeneric: false, workoutsPerWeek: 5 });
  expect(props.updateIntakeStep).toHaveBeenCalledWith({
    step: 'WORKOUT_FREQUENCY_PICKER',
    isGenericPlan: false,
  });
});

test('who goes on without a measurement gets a plan without a target', async () => {
  const { flow, props } = createIntake('MOVE_BETTER');
  await openInIntake(<WorkoutFrequencyPicker {...props} isGenericPlan />, flow);
  await screen.findByRole('radio', { name: /^3 workouts\s*per week$/ });
  screen.getByText('12 weeks');
  goOn();
  expect(flow.dadeSelectionRef.current).toMatchObject({ isGeneric: true, workoutsPerWeek: 3 });
});

test('a measurement that fails to load can be asked for again', async () => {
  addScan();
  network.goOffline();
  const { flow, props } = createIntake('LOSE_FAT');
  await openInIntake(<WorkoutFrequencyPicker {...props} />, flow);
  await screen.findByText("You're offline");
  act(() => network.goOnline());
  await screen.findByRole('radio', { name: /^3 workouts/ });
});

/** Makes the profile's service fail until it's asked again. */
function ProfileLate({ children }: { children: ReactNode }) {
  const [userProfile, setProfile] = useState<UserProfile>({});
  const data: UserProfileData = {
    ...emptyUserProfileData,
    userProfile,
    hasFailed: !userProfile.sex,
    refreshUserProfile: async () => setProfile({ sex: Sex.Female, birthYear: 1990 }),
  };
  return <UserProfileDataContext value={data}>{children}</UserProfileDataContext>;
}

test("a profile that can't be read for a moment costs nobody their target", async () => {
  addScan();
  const { flow, props } = createIntake('LOSE_FAT');
  const picker = <WorkoutFrequencyPicker {...props} />;
  await openInIntake(<ProfileLate>{picker}</ProfileLate>, flow);
  fireEvent.click(await screen.findByRole('button', { name: 'Try again' }));
  await screen.findByRole('radio', { name: /^3 workouts.*less body fat$/ });
  goOn();
  expect(flow.dadeSelectionRef.current).toMatchObject({ isGeneric: false });
});

test.each([
  ['a plan without a target', 'LOSE_FAT', { isGenericPlan: true }],
  ['a target that is the same for all', 'MOVE_BETTER', {}],
] as const)('%s needs no profile', async (_, goal, options) => {
  addAssessment();
  const { flow, props } = createIntake(goal);
  const picker = <WorkoutFrequencyPicker {...props} {...options} />;
  await openInIntake(<ProfileLate>{picker}</ProfileLate>, flow);
  await screen.findByRole('radio', { name: /^3 workouts/ });
});

test('another frequency for the same goal keeps where the plan began', async () => {
  const program: PfpFitnessProgram = {
    programId: 'running',
    startDate: '2025-05-28',
    endDate: '2025-08-20',
    status: { isActive: true, endState: 'ACTIVE' },
    goal: { type: 'LOSE_FAT' },
    projections: { initialValue: 31, assessmentId: 'first', milestones: [] },
    assessmentSchedule: { assessments: [] },
    adherenceGoal: { adherenceGoalRange: { rangeFrom: 4, rangeTo: 4 } },
  };
  dispatchPFPAction(pfpActionCreators.saveFitnessProgram(program));
  const { flow, props } = createIntake('LOSE_FAT');
  await openInIntake(<WorkoutFrequencyPicker {...props} isEditingPlan />, flow);
  await screen.findByRole('radio', { name: /^4 workouts/, checked: true });
  goOn();
  expect(flow.dadeSelectionRef.current).toMatchObject({
    workoutsPerWeek: 4,
    initialMetricId: 'first',
    initialMetricValue: 31,
  });
});
