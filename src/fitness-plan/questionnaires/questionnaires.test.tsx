import { act, screen, waitFor } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { beforeEach, expect, test, vi } from 'vitest';

import { dispatch } from '#core/store';
import {
  getWobQuestDomain,
  RUserQuestionnaireAnswers,
  wobQuestActionCreators,
} from '#fitness-plan';
import { wobQuestManifest } from '#manifest/fitness-plan';
import { Authentication, removeOnlyCopies } from '#platform/authentication';
import { simulatedCloud, simulatedQuestionnaires, simulatedSettings } from '#simulator/cloud';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';
import { toastApi } from '#ui/toasts';

import { saveAnswers } from './flow/storedQuestionnaires';
import { QuestionnaireView } from './QuestionnaireView';

const MAYA = 'person-maya';
const THEO = 'person-theo';
const ID = 'fitness-plan-intake';
const service = simulatedCloud.service('questionnaires');
const slices = { wobQuestDomain: wobQuestManifest };
const access = { stage: 'PROD', apiKey: simulatedSettings.questionnairesPlanKey } as const;

const heard = { onComplete: vi.fn(), onCancel: vi.fn(), onQuestionAnswered: vi.fn() };

const PlanQuestionnaire = () => (
  <QuestionnaireView questionnaireId={ID} questionnaireVersion="3" {...access} {...heard} />
);

const openPlanQuestionnaire = ({ keepsStore = false } = {}) =>
  renderPages({ Page: { screen: PlanQuestionnaire } }, 'Page', undefined, { slices, keepsStore });

const press = async (name: string | RegExp) =>
  userEvent.click(await screen.findByRole('button', { name }));
const choose = async (name: string | RegExp) => userEvent.click(await screen.findByLabelText(name));

const isChosen = async (name: string) =>
  (await screen.findByLabelText(name)).getAttribute('aria-checked') === 'true';

async function answerAll() {
  await choose('Gain muscle');
  await press('Continue');
  await choose('I train now and then');
  await press('Continue');
  await choose('Intervals');
  await choose(/^Yoga/);
  await press('Finish');
}

const keysOnPhone = () => Object.keys(simulatedPhone.storage.entries()).join();

const chosenOf = (personId: string, id = ID) =>
  simulatedQuestionnaires.answersOf(personId, id)?.questionResults.map((one) => one.answerIds);

beforeEach(async () => {
  vi.clearAllMocks();
  simulatedPhone.reset({ signedIn: true });
  await Authentication.invalidateTokenCache();
});

test('it ends when service and store have the answers', async () => {
  heard.onComplete.mockImplementationOnce(() => {
    expect(chosenOf(MAYA)).toEqual([['GAIN_MUSCLE'], ['INTERMEDIATE'], ['HIIT', 'YOGA']]);
    const held = getWobQuestDomain().userAnswers.get(ID);
    expect(held?.questionAnswers[0]?.optionIds).toEqual(['GAIN_MUSCLE']);
  });
  await openPlanQuestionnaire();
  expect(await screen.findByText(/^step 1 of 3$/i)).toBeTruthy();
  await answerAll();

  await waitFor(() => expect(heard.onComplete).toHaveBeenCalledOnce());
  expect(heard.onQuestionAnswered).toHaveBeenCalledTimes(3);
  expect(simulatedPhone.log.messages({ tag: 'WobQuestPlatform' }).join('\n')).toContain(
    'Q3. Which workouts do you enjoy?    ->    Intervals ; Yoga',
  );
  const steps = simulatedPhone.analytics
    .events()
    .flatMap(({ attributes }) =>
      attributes.domainName === 'PFP' ? `${attributes.objectValue} ${attributes.objectName}` : [],
    );
  expect(steps.slice(0, 3)).toEqual([
    'START WOB_QUESTIONNAIRE_STEP_1',
    'CONTINUE WOB_QUESTIONNAIRE_STEP_1',
    'START WOB_QUESTIONNAIRE_STEP_2',
  ]);
});

