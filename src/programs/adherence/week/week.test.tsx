import { render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';

import type { OutcomeStateName } from '#programs/base';
import { simulatedPhone } from '#simulator/phone';

import { AdherenceStreak } from '../widget/AdherenceStreak';
import { getAdherenceValueText } from './getAdherenceValueText';
import { getCurrentStreakLength, getStreakData } from './streaks';

test.each([
  [undefined, 'COUNT', '--'],
  [0, 'COUNT', '0'],
  [8, 'COUNT', '8'],
  [24_000_000, 'DURATIONMILLISECONDS', '6h\n40m'],
  [1_801_000, 'DURATIONMILLISECONDS', '30m\n1s'],
  [95, 'MINUTETIME', '1h\n35m'],
  [120, 'MINUTETIME', '2h'],
  [20, 'MINUTETIME', '20m'],
  [0, 'MINUTETIME', '0m'],
  [450, 'MINUTEOFDAY', '7:30\nAM'],
  [3, 'NOTAPPLICABLE', ''],
  [3, 'MASSGRAMS', '3'],
] as const)('%s %s reads "%s"', (value, unit, text) => {
  expect(getAdherenceValueText(value, unit)).toBe(text);
});

test('a time of day stays so on the day on which the clocks go forward', () => {
  simulatedPhone.clock.set('2025-03-30T12:00');
  expect(getAdherenceValueText(450, 'MINUTEOFDAY')).toBe('7:30\nAM');
});

const STATES: Record<string, OutcomeStateName> = {
  y: 'ADHERED',
  n: 'NOT_ADHERED',
  '?': 'NO_DATA',
};

/** Today is Friday, the 13th; each letter is one day. */
test.each([
  ['yyy', 13, 3],
  ['yyy?', 13, 3],
  ['yyyn', 13, 0],
  ['ynyy???', 15, 2],
  ['nyy', 10, 2],
  ['nyy?', 10, 0],
  ['???', 20, 0],
])('%s, the last of them on the %sth, make %s in a row', (letters, last, length) => {
  const iso = (day: number) => `2025-06-${String(day).padStart(2, '0')}T00:00:00+02:00`;
  const days = letters.split('').map((letter, place) => {
    const day = last - letters.length + 1 + place;
    const outcome = { outcomeState: STATES[letter] ?? 'NO_DATA' };
    return { dayId: String(day), startTime: iso(day), endTime: iso(day + 1), outcome };
  });
  expect(getCurrentStreakLength(days, getStreakData(days), Date.now())).toBe(length);
});

test.each([
  [0, 0],
  [2, 0],
  [3, 1],
  [4, 1],
  [5, 2],
  [6, 2],
  [7, 3],
  [12, 3],
])('%s days in a row have %s flames', (count, flames) => {
  render(<AdherenceStreak count={count} />);
  expect(screen.queryAllByTestId('AdherenceStreakFlame')).toHaveLength(flames);
  expect(screen.queryAllByText(`${count} days in a row`)).toHaveLength(flames > 0 ? 1 : 0);
});
