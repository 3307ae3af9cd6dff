import { expect, test } from 'vitest';

import { combineHiLo, createHiLo } from './hiLo';

test.each([0, 2 ** 31, 2 ** 32 - 1, 2 ** 32, 1_749_819_600_000, Number.MAX_SAFE_INTEGER])(
  '%d comes back from its halves, also when the low one was read as signed',
  (value) => {
    const { hi, lo } = createHiLo(value);
    expect(lo).toBe(value >>> 0);
    expect([combineHiLo(hi, lo), combineHiLo(hi, lo | 0)]).toEqual([value, value]);
  },
);
