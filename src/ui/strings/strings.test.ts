/*
 * Tests the lookup of texts with a small table of its own, and then the helpers that change
 * capitals. The rules for parameters are checked twice: by the values that come out, and by calls
 * that mustn't compile.
 */
import { expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { launch } from '#simulator/testing';
import { capitalizeOnlyFirstLetter, createLocalizationHelper, formatAccessible } from '#ui/strings';

const { getString } = createLocalizationHelper({
  default: {
    ran: 'Well done!',
    walked: '{name} walked {steps} steps. Well done, {name}!',
    points: { one: '{count} point to go', other: '{count} points to go' },
  },
});

// The second row has `$&` and braces within a name. Both must come out unchanged, so the
// replacement can't be a plain string or run a second time over its own result.
test.each([
  [{ name: 'Maya', steps: 0 }, 'Maya walked 0 steps. Well done, Maya!'],
  [{ name: '$& {steps}', steps: '7' }, '$& {steps} walked 7 steps. Well done, $& {steps}!'],
  [{ name: '', steps: '' }, ' walked  steps. Well done, !'],
])('fills %j in', (params, text) => {
  expect(getString('walked', params)).toBe(text);
});

// A count may be a string: "1" is converted and takes the singular, while "1,200" isn't a number
// for `Number` and so takes the plural.
test.each([
  [1, '1 point to go'],
  ['1', '1 point to go'],
  [0, '0 points to go'],
  [1.5, '1.5 points to go'],
  ['1,200', '1,200 points to go'],
])('counts %j as "%s"', (count, text) => {
  expect(getString('points', { count })).toBe(text);
});

test('only the parameters that a text needs compile', () => {
  // The assertion keeps the type a union. Otherwise it would be just 'points', and the call below
  // wouldn't test a choice of keys.
  const either = 'points' as 'points' | 'ran';
  const table: Record<string, string> = { ran: 'Well done!' };

  // These calls also run. A missing parameter is written as "undefined" and doesn't throw, so all
  // seven give a text.
  expect([
    // @ts-expect-error -- The text needs two parameters.
    getString('walked'),
    // @ts-expect-error -- One is missing.
    getString('walked', { name: 'Maya' }),
    // @ts-expect-error -- One is misspelt.
    getString('walked', { name: 'Maya', step: 7 }),
    // @ts-expect-error -- One is too many.
    getString('points', { count: 1, steps: 7 }),
    // @ts-expect-error -- The text needs none.
    getString('ran', { name: 'Maya' }),
    // @ts-expect-error -- One of the two texts counts.
    getString(either),
    // @ts-expect-error -- Nobody can tell what these texts need.
    createLocalizationHelper({ default: table }).getString('ran'),
  ]).toHaveLength(7);
});

// "7 H 12 MIN" counts as capitals because of "MIN", whereas the single "F" in "98.6 °F" isn't
// enough.
test.each([
  ['SEE YOUR WEEK', 'See your week'],
  ['NOT SAVED. TRY AGAIN', 'Not saved. Try again'],
  ['7 H 12 MIN', '7 h 12 min'],
  ['Your REM sleep', 'Your REM sleep'],
  ['98.6 °F', '98.6 °F'],
  ['--', 'No data'],
  ['', ''],
])('"%s" is spoken as "%s"', (shown, spoken) => {
  expect(formatAccessible(shown)).toBe(spoken);
});

test.each([
  ['SEE ALL', 'See all'],
  ['éclair Day', 'Éclair day'],
  ['', ''],
])('"%s" with only its first letter a capital is "%s"', (text, expected) => {
  expect(capitalizeOnlyFirstLetter(text)).toBe(expected);
});

test.each([
  [false, 'THIS WEEK'],
  [true, 'This week'],
])('a label, lite: %s, reads "%s"', async (isLite, expected) => {
  // This comes before the import, so that the setting is in place while the module loads.
  simulatedPhone.synchronousConfiguration.setLite(isLite);
  const { inCapitals } = await launch(() => import('#ui/strings'));
  expect(inCapitals('This week')).toBe(expected);
});
