import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { getPfpDomain } from '#fitness-plan';
import { readLatestIntakeStep, updateLatestIntakeStep } from '#fitness-plan/actions';
import { fetchAllPfpData } from '#fitness-plan/data';
import { simulatedCloud, simulatedRecommendations } from '#simulator/cloud';
import { letAnimationsTakeTime } from '#simulator/testing';

import { MAYA, startPlanStore } from '../../plan.fixtures';
import { BaseIntakePage } from '../BaseIntakePage';
import { createIntake, openInIntake } from '../intake.fixtures';
import { cancelPlanDuringEditGoal } from './cancelPlanDuringEditGoal';
import { ConfirmWeightBottomSheet } from './ConfirmWeightBottomSheet';
import { GoalChangeBottomSheet } from './GoalChangeBottomSheet';
import { IntakeIntroPage } from './IntakeIntroPage';
import { IntakeLoadingAnimation } from './IntakeLoadingAnimation';
import { IntakeQuestionnairePage } from './IntakeQuestionnairePage';
import { IntakeSummaryPage } from './summary/IntakeSummaryPage';
import { TextWithHighlight } from './summary/TextWithHighlight';
import { ThreeBobbingDots } from './ThreeBobbingDots';

beforeEach(() => startPlanStore('BETA 3'));

const press = async (name: string | RegExp) =>
  fireEvent.click(await screen.findByRole('button', { name }));

test('a new intake introduces itself, and goes on where the last one was left', async () => {
  await updateLatestIntakeStep('WORKOUT_FREQUENCY_PICKER');
  const { flow, props } = createIntake();
  await openInIntake(<IntakeIntroPage {...props} />, flow);
  await press('Get started');

  await waitFor(() => expect(props.updateIntakeStep).toHaveBeenCalledOnce());
  expect(props.updateIntakeStep).toHaveBeenCalledWith(
    expect.objectContaining({ step: 'INTRO', latestIntakeStep: 'WORKOUT_FREQUENCY_PICKER' }),
  );
  expect(getPfpDomain().miscFlags.isIntakeInProgress).toBe(true);
});

test('whoever has a plan already needs no introduction', async () => {
  simulatedRecommendations.setGoal(MAYA, 'LOSE_FAT');
  simulatedRecommendations.start(MAYA);
  const { flow, props } = createIntake();
  vi.mocked(flow.initializeContext).mockImplementation(async () => {
    await fetchAllPfpData();
    return null;
  });
  await openInIntake(<IntakeIntroPage {...props} />, flow);
  await waitFor(() => expect(props.updateIntakeStep).toHaveBeenCalledOnce());
});

test('an intake that fails to begin can be tried again', async () => {
  const { flow, props } = createIntake();
  vi.mocked(flow.initializeContext).mockRejectedValueOnce(new Error('offline'));
  await openInIntake(<IntakeIntroPage {...props} isEditingPlan />, flow);
  await press('Try again');
  await waitFor(() => expect(props.updateIntakeStep).toHaveBeenCalledOnce());
});

async function answerAll(goal: string) {
  for (const [answer, button] of [
    [goal, 'Continue'],
    ['I train now and then', 'Continue'],
    ['Intervals', 'Finish'],
  ] as const) {
    fireEvent.click(await screen.findByLabelText(answer));
    await press(button);
  }
}

test.each([
  ['the same goal as a running plan', 'Lose body fat', true, false],
  ['another goal', 'Gain muscle', true, true],
  ['the goal of a plan that has ended', 'Lose body fat', false, true],
])('answers for %s', async (_, answer, isRunning, isGoalChanged) => {
  simulatedRecommendations.setGoal(MAYA, 'LOSE_FAT');
  simulatedRecommendations.start(MAYA);
  if (!isRunning) simulatedRecommendations.cancel(MAYA);
  await fetchAllPfpData();

  const { flow, props } = createIntake();
  await openInIntake(<IntakeQuestionnairePage {...props} />, flow);
  await answerAll(answer);
  await waitFor(() =>
    expect(props.updateIntakeStep).toHaveBeenCalledWith({ step: 'QUESTIONNAIRE', isGoalChanged }),
  );
});

test('who keeps the goal leaves the intake', async () => {
  const calls: string[] = [];
  const sheet = (
    <GoalChangeBottomSheet
      wish="goal"
      visible
      hideBottomSheet={() => calls.push('hide')}
      exitFlowPrematurely={() => calls.push('exit')}
    />
  );
  await openInIntake(sheet);
  fireEvent.click(await screen.findByTestId('second-button-id'));
  expect(calls).toEqual(['hide', 'exit']);
});

