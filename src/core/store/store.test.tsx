/*
 * Exercises the store through its public functions. The store sits in module-level variables that
 * the tests share, so each test in the `describe` block first calls
 * `initializeStatumFromManifests`, which replaces whatever the test before it left. The manifests
 * come from `domain`, whose slices append the type of every action they accept, so an expected
 * state reads as a log of what reached which slice.
 */
import { act, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { describe, expect, test, vi } from 'vitest';

import type { DomainAction } from '#core/manifest';
import {
  dispatch,
  getActionCreators,
  getState,
  initializeStatumFromManifests,
  RivuzeStoreProvider,
  subscribe,
  useStoreSelector,
} from '#core/store';
import { launch } from '#simulator/testing';

/** Creates a domain whose slice lists the types of the actions that it received. */
function domain(accepted: string[], { onAction = () => {}, actionCreators = {} } = {}) {
  return {
    store: {
      domainFieldName: 'unused',
      actionCreators,
      shouldHandleAction: ({ type }: DomainAction) => accepted.includes(type),
      reducer(slice: string[] = [], { type }: DomainAction) {
        // The callback runs before the new slice is built, so one that throws leaves this reducer
        // without a result.
        onAction();
        // A new array, not a push onto the old one, keeps the contents of a state that a test has
        // read earlier.
        return [...slice, type];
      },
    },
  };
}

test('nothing works before the store exists', async () => {
  // This test needs a copy of the module whose variables are still unset. It stays with `fresh`
  // throughout, as the functions imported at the top work on the store that the other tests fill.
  const fresh = await launch(() => import('#core/store'));
  const noStore = 'store is not initialized yet.';

  expect(fresh.getState).toThrow(noStore);
  expect(() => fresh.dispatch({ type: 'WALK' })).toThrow(noStore);
  expect(() => fresh.subscribe(() => {})).toThrow(noStore);
  expect(() => render(<fresh.RivuzeStoreProvider />)).toThrow(noStore);
  expect(fresh.getActionCreators).toThrow('rivuzeActionCreator is not initialized yet.');
});

describe('the store', () => {
  test('leaves a field unset until its slice accepts an action', () => {
    initializeStatumFromManifests({
      steps: domain(['WALK']),
      sleep: domain(['DOZE']),
      stateless: {},
    });
    // Creating a Redux store already sends an action of its own. Neither slice accepts it, so
    // their default `[]` doesn't appear, and `stateless` has no slice at all.
    expect(getState().toObject()).toEqual({});

    dispatch({ type: 'WALK' });
    dispatch({ type: 'WALK' });

    expect(getState().toObject()).toEqual({ steps: ['WALK', 'WALK'] });
  });

  test('gives an action to each slice that accepts it, in the order of the map', () => {
    const order: string[] = [];
    initializeStatumFromManifests({
      steps: domain(['WALK', 'RESET'], { onAction: () => void order.push('steps') }),
      sleep: domain(['RESET'], { onAction: () => void order.push('sleep') }),
    });

    dispatch({ type: 'RESET' });

    expect(order).toEqual(['steps', 'sleep']);
    expect(getState().toObject()).toEqual({ steps: ['RESET'], sleep: ['RESET'] });
  });

  test('keeps the very same root when nobody accepts an action, and tells subscribers', () => {
    initializeStatumFromManifests({ steps: domain(['WALK']) });
    const before = getState();
    const listener = vi.fn();
    const unsubscribe = subscribe(listener);

    dispatch({ type: 'SWIM' });
    expect(getState()).toBe(before);
    unsubscribe();
    // This action does change the state, but it comes after `unsubscribe`, so the single call
    // counted below is the one for 'SWIM'.
    dispatch({ type: 'WALK' });

    expect(listener).toHaveBeenCalledOnce();
  });

  test('changes nothing when a reducer throws, not even the slices before it', () => {
    const broken = domain(['RESET'], {
      onAction() {
        throw new Error('Broken slice');
      },
    });
    // `steps` comes first in the map and accepts the action, so its reducer has done its work by
    // the time `broken` throws. The root must still be the old one.
    initializeStatumFromManifests({ steps: domain(['RESET']), broken });
    const before = getState();

    expect(() => dispatch({ type: 'RESET' })).toThrow('Broken slice');
    expect(getState()).toBe(before);
  });

  test('runs an asynchronous action, which dispatches later by itself', async () => {
    initializeStatumFromManifests({ steps: domain(['WALK']) });

    dispatch(async (dispatchLater) => {
      await Promise.resolve();
      dispatchLater({ type: 'WALK' });
    });

    // Dispatching runs the function only up to its first `await`, so nothing has arrived yet.
    // `dispatch` gives back no promise, hence the polling on the next line.
    expect(getState().toObject()).toEqual({});
    await vi.waitFor(() => expect(getState().toObject()).toEqual({ steps: ['WALK'] }));
  });

  test("merges the action creators, a later domain's over an earlier one's", () => {
    const [walk, resetSteps, resetSleep] = [vi.fn(), vi.fn(), vi.fn()];
    initializeStatumFromManifests({
      steps: domain([], { actionCreators: { walk, reset: resetSteps } }),
      sleep: domain([], { actionCreators: { reset: resetSleep } }),
    });

    expect(getActionCreators()).toEqual({ walk, reset: resetSleep });
  });

  test('redraws the screens that read it', () => {
    initializeStatumFromManifests({ steps: domain(['WALK']) });
    function State() {
      // The selector returns a string, which compares by content, so the component redraws only
      // when the serialized state differs.
      return <Text>{useStoreSelector((state) => JSON.stringify(state))}</Text>;
    }
    render(<State />, { wrapper: RivuzeStoreProvider });

    act(() => dispatch({ type: 'WALK' }));

    expect(screen.queryByText('{"steps":["WALK"]}')).not.toBeNull();
  });
});
