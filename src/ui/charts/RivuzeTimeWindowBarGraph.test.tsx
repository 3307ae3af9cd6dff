/*
 * Checks which entries become bars, how they are colored and what a screen reader hears, using
 * January 2024 in Auckland. There, local midnight falls at 11:00 UTC on the day before.
 */
import { render, screen } from '@testing-library/react';
import { DateTime } from 'luxon';
import { expect, test } from 'vitest';

import { RivuzeTimeWindowBarGraph } from '#ui/charts';

import { readAll, readLabels } from './charts.fixtures';

/**
 * The first three entries start at ticks of the axis, but the third has no value. The last one is
 * 13 hours off its tick, so two bars remain.
 */
const january = {
  granularity: 'M',
  startTime: DateTime.fromISO('2024-01-01', { zone: 'Pacific/Auckland' }),
  barColor: 'pink',
  data: [
    { startTime: '2023-12-31T11:00:00.000Z', value: 149 },
    { startTime: '2024-01-07T11:00:00.000Z', value: 150 },
    { startTime: '2024-01-14T11:00:00.000Z', value: null },
    { startTime: '2024-01-22T00:00:00.000Z', value: 999 },
  ],
} as const;
const target = { value: 150, barColorOver: 'green' };
const valueToBarColor = (value: number) => `#${value}`;

// `valueToBarColor` has no effect without a target. A value equal to the target, here 150, gets
// the color for being over it.
test.each([
  [{}, ['pink', 'pink']],
  [{ valueToBarColor }, ['pink', 'pink']],
  [{ target }, ['pink', 'green']],
  [{ target, valueToBarColor }, ['#149', '#150']],
])('with %o the bars that fit a tick are %j', (props, colors) => {
  render(<RivuzeTimeWindowBarGraph {...january} {...props} />);

  expect(readAll('chart-bar', 'fill')).toEqual(colors);
});

test('tells the screen reader what it shows', () => {
  render(<RivuzeTimeWindowBarGraph {...january} target={target} />);

  screen.getByRole('img', { name: 'January 1: 149. January 8: 150. Target: 150' });
});

test('draws its axis without values too', () => {
  render(<RivuzeTimeWindowBarGraph {...january} data={[]} />);

  screen.getByRole('img', { name: 'No data' });
  expect(readLabels()).toContain('8-14');
});
