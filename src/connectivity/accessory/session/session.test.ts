import { act, renderHook, waitFor } from '@testing-library/react';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import {
  addSessionHealthObserver,
  getAccessoryStatusAndUpdateStatum,
  getConnectedAccessory,
  getStoredSessionHealth,
  removeAllStoredAccessoryData,
  removeStoredAccessory,
  sessionStatusToHealth,
  setStoredSessionHealth,
  useSessionHealth,
} from '..';
import { bandInStore, startStore } from '../accessory.fixtures';

const { band, log, steps, storage } = simulatedPhone;

beforeEach(startStore);

test.each([
  { is: 'well', happen: () => {}, status: 'Connected' },
  { is: 'out of reach', happen: band.leaveReach, status: 'Disconnected' },
  { is: 'without keys', happen: band.loseKeys, status: 'Disconnected' },
  { is: 'in need of attention', happen: band.needAttention, status: 'Disconnected' },
])('a band that is $is counts as $status', async ({ happen, status }) => {
  band.pair();
  happen();

  expect(await getAccessoryStatusAndUpdateStatum(band.accessory)).toBe(status);
  expect(bandInStore()?.accessoryStatus).toBe(status);
  expect(await getConnectedAccessory()).toEqual(status === 'Connected' ? band.accessory : null);
});

test.each([
  [null, undefined, 'Undefined'],
  [null, 'BondLost', 'Disconnected'],
  [band.accessory, 'LinkLost', 'Disconnected'],
])('the band %j with the given session status %s is %s', async (accessory, given, status) => {
  band.pair();

  expect(await getAccessoryStatusAndUpdateStatum(accessory, given)).toBe(status);
});

test('a late answer about a band that was removed meanwhile leaves the store as it is', async () => {
  band.pair();
  const stop = steps.stopAfter('Connectivity.getAccessoryStatus');
  const answer = getAccessoryStatusAndUpdateStatum(band.accessory);
  await stop.reached;

  await removeAllStoredAccessoryData(band.accessory);
  stop.goOn();

  expect(await answer).toBe('Disconnected');
  expect(bandInStore()?.accessoryStatus).toBe('Disconnected');
});

test.each([
  ['ConnectedAndHealthy', { state: 'Healthy' }, 0],
  ['KeysMissing', { state: 'Unhealthy', reason: 'KeysMissing' }, 0],
  ['Disconnected', { state: 'Unknown' }, 0],
  ['SomethingNew', { state: 'Unknown' }, 1],
])('the session status %s means %j', (status, health, warnings) => {
  expect(sessionStatusToHealth(status)).toEqual(health);
  expect(log.lines({ level: 'warn' })).toHaveLength(warnings);
});

test.each([
  [null, { state: 'Unknown' }],
  ['Healthy', { state: 'Healthy' }],
  ['Unhealthy', { state: 'Unhealthy', reason: 'Unknown' }],
])("an earlier version's bare state %s reads as %j", async (state, health) => {
  if (state) storage.set('StoredAccessorySessionState', state);

  expect(await getStoredSessionHealth()).toEqual(health);
});

test('an observer that throws stops no other', async () => {
  const observer = vi.fn();
  onTestFinished(
    addSessionHealthObserver(() => {
      throw new Error('Broken');
    }),
  );
  onTestFinished(addSessionHealthObserver(observer));

  await setStoredSessionHealth({ state: 'AttentionRequired' });

  expect(observer).toHaveBeenCalledExactlyOnceWith({ state: 'AttentionRequired' });
  expect(log.messages({ level: 'error' })).toEqual([expect.stringContaining('Broken')]);
});

test('a screen sees the stored health, each change, and none once the band is gone', async () => {
  band.pair();
  const { result } = renderHook(useSessionHealth);
  expect(result.current.state).toBe('Unknown');
  await waitFor(() => expect(result.current.state).toBe('Healthy'));

  await act(() => setStoredSessionHealth({ state: 'Unhealthy', reason: 'BondLost' }));
  expect(result.current).toEqual({ state: 'Unhealthy', reason: 'BondLost' });

  await act(removeStoredAccessory);
  expect(result.current.state).toBe('Unknown');
});

test("a screen's slow first read doesn't hide a change", async () => {
  band.pair();
  const stop = steps.stopAfter('KeyValueStore.getItem');
  const { result } = renderHook(useSessionHealth);
  await stop.reached;

  await act(() => setStoredSessionHealth({ state: 'AttentionRequired' }));
  await act(async () => stop.goOn());

  expect(result.current.state).toBe('AttentionRequired');
});
