/*
 * Plays page loads against the state module. Each load imports it afresh, so its pieces and
 * listeners start empty, and only a shelf that is handed to two loads can carry a value across.
 * Values reach that shelf when `saveSimulatedState` runs, not when they are set.
 */
import { expect, test, vi } from 'vitest';

function createShelf(saved = new Map<string, string>()) {
  return {
    getItem: (key: string) => saved.get(key) ?? null,
    setItem: (key: string, value: string) => void saved.set(key, value),
    removeItem: (key: string) => void saved.delete(key),
  };
}

/** Loads the module as a new page does, with one lasting and one fleeting piece of state. */
async function loadPage(shelf = createShelf()) {
  // Otherwise the import would answer the cached module, where declaring "lasting" a second time
  // throws.
  vi.resetModules();
  const room = await import('./simulatedState');
  room.keepStateIn(shelf);
  const lasting = room.simulatedState('lasting', () => 0);
  const fleeting = room.simulatedState('fleeting', () => 0, { fleeting: true });
  return { ...room, lasting, fleeting };
}

test('a piece survives a reload unless it is fleeting', async () => {
  const shelf = createShelf();
  const first = await loadPage(shelf);
  first.lasting.update((count) => count + 1);
  first.fleeting.set(1);
  first.saveSimulatedState();

  const second = await loadPage(shelf);

  expect([second.lasting.get(), second.fleeting.get()]).toEqual([1, 0]);
});

test('a reset clears every piece, also for the next page', async () => {
  const shelf = createShelf();
  const first = await loadPage(shelf);
  first.lasting.set(1);
  first.fleeting.set(1);

  // Puts the 1 on the shelf, so that the reset has an entry to remove.
  first.saveSimulatedState();

  first.resetSimulatedState();
  // A reset piece counts as saved, so this writes nothing back.
  first.saveSimulatedState();

  expect([first.lasting.get(), first.fleeting.get()]).toEqual([0, 0]);
  expect((await loadPage(shelf)).lasting.get()).toBe(0);
});

test('a piece whose saved text is broken starts anew', async () => {
  // The key is the module's prefix plus the name. `JSON.parse` throws on the cut text, and the
  // piece falls back to its initial 0.
  const { lasting } = await loadPage(createShelf(new Map([['simulator:lasting', '{"cut']])));

  expect(lasting.get()).toBe(0);
});

test('a subscriber hears of changes and resets until it leaves', async () => {
  const { lasting, resetSimulatedState, subscribeToSimulatedState } = await loadPage();
  const seen: number[] = [];
  const unsubscribe = subscribeToSimulatedState(() => seen.push(lasting.get()));

  lasting.set(1);
  resetSimulatedState();
  unsubscribe();
  lasting.set(2);

  expect(seen).toEqual([1, 0]);
});

test('two pieces cannot share a name', async () => {
  const { simulatedState } = await loadPage();

  expect(() => simulatedState('lasting', () => '')).toThrow('"lasting"');
});
