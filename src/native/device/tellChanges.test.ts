import { expect, test, vi } from 'vitest';

import { tellChanges } from './tellChanges';

test('greetings and repetitions are no changes', () => {
  const listener = vi.fn<(status: object) => void>();
  const hear = tellChanges(listener);
  const [online, offline] = [{ type: 'wifi' }, { type: 'none' }];

  // The library reports its state to new listeners several times, even before it knows it.
  for (const status of [online, { ...online }, offline, offline, online]) hear(status);

  expect(listener.mock.calls).toEqual([[offline], [online]]);
});
