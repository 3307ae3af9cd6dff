/*
 * Builds the props of each graph type from a few readings and checks the points, window,
 * highlight, baselines, average line and stages. `bars` is the base description, which single
 * tests extend with the option they are about, and `WEEK` is what the page has loaded. The last
 * test guards the imports: loading the room must not load the chart kit.
 */
import { expect, test } from 'vitest';

import { createTimeWindow } from '#platform/relative-time';
import { roomsLoadedBy } from '#simulator/testing';

import {
  createBiometricGraphProps,
  type GraphDescription,
  type HypnogramDescription,
  type TimeGraphDescription,
} from './index';

interface Reading {
  startTime: string;
  value: number | null;
}

const source = {
  dataGetter: (schema: Reading[]) => schema,
  startTimeGetter: ({ startTime }: Reading) => startTime,
  yValueGetter: ({ value }: Reading) => value,
};
const bars: TimeGraphDescription<Reading[], Reading> = {
  graphType: 'bar',
  title: 'Steps',
  ...source,
};

/**
 * Monday to Wednesday, with no value on Tuesday. The mean is (10 + 20) / 2 = 15; if the null
 * counted as 0, it would be 10.
 */
const WEEK: Reading[] = [
  { startTime: '2025-06-09T10:05', value: 10 },
  { startTime: '2025-06-10', value: null },
  { startTime: '2025-06-11', value: 20 },
];

/**
 * No date is given, so the expected points hold only if the clock of the tests stands in the week
 * of 9 June 2025.
 */
const week = () => createTimeWindow('W');

test('bars get their points, the highlight, the baselines and all drawing options', () => {
  const description = { ...bars, highlightPointGetter: (schema: Reading[]) => schema[0] };
  // The highlight is at 10:05, which is 10 × 12 + 1 = 121 on the five-minute grid, although the
  // bars themselves are days from 1 to 7.
  expect(createBiometricGraphProps(week(), description, WEEK, false, false, [72])).toMatchObject({
    title: 'Steps',
    timeWindow: week(),
    data: [10, null, 20, null, null, null, null].map((y, index) => ({ x: index + 1, y })),
    highlightPoint: { x: 121, y: 10 },
    additionalSettingBaseLine: { type: 'RenderBaseLine', baseLineValues: [72] },
  });
});

// A day has 24 hours or 24 × 12 = 288 steps of five minutes. June 2025 begins on a Sunday, so its
// 30 days touch six weeks. In the last row the points follow the overriding week, not the
// requested day.
test.each([
  ['D', {}, 24],
  ['D', { dayBreakdown: '5m' }, 288],
  ['M', {}, 6],
  ['M', { monthBreakdown: 'D' }, 30],
  ['D', { overrideTimeWindow: week }, 7],
] as const)('a window "%s" with %j has %i points', (granularity, options, count) => {
  const timeWindow = createTimeWindow(granularity);
  const props = createBiometricGraphProps(timeWindow, { ...bars, ...options }, WEEK, false);
  expect(props.data).toHaveLength(count);
});

// A default of 0 gives way to the mean, while 8 replaces it. Without readings even a default draws
// nothing.
test.each([
  [
    'is the mean of the readings that have a value',
    { axisColor: 'grey', defaultValue: 0 },
    WEEK,
    15,
  ],
  ['stands at its default', { axisColor: 'grey', defaultValue: 8 }, WEEK, 8],
  ['needs readings', { axisColor: 'grey', defaultValue: 8 }, [], undefined],
  ['needs a value', { axisColor: 'grey' }, WEEK.slice(1, 2), undefined],
  ['needs a colour', {}, WEEK, undefined],
])('the average line %s', (_, biometricTargetLine, schema, value) => {
  const props = createBiometricGraphProps(week(), { ...bars, biometricTargetLine }, schema, false);
  // Where no line is expected, `targetLine` is still present, with an undefined value.
  expect(props).toHaveProperty('targetLine', expect.objectContaining({ value }));
});

const lane = (stage: string) => ({ stage, title: stage, intervalColor: 'blue' });
const hypnogram: HypnogramDescription<Reading[]> = {
  graphType: 'hypnogram',
  stages: [lane('Deep')],
  dataGetter: () => ({ intervals: [] }),
  getStagesOverride: (schema) => (schema.length > 0 ? [lane('Asleep')] : null),
};

const descriptions: GraphDescription<Reading[]>[] = [
  bars,
  { graphType: 'line', ...source },
  { graphType: 'temperature', ...source },
  { graphType: 'custom', renderGraph: () => null },
  hypnogram,
];

// The same readings are passed each time, so the null can come only from the two flags.
test.each(descriptions)('"$graphType" has no data while loading or after a failure', (each) => {
  expect(createBiometricGraphProps(week(), each, WEEK, false).data).not.toBeNull();
  expect(createBiometricGraphProps(week(), each, WEEK, true).data).toBeNull();
  expect(createBiometricGraphProps(week(), each, WEEK, false, true).data).toBeNull();
});

test('no readings are no data', () => {
  expect(createBiometricGraphProps(week(), bars, [], false).data).toBeNull();
});

test("a hypnogram takes the night's own stages, and no window", () => {
  const props = createBiometricGraphProps(week(), hypnogram, WEEK, false);
  expect(props).toMatchObject({ data: { intervals: [] }, stages: [lane('Asleep')] });
  expect(props).not.toHaveProperty('timeWindow');
  // Without readings the override returns null, and the description's own stages stay.
  expect(createBiometricGraphProps(week(), hypnogram, [], false)).toMatchObject({
    stages: [lane('Deep')],
  });
});

test('the room loads no drawing', () => {
  const rooms = roomsLoadedBy('#biometrics/graph-data');
  expect(rooms.filter((room) => room.startsWith('#ui/'))).toEqual([]);
});
