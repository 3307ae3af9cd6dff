/*
 * Checks the bridge between the application's native calls and the simulated modules: how a call
 * becomes a named step, what crosses it, and what a kill cuts off. The tests act on the shared
 * phone, except for the copying test, which opens a connection of its own and has to put the
 * earlier one back.
 */
import { describe, expect, test, vi } from 'vitest';

import { KeyValueStore, NativeAuthentication, onAppStateChange } from '#native';
import { hasSettled } from '#simulator/testing';

import { simulatedPhone } from '../simulatedPhone';
import { connect } from './connect';
import { saveConnection } from './runningApplication';
import { simulateModule } from './simulateModule';

const { appState, steps, storage } = simulatedPhone;

test('a call is a step that names its key, and no value or token', async () => {
  simulatedPhone.reset({ signedIn: true });

  await KeyValueStore.setItem('weight', '71');
  await KeyValueStore.setMany({ height: '180', age: '40' });
  await NativeAuthentication.getAccessTokenForPerson('person-maya', 'secret');

  expect(steps.list()).toEqual([
    'KeyValueStore.setItem weight',
    'KeyValueStore.setMany height age',
    'Authentication.getAccessTokenForPerson',
  ]);
});

test('arguments, answers and events cross as copies', async () => {
  const kept = { count: 1 };
  const keep = vi.fn<(given: object) => Promise<object>>(async () => kept);
  const { emit } = simulateModule<object, { change: object }>('Keeper', { keep });
  // `connect` ends the running connection. Without this saved one being restored, calls made
  // through the earlier connection would never settle.
  const restoreConnection = saveConnection();
  const phone = connect(fetch);
  const crossed: unknown[] = [];
  phone.listen('Keeper', 'change', (payload) => crossed.push(payload));

  emit('change', kept);
  crossed.push(await Reflect.get(phone.findModule('Keeper') ?? {}, 'keep')(kept));
  crossed.push(keep.mock.calls[0]?.[0]);
  restoreConnection();

  // `toEqual` compares by content and `toContain` by identity, so all three have to look like the
  // kept object without being it.
  expect(crossed).toEqual([kept, kept, kept]);
  expect(crossed).not.toContain(kept);
});

describe('after a kill', () => {
  test('a call neither reaches the phone nor settles', async () => {
    simulatedPhone.kill();

    expect(await hasSettled(KeyValueStore.setItem('key', 'late'))).toBe(false);
    expect(steps.list()).toEqual([]);
    expect(storage.entries()).toEqual({});
  });

  // Stopped before its work, the call finds the run dead and stores nothing. Stopped after it, the
  // value is already stored and stays, though no answer or failure gets back.
  test.each([
    { stopAt: steps.stopBefore, verdict: 'goOn', stored: null },
    { stopAt: steps.stopAfter, verdict: 'goOn', stored: 'value' },
    { stopAt: steps.stopAfter, verdict: 'fail', stored: 'value' },
  ] as const)('a call under way is not answered: %#', async ({ stopAt, verdict, stored }) => {
    const stop = stopAt('KeyValueStore.setItem');
    const answer = KeyValueStore.setItem('key', 'value');
    await stop.reached;

    // The kill has to come before the verdict, so that the released step ends in a dead run.
    simulatedPhone.kill();
    stop[verdict]();

    expect(await hasSettled(answer)).toBe(false);
    expect(storage.get('key')).toBe(stored);
  });

  test('no event arrives', () => {
    const listener = vi.fn<() => void>();
    onAppStateChange(listener);

    simulatedPhone.kill();
    appState.set('background');

    expect(listener).not.toHaveBeenCalled();
  });
});
