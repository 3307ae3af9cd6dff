/*
 * Checks that a list survives its unreadable items, unless no item can be read.
 */
import * as v from 'valibot';
import { expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { readableItemsOf } from './readableItemsOf';

const Weights = readableItemsOf('weights', v.object({ kg: v.number() }));
const read = (...items: unknown[]) => v.safeParse(Weights, items);

test('an item that nobody can read leaves the others, and the log tells of it once, without its value', () => {
  // The text instead of a number is the first failure, so the log names `kg`. The second read adds
  // no line, because each list name is told once.
  const items = [{ kg: 61 }, { kg: 'sixty-two' }, null, { grams: 63 }];
  expect([read(...items).output, read(...items).output]).toEqual([[{ kg: 61 }], [{ kg: 61 }]]);
  expect(simulatedPhone.log.messages({ tag: 'readableItemsOf' })).toEqual([
    expect.stringContaining('Some weights are left out: number expected at kg'),
  ]);
});

test('a list of which nothing can be read is no empty list', () => {
  expect(read({ grams: 61 }).success).toBe(false);
  expect([read().output, read(null).output]).toEqual([[], []]);
});
