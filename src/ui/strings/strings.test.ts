import { expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { capitalizeOnlyFirstLetter, createLocalizationHelper, formatAccessible } from '#ui/strings';

const { getString, findString } = createLocalizationHelper({
  default: {
    walked: '{name} walked {steps} steps. Well done, {name}!',
    points: { one: '{count} point to go', other: '{count} points to go' },
  },
});

test.each([
  [{ name: 'Maya', steps: 0 }, 'Maya walked 0 steps. Well done, Maya!'],
  [{ name: '$& {steps}', steps: '7' }, '$& {steps} walked 7 steps. Well done, $& {steps}!'],
  [{ name: '' }, ' walked {steps} steps. Well done, !'],
])('fills %j in', (params, text) => {
  expect(getString('walked', params)).toBe(text);
});

test.each([
  [1, '1 point to go'],
  ['1', '1 point to go'],
  [0, '0 points to go'],
  [1.5, '1.5 points to go'],
  ['1,200', '1,200 points to go'],
])('counts %j as "%s"', (count, text) => {
  expect(getString('points', { count })).toBe(text);
});

test.each(['ran', 'constructor'])('the unknown key "%s" gives no text, and is logged', (key) => {
  expect(findString(key)).toBe('');
  expect(simulatedPhone.log.messages()).toEqual([expect.stringContaining(key)]);
});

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
