import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { aiwActionCreators, type RAiwState } from '#camera-workouts/slice';
import { AiwLogger } from '#camera-workouts/vocabulary';
import { dispatch, initializeStatumFromManifests } from '#core/store';
import { aiwManifest } from '#manifest/camera-workouts';

import { createStatumState } from './StatumState';
import { domainState } from './workout';

beforeEach(() => {
  vi.useFakeTimers();
  initializeStatumFromManifests({ aiwDomain: aiwManifest });
  domainState.next('active');
});
afterEach(() => {
  domainState.next('inactive');
  vi.useRealTimers();
});

const isTapped = (state: RAiwState) => state.eventsState.screenTapInterrupt.isScreenTapped;
const tap = (isScreenTapped = true) =>
  dispatch(aiwActionCreators.setIsScreenTapped(isScreenTapped));

test('a follower hears what is there, then each change that counts, until it ends', () => {
  const statumState = createStatumState({ logger: AiwLogger });
  const onChange = vi.fn<(value: boolean) => void>();
  const onNever = vi.fn<(value: boolean) => void>();
  const end = statumState.subscribeWith('taps', isTapped, (value) => onChange(value));
  statumState.subscribeWith(
    'never',
    isTapped,
    (value) => onNever(value),
    () => false,
  );
  expect(onChange).not.toHaveBeenCalled();
  vi.runAllTimers();

  tap();
  tap();
  end();
  tap(false);
  expect(onChange.mock.calls).toEqual([[false], [true]]);
  expect(onNever.mock.calls).toEqual([[false]]);
});

test('one that has ended hears nothing more, neither its first value nor a change on its way', () => {
  const statumState = createStatumState({ logger: AiwLogger });
  const onChange = vi.fn();
  statumState.subscribeWith('first', isTapped, () => statumState.dispose());
  statumState.subscribeWith('second', isTapped, onChange);

  tap();
  vi.runAllTimers();
  statumState.subscribeWith('after the workout', isTapped, onChange);
  vi.runAllTimers();
  expect(onChange).not.toHaveBeenCalled();
});

test('nobody follows a workout that does not run', () => {
  domainState.next('exiting');
  const onChange = vi.fn();
  createStatumState({ logger: AiwLogger }).subscribeWith('taps', isTapped, onChange)();
  tap();
  vi.runAllTimers();
  expect(onChange).not.toHaveBeenCalled();
});