test('who changes the goal hears whether the old plan has ended', async () => {
  simulatedRecommendations.start(MAYA);
  await fetchAllPfpData();
  const service = simulatedCloud.service('recommendations');
  service.refuse(503, 1);
  expect(await cancelPlanDuringEditGoal()).toBe(false);
  expect(await cancelPlanDuringEditGoal()).toBe(true);
});

test('a scan asks for the weight, and somebody without one is led to it', async () => {
  const onPressSecondaryButton = vi.fn();
  const sheet = (
    <ConfirmWeightBottomSheet
      visible
      onCloseTouch={vi.fn()}
      onPressPrimaryButton={vi.fn()}
      onPressSecondaryButton={onPressSecondaryButton}
    />
  );
  const { unmount } = await openInIntake(sheet);
  await screen.findByText('176');
  expect(onPressSecondaryButton).not.toHaveBeenCalled();
  unmount();

  await openInIntake(sheet, undefined, {});
  await waitFor(() => expect(onPressSecondaryButton).toHaveBeenCalledOnce());
});

test.each([
  ['begins today', 0, true],
  ['begins tomorrow', -1, false],
])('the summary of a plan that %s leads to the hub', async (_, daysAgo, showsPreview) => {
  simulatedRecommendations.setGoal(MAYA, 'LOSE_FAT');
  simulatedRecommendations.start(MAYA);
  simulatedRecommendations.moveBack(MAYA, daysAgo);
  await fetchAllPfpData();
  await updateLatestIntakeStep('PLAN_INFO');

  const { props } = createIntake();
  const { pageNames } = await openInIntake(<IntakeSummaryPage {...props} />);
  await screen.findByText('A plan for Maya to lose fat');
  // Without a measurement, there's no chart.
  expect(screen.queryByText(/chart/)).toBeNull();
  await press('See my plan');

  await waitFor(() => expect(pageNames()).toEqual(['HubPageRoute', 'FitnessHubPage']));
  // If this weren't cleared, the next intake would open this summary.
  await waitFor(async () => expect(await readLatestIntakeStep()).toBeNull());
  expect(getPfpDomain().miscFlags.displayWeeklyPreviewInFitnessPlanPage).toBe(showsPreview);
});

test('a photo is as high as the words on it need, though a phone heeds its largest height first', async () => {
  await openInIntake(
    <BaseIntakePage imageSrc={() => null} imageAspectRatio={1} headlineText="Your plan" />,
  );
  const title = await screen.findByRole('heading', { name: 'Your plan' });
  const photo = title.closest<HTMLElement>('[style*="max-height"]');
  // In a test, the words are as high as the screen.
  await waitFor(() => expect(Number.parseFloat(photo?.style.maxHeight ?? '')).toBeGreaterThan(844));
  expect(photo?.style.minHeight).toBe(photo?.style.maxHeight);
});

test('while people wait, the focus is on words that a screen reader can reach', () => {
  render(<IntakeLoadingAnimation text="One moment" />);
  const title = screen.getByRole('heading', { name: 'One moment' });
  expect(document.activeElement).toBe(title);
  // A progress bar hides what is in it.
  expect(title.closest('[role="progressbar"]')).toBeNull();
});

test('what stands in brackets is highlighted', () => {
  render(
    <TextWithHighlight
      text="For [12 weeks][today]!"
      highlightedStyle={{ fontWeight: 'bold' }}
      unhighlightedStyle={{}}
    />,
  );
  const weightOf = (text: string) => getComputedStyle(screen.getByText(text)).fontWeight;
  expect(['12 weeks', 'today'].map(weightOf)).toEqual([weightOf('today'), 'bold']);
  expect(weightOf('!')).not.toBe('bold');
});

test('the dots begin one after the other, and only when they are to', async () => {
  letAnimationsTakeTime();
  const dots = (animate: boolean) => (
    <ThreeBobbingDots
      animate={animate}
      dotColor="white"
      dotRadius={6}
      verticalDistance={12}
      horizontalDistanceBetweenDots={18}
      minimumOpacity={0.7}
    />
  );
  const opacities = () => screen.getAllByTestId('bobbing-dot').map(({ style }) => style.opacity);
  const { rerender } = render(dots(false));
  expect(opacities()).toEqual(['0', '0', '0']);

  rerender(dots(true));
  await waitFor(() => expect(opacities()).toEqual(['1', '1', '1']));
});
