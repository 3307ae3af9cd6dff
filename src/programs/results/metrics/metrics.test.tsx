/*
 * Checks the cards through the text that they render, so wording, order and units are tested
 * together. createData supplies complete data, and each case overrides just the fields that lead
 * to another comparison.
 */
import { render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';

import type { MetricData } from '#programs/data';

import { SummaryCardGraph } from '../SummaryCardGraph';
import { ChangeFigure } from './ChangeFigure';
import { MetricsCard } from './MetricsCard';

const METRIC = {
  key: 'ModerateSummary',
  title: 'Moderate activity',
  description: '',
  statistic: 'Sum',
} as const;

/**
 * The defaults have no baseline and not all days done, so they lead to the comparison of done days
 * with others. An override of undefined also replaces its default.
 */
const createData = (more: Partial<MetricData>): MetricData => ({
  key: METRIC.key,
  unit: 'bpm',
  baselineValues: [],
  trialValues: [],
  fullAdherence: false,
  trialAggregateValue: 50,
  trialAdheredDaysAggregateValue: 40,
  trialNotAdheredDaysAggregateValue: 30,
  deltaByAdherenceStatus: 10,
  minAdheredValue: 11,
  maxAdheredValue: 60,
  ...more,
});

/** Gives all texts of the card, from the top down. */
const read = (data?: MetricData) =>
  render(<MetricsCard metric={METRIC} metricData={data} />).container.textContent;

// The texts run together in the order of drawing: title, central figure, compared side, main side.
// By default that is the change of 10, then 30 for other days and 40 for done days.
test.each<[string, Partial<MetricData>, string]>([
  [
    'with a time before',
    { baselineAggregateValue: 25, delta: 25 },
    'Moderate activity25 bpmBefore25 bpmProgram50 bpm',
  ],
  [
    'with all days done',
    { fullAdherence: true },
    'Average Moderate activity50 bpmLowest11 bpmHighest60 bpm',
  ],
  ['with some days done', {}, 'Moderate activity10 bpmOther days30 bpmDays done40 bpm'],
  [
    'without a value of the program',
    { baselineAggregateValue: 25, trialAggregateValue: undefined },
    '',
  ],
])('a metric %s', (_, data, text) => expect(read(createData(data))).toBe(text));

// These values lie around the limits of rounding and length. The -90 min reads "1 h30 min" because
// its two pairs are separate elements.
test.each([
  [undefined, 'bpm', '--', undefined],
  [0.4, 'bpm', 'No change', undefined],
  [-0.5, 'bpm', 'No change', undefined],
  [0.5, 'mi', '0.5 mi', 'More by'],
  [-0.6, 'bpm', '1 bpm', 'Less by'],
  [-90, 'min', '1 h30 min', 'Less by'],
  [1_234_567, 'pts', '1,234,567', 'More by'],
])('a change of %d %s reads "%s"', (value, unit, text, arrow) => {
  const { container } = render(<ChangeFigure value={value} unit={unit} />);
  expect(container.textContent).toBe(text);
  // Without an arrow the query gives null, and the optional chaining turns that into the expected
  // undefined.
  expect(screen.queryByRole('img')?.getAttribute('aria-label')).toBe(arrow);
});

// Without hidesArrow, the same 0 would read "No change".
test('an average of nothing is a figure, not a change', () => {
  const { container } = render(<ChangeFigure value={0} unit="bpm" hidesArrow />);
  expect(container.textContent).toBe('0 bpm');
});

test.each([
  ['min/km', ['8', '9', '10']],
  ['min', ['5m', '6m', '7m']],
])('the graph of values in "%s" has the figures of its card', (unit, ticks) => {
  // The index serves as the day, so day 0 has 5.1 and day 1 has 6. The same values need different
  // ticks for each unit.
  const trialValues = [5.1, 6].map((value, day) => ({ day, value }));
  render(
    <SummaryCardGraph
      program={{ startTime: 0 }}
      experimentDuration={2}
      primaryMetricName={METRIC.title}
      primaryMetricData={createData({ unit, trialValues })}
    />,
  );
  // getByText throws if a tick is missing or appears twice, so no further assertion is needed.
  for (const tick of ticks) screen.getByText(tick);
});
