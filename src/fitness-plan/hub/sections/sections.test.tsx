import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import type { ComponentType } from 'react';
import { expect, test } from 'vitest';

import { commonAccessorySetAudioCapturePossible, dispatch, getActionCreators } from '#core/store';
import {
  defaultDisplayOptions,
  fitnessActionCreators,
  getPfpDomain,
  pfpInjectedFromVbc,
  type PfpPhase,
} from '#fitness-plan';
import { fetchAllPfpData } from '#fitness-plan/data';
import {
  simulatedCloud,
  simulatedHealthData,
  simulatedMovement,
  simulatedRecommendations,
} from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import { MAYA, startPlanStore } from '../../plan.fixtures';
import { startActivityData } from '../activity.fixtures';
import { initializePfpPhase } from '../data/initializePfpPhase';
import { expectNoRedraws } from '../expectNoRedraws.fixtures';
import { FitnessActivityGraphSection } from './FitnessActivityGraphSection';
import { FitnessHeroMetricCards } from './FitnessHeroMetricCards';
import { FitnessNutritionComponent } from './FitnessNutritionComponent';
import { FitnessPersonalizedCard } from './FitnessPersonalizedCard';

type Goal = Parameters<typeof simulatedRecommendations.setGoal>[1];

let activity: ReturnType<typeof startActivityData>;

async function start(phase: PfpPhase, goal?: Goal): Promise<void> {
  await startPlanStore(phase);
  activity = startActivityData();
  if (goal) {
    simulatedRecommendations.setGoal(MAYA, goal);
    simulatedRecommendations.start(MAYA, {}, phase === 'BETA 1' ? 1 : 2);
  }
  await initializePfpPhase();
}

const open = (Section: ComponentType) =>
  renderPages({ Hub: { screen: Section } }, 'Hub', undefined, {
    keepsStore: true,
    otherPages: [
      'ActivityBiometricDetailPage',
      'BodyFatScoreDetailPageNavigationWrapper',
      'BraskResultsPage',
      'FitnessPlanWeeklyReportPage',
    ],
  });

const METRICS = ['body_fat', 'weight', 'movement', 'resting_heart_rate', 'muscle_mass'];
const shownMetrics = () =>
  [...screen.getByTestId('fitness-hero-metric-cards').querySelectorAll('[data-testid]')]
    .map((row) => row.getAttribute('data-testid') ?? '')
    .filter((id) => METRICS.includes(id));
const row = (metric: string) => screen.getByTestId(metric);
const findFigure = (metric: string, text: RegExp) =>
  waitFor(() => expect(row(metric).textContent).toMatch(text));

test.each<[PfpPhase, Goal | undefined, string[]]>([
  ['ALPHA', undefined, ['body_fat', 'weight', 'resting_heart_rate']],
  ['BETA 1', 'GAIN_MUSCLE', ['muscle_mass', 'weight', 'movement', 'resting_heart_rate']],
  ['BETA 3', 'CARDIO_OVERALL', ['resting_heart_rate']],
  ['BETA 3', undefined, ['body_fat', 'movement', 'weight', 'resting_heart_rate']],
])('in %s somebody with the goal %s sees their figures', async (phase, goal, metrics) => {
  await start(phase, goal);
  await open(FitnessHeroMetricCards);
  await waitFor(() => expect(shownMetrics()).toEqual(metrics));
});

test('each figure is the newest, and leads to more about it', async () => {
  await start('BETA 1', 'LOSE_FAT');
  simulatedHealthData.addBodyScans(MAYA, 1, '2025-06-11T08:00:00+02:00');
  simulatedMovement.addAssessments(MAYA, 1);
  activity.setRestingHeartRate('2025-06-12', 57);
  const { pageInFront } = await open(FitnessHeroMetricCards);

  await findFigure('resting_heart_rate', /^Resting Heart Rate yesterday57\sbpm$/);
  await findFigure('body_fat', /^Body fat Jun 11\d+\.\d\s%$/);
  expect(row('body_fat').getAttribute('aria-label')).toMatch(
    /^Body fat, June 11, 2025, \d+\.\d per cent$/,
  );
  await findFigure('movement', /^Movement .+\d+$/);

  fireEvent.click(row('movement'));
  await waitFor(() => expect(pageInFront()).toMatchObject({ name: 'BraskResultsPage' }));
  expect(pageInFront().params).toMatchObject({
    sessionIdToWaitFor: simulatedMovement.resultsOf(MAYA)[0]?.id,
  });
});

