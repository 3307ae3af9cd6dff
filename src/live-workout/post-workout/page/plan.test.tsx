import { act, render, renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import {
  commonInit,
  commonManifestStore,
  dispatch,
  initializeStatumFromManifests,
  RivuzeStoreProvider,
} from '#core/store';
import { setWorkoutClient, type ActivitySessionDetailComponents } from '#programs';
import { simulatedPhone } from '#simulator/phone';
import { forgetPerson } from '#simulator/testing';

import { useProgramContent } from '../useProgramContent';
import { preparePostWorkoutPage, usePostWorkoutSummaryPage } from './postWorkoutGate';
import PostWorkoutSummaryPfpAdherenceCard from './PostWorkoutSummaryPfpAdherenceCard';

const plan = vi.hoisted(() => ({
  isPfpEnabled: vi.fn<() => Promise<boolean>>(),
  isPfpVersionAtLeast: vi.fn<() => Promise<boolean>>(),
  workouts: [] as string[],
}));
vi.mock('#fitness-plan', () => ({
  ...plan,
  getAdherenceRecordsForCurrentWeek: () =>
    plan.workouts.map((activitySessionId) => ({ day: '2025-06-12', activitySessionId })),
}));

test.each([
  ['on, in its third phase', true, async () => true, true],
  ['on, in an earlier phase', true, async () => false, false],
  ['off', false, async () => true, false],
  ['not known', true, () => Promise.reject(new Error('No answer')), false],
])('with a plan that is %s', async (_, isEnabled, isLateEnough, isUsed) => {
  simulatedPhone.reset({ signedIn: true });
  await forgetPerson();
  plan.isPfpEnabled.mockResolvedValue(isEnabled);
  plan.isPfpVersionAtLeast.mockImplementation(isLateEnough);
  const { result } = renderHook(usePostWorkoutSummaryPage);
  expect(result.current).toBeUndefined();
  await act(async () => {});
  expect(result.current).toBe(isUsed);
});

test('what is known of the plan holds from the first frame on', async () => {
  simulatedPhone.reset({ signedIn: true });
  await forgetPerson();
  plan.isPfpEnabled.mockResolvedValue(true);
  plan.isPfpVersionAtLeast.mockResolvedValue(true);
  await preparePostWorkoutPage();
  const { result } = renderHook(usePostWorkoutSummaryPage);
  expect(result.current).toBe(true);
  await act(async () => {});
});

test("a late answer of the programs doesn't replace that for the next workout", async () => {
  const answers = new Map<string, (content: ActivitySessionDetailComponents) => void>();
  setWorkoutClient({
    getActivitySessionDetailComponents: (id) =>
      new Promise((resolve, reject) => {
        if (id === 'refused') reject(new Error('No such workout'));
        else answers.set(id, resolve);
      }),
  });
  const answer = (id: string) =>
    act(async () => answers.get(id)?.({ contentTitle: id, contentType: 'WORKOUT' }));

  const { result, rerender } = renderHook(useProgramContent, { initialProps: 'first' });
  rerender('second');
  await answer('second');
  await answer('first');
  expect(result.current?.contentTitle).toBe('second');

  rerender('refused');
  await act(async () => {});
  expect(result.current).toBeNull();
});

test.each([
  [['other', 'other', 'run'], 'That was the third workout of your plan this week.'],
  [['1', '2', '3', '4', '5', '6', 'run'], 'Another workout of your plan is done.'],
  [['other'], ''],
])('among the workouts %j of the plan: "%s"', async (workouts, sentence) => {
  plan.workouts = workouts;
  initializeStatumFromManifests({ common: commonManifestStore });
  dispatch(commonInit());
  const { container } = render(<PostWorkoutSummaryPfpAdherenceCard sessionId="run" />, {
    wrapper: RivuzeStoreProvider,
  });
  expect(container.textContent).toBe(sentence);
});
