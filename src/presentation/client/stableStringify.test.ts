/*
 * Checks the text for nested objects, a list, a date and an undefined field, which JSON omits.
 */
import { expect, test } from 'vitest';

import { stableStringify } from './index';

test('sorts fields at every depth, and leaves lists in their order', () => {
  const value = { b: [2, { z: null, y: new Date(0) }, 1], a: 'x', absent: undefined };
  expect(stableStringify(value)).toBe(
    '{"a":"x","b":[2,{"y":"1970-01-01T00:00:00.000Z","z":null},1]}',
  );
});
