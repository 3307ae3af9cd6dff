import { act, renderHook, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { dispatch, getActionCreators, RivuzeStoreProvider } from '#core/store';
import { getPfpDomain, usePfpDomain } from '#fitness-plan';
import { isPfpUser } from '#fitness-plan/enrolment';
import { Authentication } from '#platform/authentication';
import { simulatedCloud, simulatedRecommendations } from '#simulator/cloud';
import { processorTimeOf, untilFastEnough } from '#simulator/testing';

import { fetchAllPfpData, usePlanAnswer } from '.';
import { MAYA, startPlanStore, THEO } from '../plan.fixtures';

const service = simulatedCloud.service('recommendations');

beforeEach(() => startPlanStore());

test('a page tells "not yet" from "not known" and from "none", and tries again', async () => {
  service.refuse(503);
  const { result } = renderHook(usePlanAnswer, { wrapper: RivuzeStoreProvider });
  expect(result.current.answer).toBe('loading');
  await waitFor(() => expect(result.current.answer).toBe('failed'));

  service.recover();
  simulatedRecommendations.start(MAYA);
  act(() => result.current.reload());
  expect(result.current.answer).toBe('loading');
  await waitFor(() => expect(result.current.answer).toBe('active'));
  await waitFor(() => expect(getPfpDomain().weeklyPlans.size).toBe(1));

  simulatedRecommendations.cancel(MAYA);
  await act(fetchAllPfpData);
  expect(result.current.answer).toBe('none');
});

test('the next person’s plan isn’t taken for that of the one before', async () => {
  simulatedRecommendations.start(MAYA);
  const { result } = renderHook(usePlanAnswer, { wrapper: RivuzeStoreProvider });
  await waitFor(() => expect(result.current.answer).toBe('active'));

  service.delay(30);
  await act(async () => {
    await Authentication.setCurrentPersonId(THEO);
    dispatch(getActionCreators().initialize());
  });
  expect(result.current.answer).toBe('loading');
  await waitFor(() => expect(result.current.answer).toBe('none'));
});

test('only who has a running plan is a user of it', async () => {
  expect(await isPfpUser()).toBe(false);
  await startPlanStore();
  simulatedRecommendations.start(MAYA);
  expect(await isPfpUser()).toBe(true);
  await startPlanStore('DISABLED');
  simulatedRecommendations.start(MAYA);
  expect(await isPfpUser()).toBe(false);
});

test('other domains’ dispatches redraw nothing, and cost nothing', async () => {
  let drawn = 0;
  const useWeeks = () => {
    drawn += 1;
    return usePfpDomain(({ weeklyPlans }) => weeklyPlans);
  };
  renderHook(useWeeks, { wrapper: RivuzeStoreProvider });
  await untilFastEnough(() => {
    const time = processorTimeOf(() => {
      for (let dispatched = 0; dispatched < 1000; dispatched += 1)
        dispatch(getActionCreators().initializeWobQuest());
    });
    expect(time).toBeLessThan(100);
  });
  expect(drawn).toBe(1);
});
