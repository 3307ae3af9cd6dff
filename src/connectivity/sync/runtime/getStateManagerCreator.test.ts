/*
 * Tests the state manager with a tiny machine: its internal state is the list of words received,
 * and its public state is that list as one text. `createManager` builds it, and the options let a
 * test replace the listeners, the diagnostics or the effect's work. The tests send words and
 * compare the resulting text.
 */
import { expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { getStateManagerCreator, type StateManagerOptions } from './getStateManagerCreator';

interface Word {
  type: string;
}

function fail(): never {
  throw new Error('No');
}

/**
 * Creates a manager that collects the words that it's sent. An effect answers "ask", and "bad"
 * makes the reducer throw.
 */
function createManager(options: Partial<StateManagerOptions<string, () => void>> = {}) {
  return getStateManagerCreator(
    (words: string[], { type }: Word) => ({
      state: type === 'bad' ? fail() : [...words, type],
      effects: type === 'ask' ? [{ type: 'work' }, { type: 'answer' }] : [],
    }),
    (_before: string, _word, words) => ({ state: words.join(' ') }),
    (effect, work: () => void, { send }) => (effect.type === 'work' ? work() : send(effect)),
    [],
  )({
    name: 'Words',
    listeners: [],
    diagnosticChannel: () => {},
    effectImplementation: () => {},
    initialState: '',
    ...options,
  });
}

test('a message is applied at once, and those that it causes in their order after it', () => {
  const manager = createManager();
  const seen: string[] = [];
  manager.onChange((state) => state === 'ask' && void manager.send({ type: 'aside' }));
  const unsubscribe = manager.onChange((state) => seen.push(state));

  // The first send works through the whole queue before it returns, so nothing has to be awaited.
  // The listener queues "aside" before the effect queues "answer", as listeners run before
  // effects.
  void manager.send({ type: 'ask' });
  unsubscribe();
  void manager.send({ type: 'unheard' });
  expect(seen).toEqual(['ask', 'ask aside', 'ask aside answer']);
});

test('only a failing table rejects, and nothing stops the manager', async () => {
  const manager = createManager({
    listeners: [fail],
    diagnosticChannel: fail,
    effectImplementation: fail,
  });
  await expect(manager.send({ type: 'bad' })).rejects.toThrow('No');
  await manager.send({ type: 'ask' });

  // "bad" is missing, as a reducer that throws leaves the state as it was. "answer" is there
  // although the effect before it failed.
  expect(manager.getState()).toBe('ask answer');
  expect(simulatedPhone.log.messages({ tag: 'Words' })).toContain('work failed: Error: No');
});
