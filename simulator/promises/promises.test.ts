/*
 * Checks what `keepPromised` makes of a list under each form: what `promised` marks `true` keeps
 * its value, while the rest is sent, dropped, nulled or made unfamiliar.
 */
import { afterEach, expect, test } from 'vitest';

import { keepPromised, unpromised } from './index';

// The form is shared state, so it would carry over into the next test.
afterEach(() => unpromised.set('sent'));

const list = { name: 'Shopping', items: [{ id: 'milk', version: 3 }], sharedWith: ['Ben'] };
const promised = { name: true, items: [{ id: true }] } as const;

test.each([
  ['sent', list],
  ['left out', { name: 'Shopping', items: [{ id: 'milk' }] }],
  ['null', { name: 'Shopping', items: [{ id: 'milk', version: null }], sharedWith: null }],
  [
    'unknown',
    {
      name: 'Shopping',
      items: [{ id: 'milk', version: 'something new' }, { 'something new': true }],
      sharedWith: 'something new',
    },
  ],
] as const)('what nobody has promised is %s', (form, expected) => {
  unpromised.set(form);
  expect(keepPromised(list, promised)).toEqual(expected);
});
