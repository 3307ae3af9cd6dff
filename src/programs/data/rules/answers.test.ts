/*
 * Checks how a person's answer about a program's day reaches the service and the store. The tests
 * send answers through `updateAdherenceForDay` to a simulated cloud, then read the effect back
 * from the store's wrappers, the recorded requests and the toasts. Some hold a reply back at a
 * chosen step, because the order in which replies and answers meet is what they check.
 */
import { beforeEach, expect, test } from 'vitest';

import { dispatch, getActionCreators } from '#core/store';
import { Authentication } from '#platform/authentication';
import { getLabDomain, type UserExperimentWrapper } from '#programs/base';
import { simulatedCloud, simulatedPrograms } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { unpromised } from '#simulator/promises';
import { toastApi } from '#ui/toasts';

import { MAYA, startProgramsStore, THEO } from '../../programs.fixtures';
import { activeExperimentsDao, completedExperimentsDao } from '../objects';
import { getUserExperimentsWithResults } from '../services';
import { getAllAdherenceDays, getCurrentAdherenceDay } from './days';
import { updateAdherenceForDay } from './updateAdherenceForDay';

const STRONG = 'program-three-strong-days';
const programs = simulatedCloud.service('programs');

const EXPERIMENTS = 'programs.simulated.test/v1/experiments';

const active = () => getLabDomain().activeUserExperimentWrappers?.[0];
const completed = () => getLabDomain().completedUserExperimentWrappers?.[0];
const daysOf = (wrapper?: UserExperimentWrapper) =>
  wrapper?.adherence ? getAllAdherenceDays(wrapper.adherence) : [];
const statesOf = (wrapper?: UserExperimentWrapper) =>
  daysOf(wrapper).map(({ outcome }) => outcome.outcomeState);
const answers = () => programs.requests().filter(({ method }) => method === 'PUT');

/**
 * The default wrapper is read from the store at each call, so a later answer starts from the state
 * that earlier ones left.
 */
const answer = (day: number, isDone: boolean, wrapper = active()) => {
  if (!wrapper) throw new Error('There is no program.');
  return updateAdherenceForDay('test', daysOf(wrapper)[day]?.dayId ?? '', isDone, wrapper);
};

/** Holds back the service's reply, after it has stored the first answer. */
function holdAnswer() {
  const { experimentInstanceId } = active()?.userExperimentInstance ?? {};
  return simulatedPhone.steps.stopAfter(`${EXPERIMENTS}/${experimentInstanceId}/adherence`);
}

// Toasts are emptied by hand, as some tests compare the whole list. The move to the next day makes
// index 1 today and index 0 yesterday, so both can be answered. The refresh comes last, to load
// the program in that state.
beforeEach(async () => {
  await startProgramsStore();
  while (toastApi.get().toast.length > 0) toastApi.pop();
  simulatedPrograms.start(MAYA, STRONG);
  simulatedPrograms.moveToNextDay(MAYA);
  await activeExperimentsDao.refreshDataFromCloud('test');
});

test('answers that are given at once go out one after another, and all of them stay', async () => {
  const first = holdAnswer();
  // Neither call is awaited here, so the second answer is given while the first has no reply yet.
  // One recorded PUT then proves that the second waits.
  const both = [answer(0, true), answer(1, false)];
  await first.reached;
  expect(answers()).toHaveLength(1);
  first.goOn();
  expect(await Promise.all(both)).toEqual([true, true]);

  expect(statesOf(active()).slice(0, 3)).toEqual(['ADHERED', 'NOT_ADHERED', 'NO_DATA']);
  // Polls, as the events may arrive after the answers have resolved. The empty object stands for a
  // second event with any content.
  await expect
    .poll(() => simulatedPhone.analytics.events('labs_modify_adherence_success'))
    .toMatchObject([{ attributes: { contentId: STRONG } }, {}]);
});

test('an answer counts though the service says no more than that it has it', async () => {
  unpromised.set('left out');
  expect(await answer(0, true)).toBe(true);
  expect(statesOf(active()).slice(0, 2)).toEqual(['ADHERED', 'NO_DATA']);
});

test('a load that began before the answer doesn’t bring the question back', async () => {
  activeExperimentsDao.clearStatumCache();
  const load = simulatedPhone.steps.stopAfter(EXPERIMENTS);
  const loading = activeExperimentsDao.refreshDataFromCloud('test');
  await load.reached;
  await answer(1, true);
  // The held reply dates from before the answer, so it still lists today as open when it arrives.
  load.goOn();
  await loading;

  const wrapper = active();
  expect(wrapper && getCurrentAdherenceDay(wrapper)?.outcome.outcomeState).toBe('ADHERED');
});

test('an answer that fails changes nothing, and the person is told', async () => {
  const before = active();
  programs.refuse(400, 1);
  expect(await answer(0, true)).toBe(false);
  // Compares by identity: a failed answer must leave the very same wrapper in the store, not an
  // equal copy.
  expect(active()).toBe(before);
  expect(toastApi.get().toast).toMatchObject([{ toastID: 'RidezExecutionGetAdherenceError' }]);
  expect(await answer(0, true)).toBe(true);
});

test('a corrected answer of a program that has ended keeps its results', async () => {
  const id = simulatedPrograms.addCompleted(MAYA, STRONG, { kept: 'few days' });
  await completedExperimentsDao.refreshDataFromCloud('test');
  const loaded = await getUserExperimentsWithResults('test', { experimentInstanceIds: [id] });
  dispatch(getActionCreators().updateCompletedUserExperimentWrappers(loaded));
  expect(completed()?.results?.metrics).not.toHaveLength(0);

  // The wrapper is passed explicitly, as the default would be the active program.
  await answer(5, true, completed());
  expect(statesOf(completed())[5]).toBe('ADHERED');
  expect(completed()?.results?.metrics).not.toHaveLength(0);
  expect(completed()).not.toHaveProperty('metrics');
});

test('what still waits when somebody else signs in isn’t sent in their name', async () => {
  const first = holdAnswer();
  const both = [answer(0, true), answer(1, true)];
  await first.reached;
  // The person changes while the first answer is held and the second still waits. The second must
  // then resolve to false without a request or a toast.
  dispatch(getActionCreators().clearLabDomainState());
  await Authentication.setCurrentPersonId(THEO);
  first.goOn();

  expect((await Promise.all(both))[1]).toBe(false);
  expect(answers()).toHaveLength(1);
  expect(toastApi.get().toast).toEqual([]);
});