test('earlier answers are chosen, and can be changed', async () => {
  simulatedQuestionnaires.answer(MAYA, { goal: ['LOSE_FAT'], workouts: ['PILATES', 'gone'] });
  await openPlanQuestionnaire();
  expect(await isChosen('Lose body fat')).toBe(true);
  await answerAll();
  await waitFor(() => expect(chosenOf(MAYA)?.[0]).toEqual(['GAIN_MUSCLE']));
  expect(chosenOf(MAYA)?.[2]).toEqual(['PILATES', 'HIIT', 'YOGA']);
});

test('after emptied answers a person begins afresh', async () => {
  simulatedQuestionnaires.answer(MAYA, { goal: ['LOSE_FAT'] });
  const { unmount } = await openPlanQuestionnaire();
  await screen.findByLabelText('Lose body fat');
  unmount();
  const emptied = RUserQuestionnaireAnswers({ questionnaireId: ID, questionnaireVersion: '3' });
  act(() => {
    dispatch(wobQuestActionCreators.setWobQuestUserAnswers(ID, emptied));
  });

  await openPlanQuestionnaire({ keepsStore: true });
  expect(await isChosen('Lose body fat')).toBe(false);
  // The questionnaire and its answers were asked for once.
  expect(service.requests()).toHaveLength(2);
});

test('what was answered before the application ended is there after it', async () => {
  const { unmount } = await openPlanQuestionnaire();
  await choose('Gain muscle');
  await press('Continue');
  await screen.findByText(/^step 2 of 3$/i);
  unmount();

  const again = await openPlanQuestionnaire();
  await screen.findByText(/^step 2 of 3$/i);
  await press('Back');
  expect(await isChosen('Gain muscle')).toBe(true);

  await press('Close');
  expect(heard.onCancel).toHaveBeenCalledOnce();
  expect(chosenOf(MAYA)).toBeUndefined();
  again.unmount();
  await openPlanQuestionnaire();
  expect(await isChosen('Gain muscle')).toBe(false);
});

