/*
 * Checks how errors are created and put into words for the log, including what must be left out of
 * them.
 */
import * as v from 'valibot';
import { expect, test } from 'vitest';

import { createCustomError } from './createCustomError';
import { describeError } from './describeError';

test('a custom error carries name, message and cause, and is of its own class alone', () => {
  const ParsingError = createCustomError('ParsingError');
  const cause = new SyntaxError('Unexpected end');
  const error = new ParsingError('No insight', cause);

  expect(error).toMatchObject({ name: 'ParsingError', message: 'No insight', cause });
  expect(error).toBeInstanceOf(ParsingError);
  expect(error).toBeInstanceOf(Error);
  // Every call creates a new class, so even the same name doesn't make two of them match.
  expect(error).not.toBeInstanceOf(createCustomError('ParsingError'));
});

// `JSON.stringify` answers undefined for undefined, so the type's name is used instead. For a
// bigint it throws, which leads to the fixed text.
test.each([
  [new TypeError('wrong'), 'TypeError: wrong'],
  ['Timed out', 'Timed out'],
  [{ code: 7 }, '{"code":7}'],
  [undefined, 'undefined'],
  [{ count: 1n }, 'a value that has no JSON form'],
])('whatever is thrown has a description (%#)', (thrown, description) => {
  expect(describeError(thrown)).toBe(description);
});

// The global message is set when `describeError` is imported, so the schema needs no setup of its
// own.
test('what outside data says instead of the expected stays untold', () => {
  const { issues } = v.safeParse(v.object({ weight: v.number() }), { weight: '82.4 kg' });
  expect(issues?.map(({ message }) => message)).toEqual(['Invalid type: Expected number']);
});
