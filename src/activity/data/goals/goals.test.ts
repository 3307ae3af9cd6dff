import { act, renderHook, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { restoreStoredAccessory } from '#connectivity/accessory';
import {
  commonInit,
  commonManifestStore,
  dispatch,
  initializeStatumFromManifests,
  RivuzeStoreProvider,
} from '#core/store';
import { meshLineClient } from '#platform/health-data';
import { simulatedPhone } from '#simulator/phone';

import {
  isCustomActivityWeeklyScoreGoalsEnabled,
  MutationDeleteActivityScoreGoal,
  MutationPutActivityScoreGoal,
  QueryActivityScoreGoal,
  useIsCustomActivityWeeklyScoreGoalsEnabled,
} from '../index';

const { band, bandWithScreen, steps } = simulatedPhone;

beforeEach(() => {
  simulatedPhone.reset({ onboarded: true });
  initializeStatumFromManifests({ common: commonManifestStore });
  dispatch(commonInit());
});

test.each([
  ['no band', undefined, false, false],
  ['the band without a screen, whatever it can do', band, true, true],
  ['the band with a screen', bandWithScreen, false, true],
  ['the band with a screen, if the question fails', bandWithScreen, true, false],
])('whether the goal can be edited with %s', async (_, paired, fails, isEditable) => {
  paired?.pair();
  await restoreStoredAccessory();
  if (fails) steps.refuse('DeviceCapabilities.supportsCapabilityForDevice');

  expect(await isCustomActivityWeeklyScoreGoalsEnabled()).toBe(isEditable);
});

test('a screen that stays open learns of a band that is paired later', async () => {
  const { result } = renderHook(useIsCustomActivityWeeklyScoreGoalsEnabled, {
    wrapper: RivuzeStoreProvider,
  });
  expect(result.current).toBe(false);

  bandWithScreen.pair();
  await act(restoreStoredAccessory);
  await waitFor(() => expect(result.current).toBe(true));
});

test('a goal is changed and deleted by its version, and deleting none succeeds', async () => {
  const put = async (goalValue: number, version?: string) =>
    (
      await meshLineClient.mutate({
        mutation: MutationPutActivityScoreGoal,
        variables: { goalValue, version },
      })
    ).data.putActivityScoreGoal;
  const remove = (version?: string) =>
    meshLineClient.mutate({ mutation: MutationDeleteActivityScoreGoal, variables: { version } });
  const read = async () =>
    (await meshLineClient.query({ query: QueryActivityScoreGoal, fetchPolicy: 'no-cache' })).data
      .activityScoreGoal;

  const first = await put(600);
  const second = await put(700, first.version);
  await expect(remove(first.version)).rejects.toThrow('Optimistic locking');
  expect(await read()).toEqual(second);

  await remove(second.version);
  await remove();
  expect(await read()).toBeNull();
});