test("what somebody has chosen is there after another person's turn, until they delete their data", async () => {
  addPerson('maya', { id: THEO, name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  for (const [person, goal] of [
    [MAYA, 'Gain muscle'],
    [THEO, 'Lose body fat'],
  ] as const) {
    await Authentication.setCurrentPersonId(person);
    const { unmount } = await openPlanQuestionnaire();
    await choose(goal);
    await press('Continue');
    await screen.findByText(/^step 2 of 3$/i);
    await waitFor(() => expect(keysOnPhone()).toContain(`${person}:questionnaireDraft`));
    unmount();
  }

  await Authentication.setCurrentPersonId(MAYA);
  const again = await openPlanQuestionnaire();
  await screen.findByText(/^step 2 of 3$/i);
  await press('Back');
  expect(await isChosen('Gain muscle')).toBe(true);
  again.unmount();

  await removeOnlyCopies();
  await openPlanQuestionnaire();
  expect(await isChosen('Gain muscle')).toBe(false);
});

test('without a network it says so, at its beginning and at its end, and trying again works', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  const { network } = simulatedPhone;
  network.goOffline();
  await openPlanQuestionnaire();
  await act(() => vi.advanceTimersByTimeAsync(5000));
  await screen.findByRole('alert');
  network.goOnline();
  await press(/try again/i);
  await screen.findByLabelText('Gain muscle');

  network.goOffline();
  await answerAll();
  await act(() => vi.advanceTimersByTimeAsync(5000));
  await screen.findByRole('alert');
  expect(heard.onComplete).not.toHaveBeenCalled();
  network.goOnline();
  await press(/try again/i);
  await waitFor(() => expect(heard.onComplete).toHaveBeenCalledOnce());
  expect(chosenOf(MAYA)?.[0]).toEqual(['GAIN_MUSCLE']);
});

test("who leaves because the answers can't be sent finds them again", async () => {
  const { unmount } = await openPlanQuestionnaire();
  await screen.findByText(/^step 1 of 3$/i);
  service.refuse(503);
  await answerAll();
  await screen.findByRole('alert');
  await press('Close');
  expect(heard.onCancel).toHaveBeenCalledOnce();
  unmount();

  service.recover();
  await openPlanQuestionnaire();
  await press('Finish');
  await waitFor(() =>
    expect(chosenOf(MAYA)).toEqual([['GAIN_MUSCLE'], ['INTERMEDIATE'], ['HIIT', 'YOGA']]),
  );
});

test('former answers can be sent again', async () => {
  simulatedQuestionnaires.answer(MAYA, { goal: ['LOSE_FAT'] });
  await openPlanQuestionnaire();
  await screen.findByLabelText('Lose body fat');
  const former = getWobQuestDomain().userAnswers.get(ID);
  await answerAll();
  await waitFor(() => expect(heard.onComplete).toHaveBeenCalledOnce());
  expect(simulatedQuestionnaires.goalOf(MAYA)).toBe('GAIN_MUSCLE');

  await act(async () => former && saveAnswers(former, access));
  expect(simulatedQuestionnaires.goalOf(MAYA)).toBe('LOSE_FAT');
  expect(getWobQuestDomain().userAnswers.get(ID)).toBe(former);
});

const openSettingsPage = () =>
  renderPages(wobQuestManifest.pages, 'WobQuestOobeSettingsPage', undefined, {
    slices,
    beneath: ['SettingsMainPage'],
  });
const latestToast = () => toastApi.get().toast.at(-1)?.text;

test('the wellness questionnaire has every kind of question, and ends with a toast', async () => {
  const { pageInFront } = await openSettingsPage();
  await choose('Sleeping better');
  await press('Continue');
  await screen.findByLabelText('Once a week');
  act(() => simulatedPhone.systemBack.press());
  expect(await isChosen('Sleeping better')).toBe(true);
  await press('Continue');
  await choose('Once a week');
  await press('Continue');
  // A ranking is complete when every option has its place.
  await screen.findByText('Choose all of them, the most important one first.');
  for (const name of ['A calmer mind', 'More energy']) await choose(name);
  expect(screen.queryByRole('button', { name: 'Continue' })).toBeNull();
  await choose('A stronger body');
  await press('Continue');
  await choose('45 minutes');
  await press('Continue');
  await press(/13 June 2025|June 13, 2025/);
  await press('OK');
  await press('Finish');

  await waitFor(() => expect(pageInFront().name).toBe('SettingsMainPage'));
  expect(latestToast()).toBe('Your preferences have been updated.');
  expect(chosenOf(MAYA, 'a1aa174a-deda-4341-b5fb-dd7f9e079ca1')).toEqual([
    ['sleep-better'],
    ['weekly'],
    ['calm', 'energy', 'strength'],
    ['minutes-45'],
    ['2025-06-13'],
  ]);
});

test('other builds have a questionnaire of their own; one that fails closes with a toast', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  simulatedPhone.build.setType('store');
  service.refuse(500);
  const { pageInFront } = await openSettingsPage();
  await act(() => vi.advanceTimersByTimeAsync(5000));

  await waitFor(() => expect(pageInFront().name).toBe('SettingsMainPage'));
  expect(latestToast()).toBe('Error loading questionnaire data. Please try again later.');
  expect(service.requests()[0]?.url).toContain(
    '/questionnaires/5309e613-0906-4413-8b0d-f9b528fa9bb8?version=3',
  );
});

test.each([
  [
    'answers',
    () => {},
    async () => {
      await choose('Sleeping better');
      await press('Continue');
      await choose('Once a week');
      await press('Finish');
    },
  ],
  ['a service that fails', () => service.refuse(500), () => press('Continue')],
] as const)('onboarding goes on after %s', async (_, prepare, goOn) => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  simulatedPhone.build.setType('store');
  prepare();
  const onComplete = vi.fn();
  const { createWorkflow } = wobQuestManifest.setupWorkflows.WobQuestOobeWorkflow;
  const Workflow = createWorkflow({ onComplete }).getNavigator();
  await renderPages({ Workflow: { screen: Workflow } }, 'Workflow', undefined, { slices });
  await act(() => vi.advanceTimersByTimeAsync(5000));
  expect(screen.queryByRole('button', { name: 'Close' })).toBeNull();

  await goOn();
  await waitFor(() => expect(onComplete.mock.calls).toEqual([['WobQuestOobeWorkflow']]));
});
