import { expect, test } from 'vitest';

import { mergeDevices } from './mergeDevices';

const device = (advertisedName: string, deviceIdentity: string, productIndex: number) => ({
  advertisedName,
  deviceIdentity,
  productIndex,
});
const left = device('Solvy-1', 'a', 0);
const right = device('Solvy-2', 'b', 1);

test.each([
  ['a new device comes last', [left], [right, left], [left, right]],
  ['one that is silent stays', [left, right], [right], [left, right]],
  ['an index that has moved on', [left], [device('Solvy-1', 'a', 4)], [device('Solvy-1', 'a', 4)]],
  ['a new identity', [left], [device('Solvy-1', 'c', 2)], [device('Solvy-1', 'c', 2)]],
  [
    'two of one name',
    [left],
    [device('Solvy-1', 'z', 0), device('Solvy-1', 'a', 1)],
    [device('Solvy-1', 'a', 1), device('Solvy-1', 'z', 0)],
  ],
])('%s', (_, listed, reported, merged) => {
  expect(mergeDevices(listed, reported)).toEqual(merged);
});

test('the same report again changes nothing, so nothing is redrawn', () => {
  const listed = [left, right];
  expect(mergeDevices(listed, [{ ...right }, { ...left }])).toBe(listed);
});
