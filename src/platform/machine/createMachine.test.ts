/*
 * Tests the machine together with the table helpers, using a small lamp as the example. An event
 * is looked up in the rules of the present phase, then in those for all phases, and the resulting
 * change yields the next state and the effects. Effects go to a function that each test supplies,
 * whose result may come back as another event. A timer breaks the lamp after 1000 ms of being on.
 */
import { expect, test, vi } from 'vitest';

import { createMachine } from './createMachine';
import {
  applyChange,
  createWords,
  findChange,
  type Change,
  type EventOf,
  type Rules,
} from './table';

interface Lamp {
  phase: 'off' | 'on' | 'broken';
  turns: number;
}

/**
 * `unknown` marks an event without data, because intersecting it with the event's name adds no
 * fields.
 */
interface LampEvents {
  pressed: unknown;
  dimmed: { percent: number };
  burntOut: unknown;
  failed: unknown;
}

type Effect = { type: 'heat' | 'warn' } | { type: 'dim'; percent: number };
type LampRules = Rules<LampEvents, Lamp, Change<Lamp, Effect>>;

const { run, all } = createWords<Lamp, Effect>();

const TABLE: Record<Lamp['phase'], LampRules> = {
  off: {
    // The two `set` parts are merged into one, so `off` with 0 turns becomes `on` with 1 turn in a
    // single new state.
    pressed: ({ turns }) =>
      all({ set: { phase: 'on' } }, { set: { turns: turns + 1 } }, run({ type: 'heat' })),
  },
  on: {
    pressed: () => ({ set: { phase: 'off' } }),
    dimmed: (_, { percent }) => run({ type: 'dim', percent }),
    burntOut: () => ({ set: { phase: 'broken' } }),
  },
  broken: { pressed: () => run({ type: 'warn' }) },
};
/**
 * Reached when the phase has no rule of its own for the event, which holds for `failed` in all
 * three phases.
 */
const EVERYWHERE: LampRules = { failed: () => ({ set: { phase: 'broken' } }) };

function lightLamp(perform: (effect: Effect) => Promise<EventOf<LampEvents> | void>) {
  const machine = createMachine<Lamp, EventOf<LampEvents>, Effect>({
    initial: { phase: 'off', turns: 0 },
    // Without a matching rule `findChange` gives undefined, and `applyChange` then returns the
    // same state object and no effects.
    advance: (before, event) =>
      applyChange(before, findChange([TABLE[before.phase], EVERYWHERE], before, event)),
    timersOf: ({ phase }) =>
      phase === 'on' ? [{ name: 'life', ms: 1000, event: { type: 'burntOut' } }] : [],
    perform,
    onFailure: () => ({ type: 'failed' }),
  });
  const seen: Lamp[] = [];
  // A `BehaviorSubject` reports its present state on subscribing, so the first entry is the
  // initial state.
  machine.states.subscribe((state) => seen.push(state));
  return { ...machine, seen };
}

test('an event sets what its phase says, and nobody hears of one that changes nothing', async () => {
  const done: Effect[] = [];
  const { dispatch, seen } = lightLamp(async (effect) => void done.push(effect));
  dispatch({ type: 'dimmed', percent: 5 });
  dispatch({ type: 'pressed' });
  // The lamp is on now, so the effect runs. The state stays the same object, so `seen` gets no
  // third entry.
  dispatch({ type: 'dimmed', percent: 5 });

  expect(seen).toEqual([
    { phase: 'off', turns: 0 },
    { phase: 'on', turns: 1 },
  ]);
  expect(done).toEqual([{ type: 'heat' }, { type: 'dim', percent: 5 }]);
});

test('a timer runs through all states that want it, and anew after one that does not', () => {
  vi.useFakeTimers();
  const { dispatch, states } = lightLamp(() => Promise.resolve());
  dispatch({ type: 'pressed' });
  vi.advanceTimersByTime(900);
  // Turning the lamp off at 900 ms clears the timer, and turning it on again starts a full 1000
  // ms. At 1800 ms it is therefore still on, and at 1900 ms it breaks.
  dispatch({ type: 'pressed' });
  dispatch({ type: 'pressed' });
  vi.advanceTimersByTime(900);
  expect(states.value.phase).toBe('on');
  vi.advanceTimersByTime(100);
  expect(states.value.phase).toBe('broken');
});

test('what comes of an effect is the next event, also when it has failed', async () => {
  const answering = lightLamp(() => Promise.resolve({ type: 'burntOut' }));
  const failing = lightLamp(() => Promise.reject(new Error('No power')));
  for (const { dispatch, states } of [answering, failing]) {
    dispatch({ type: 'pressed' });
    // An effect's follow-up event is dispatched from a promise, so the phase changes after
    // `dispatch` has returned.
    await vi.waitFor(() => expect(states.value.phase).toBe('broken'));
  }
});