test('only who surely has no scan is invited to one, and a failure ends with the network', async () => {
  await start('BETA 1', 'GAIN_MUSCLE');
  const healthData = simulatedCloud.service('healthData');
  healthData.refuse(503, 50);
  await open(FitnessHeroMetricCards);
  await waitFor(() => expect(shownMetrics()).toHaveLength(4));
  await waitFor(() =>
    expect(simulatedPhone.metrics.values('muscle_mass', 'Error')).toHaveLength(1),
  );
  const isInvited = () => getPfpDomain().miscFlags.displayBodyScanBottomSheetInFitnessPlanPage;
  fireEvent.click(row('muscle_mass'));
  expect(isInvited()).toBe(false);
  await findFigure('muscle_mass', /^Muscle Mass--\s%$/);

  healthData.refuse(503, 0);
  act(() => simulatedPhone.network.goOffline());
  act(() => simulatedPhone.network.goOnline());
  await waitFor(() => {
    fireEvent.click(row('muscle_mass'));
    expect(isInvited()).toBe(true);
  });
});

test('who has no weight yet enters one at its row', async () => {
  await start('BETA 3', 'LOSE_FAT');
  pfpInjectedFromVbc.WeightPickerModal = ({ visible }) => (visible ? <p>Your weight</p> : null);
  await open(FitnessHeroMetricCards);
  await waitFor(() => {
    fireEvent.click(row('weight'));
    screen.getByText('Your weight');
  });
  pfpInjectedFromVbc.WeightPickerModal = null;
});

test('whoever has nothing to do for the plan is told to wear the band, while it lies about', async () => {
  await start('BETA 1', 'LOSE_FAT');
  await fetchAllPfpData();
  const offWrist = 8;
  const wearBand = () => screen.queryByText(/^Wear your band/);
  await open(FitnessPersonalizedCard);
  await screen.findByText('Workouts');
  expect(wearBand()).toBeNull();
  act(() => dispatch(commonAccessorySetAudioCapturePossible(offWrist)));
  expect(wearBand()).not.toBeNull();

  act(() => dispatch(fitnessActionCreators.setDisplayOptions(defaultDisplayOptions)));
  expect(wearBand()).toBeNull();
});

test('food shows once it is switched on', async () => {
  await start('BETA 3', 'LOSE_FAT');
  const { container } = await open(FitnessNutritionComponent);
  expect(container.textContent).toBe('');
  act(() =>
    dispatch(
      fitnessActionCreators.setDisplayOptions({
        fitnessNutritionContent: { enableNutritionContent: true },
      }),
    ),
  );
  await screen.findByText('Create healthy habits');
});

test('what changes elsewhere in the store redraws nothing', async () => {
  await start('BETA 3', 'LOSE_FAT');
  await open(FitnessHeroMetricCards);
  await waitFor(() => expect(shownMetrics()).toHaveLength(3));
  await act(async () => {});
  await expectNoRedraws();
});

test("the graph shows the points of the plan's workouts, week by week", async () => {
  await start('BETA 2', 'LOSE_FAT');
  activity.setWorkout('run', [10, 20, 3]);
  simulatedRecommendations.moveBack(MAYA, 7);
  // In the application, the page loads this for its sections.
  await fetchAllPfpData();
  await open(FitnessActivityGraphSection);
  const previous = await screen.findByRole('button', { name: 'Previous week' });
  screen.getByText('Week 2 / Jun 13 – 19');
  act(() => {
    dispatch(
      getActionCreators().saveAdherence([
        { day: '2025-06-13', activitySessionId: 'run' },
        { day: '2025-06-10', activitySessionId: 'gone' },
      ]),
    );
  });
  await screen.findByRole('img', { name: /^Friday.* 33 .*Saturday.*Thursday/ });
  expect(screen.getByRole('button', { name: 'Next week' })).toHaveProperty('disabled', true);

  fireEvent.click(previous);
  await screen.findByText('Week 1 / Jun 6 – 12');
  await screen.findByRole('img', { name: /^Friday.* 0 / });
  expect(previous).toHaveProperty('disabled', true);
});
