/*
 * Checks the graph sections mostly through getBiometricDetailsGranularitySchema and
 * createBiometricGraphProps, so a wrong entry in the table fails here as well as a wrong getter.
 * The summaries come from fixtures around one fixed Thursday, holding either one point in a week
 * or one night in a day. The light graph is really rendered and judged by its spoken label, which
 * lists the times it draws.
 */
import { render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';

import { createBiometricGraphProps } from '#biometrics/graph-data';
import { createTimeWindow } from '#platform/relative-time';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

import {
  EMPTY_SLEEP_GRAPH_DATA,
  type SleepArchitecture,
  type SleepEnvironmentalArchitecture,
  type SleepGraphDataKey,
} from '../../../data/summary';
import { dayWith, weekWith } from '../../../data/summary/summary.fixtures';
import { composeBiometricSchemaEntry } from '../entries';
import { getBiometricDetailsGranularitySchema } from '../graphTable';
import { graphDataPointsGetter } from './graphDataPointsGetter';
import { lightDisturbancesGraphSectionDay } from './lightDisturbancesGraphSectionDay';

/**
 * Its weekday number is 4, counted from Monday as 1, and that is the x at which its point is
 * expected.
 */
const THURSDAY = '2025-06-12';
const windowOf = (granularity: 'D' | 'W' | 'M') =>
  createTimeWindow(granularity, new Date(`${THURSDAY}T10:00`));

/**
 * One night in an otherwise empty week: the spread supplies the other keys, and `[key]` comes last
 * to replace the one under test.
 */
const weekWithNight = (key: SleepGraphDataKey, value: number) => {
  const points = { featureStatus: 'Available', value: [{ startTime: THURSDAY, value }] } as const;
  return weekWith(THURSDAY, {}, { graphData: { ...EMPTY_SLEEP_GRAPH_DATA, [key]: points } });
};

test('of a field that both parts have, the second counts', () => {
  expect(composeBiometricSchemaEntry({ a: 1, b: 1 }, { b: 2 })).toEqual({ a: 1, b: 2 });
});

// The last two columns are the stored and the drawn value. 7.9 and 48.2 lose their fraction. Skin
// temperature is a difference, so 1 becomes 1 * 9 / 5 = 1.8 without adding 32, while a room at 21
// is converted in full to 69.8 and keeps its tenth.
test.each([
  ['score', 'SleepScoreDataPoints', 7.9, 7],
  ['skinTemperature', 'SkinTemperatureDataPoints', 1, 1.8],
  ['roomHumidity', 'RoomHumidityDataPoints', 48.2, 48],
  ['roomTemperature', 'RoomTemperatureDataPoints', 21, 69.8],
] as const)("a day's %s is picked out in its week", (biometric, key, stored, drawn) => {
  const { timeWindowGraphProps } = getBiometricDetailsGranularitySchema(biometric, 'D');
  const description = timeWindowGraphProps?.(windowOf('D'));
  if (!description || !('pointDataColor' in description)) throw new Error('It has no such graph.');
  const graph = createBiometricGraphProps(
    windowOf('D'),
    description,
    weekWithNight(key, stored),
    false,
  );

  // Asked for a day, the graph widens to its week and has a place for each of the seven days,
  // though only one has a value.
  expect(graph).toMatchObject({ timeWindow: { granularity: 'W' } });
  expect(graph.data).toHaveLength(7);
  expect(graph.data).toContainEqual({ x: 4, y: drawn });
  // Wednesday to Friday: the neighbors get null, which means no color of their own.
  const colorOf = (x: number) => description.pointDataColor?.({ x, y: 1 });
  expect([3, 4, 5].map(colorOf)).toEqual([null, colors.space500, null]);
});

// NaN survives the arithmetic, toFixed and Number, so the fallback at the end of toFahrenheit
// decides.
test('a room temperature that is no number is 0', () => {
  const summary = weekWithNight('RoomTemperatureDataPoints', Number.NaN);
  expect(graphDataPointsGetter('RoomTemperatureDataPoints')(summary)).toEqual([
    { startTime: THURSDAY, value: 0 },
  ]);
});

// The ways to lack a night: a day without one, a summary of another granularity, and no summary.
// They must give null, not an empty list or an error.
test.each([
  ['sleepEfficiency', dayWith(THURSDAY)],
  ['skinTemperature', dayWith(THURSDAY)],
  ['REM', weekWith(THURSDAY)],
  ['REM', dayWith(THURSDAY)],
  ['timeAsleep', null],
] as const)("without a night a day's %s has no data", (biometric, summary) => {
  const { graphProps } = getBiometricDetailsGranularitySchema(biometric, 'D');
  expect(createBiometricGraphProps(windowOf('D'), graphProps, summary, false).data).toBeNull();
});

const times = (start: string, end: string) => ({
  startTime: `${THURSDAY}T${start}+02:00`,
  endTime: `${THURSDAY}T${end}+02:00`,
});
const nightOf = (stage: 'Light' | 'Asleep'): SleepArchitecture => ({
  isSimplifiedSession: stage === 'Asleep',
  intervals: [{ stage, ...times('01:00', '05:00') }],
  blips: [],
});

test.each([
  ['Light', ['Wake', 'REM', 'Light', 'Deep']],
  ['Asleep', ['Wake', 'Asleep']],
] as const)('a night that knows %s has the lanes %j', (stage, lanes) => {
  const sleepArchitecture = nightOf(stage);
  const { graphProps } = getBiometricDetailsGranularitySchema('timeInBed', 'D');
  const day = dayWith(THURSDAY, {}, { sleepArchitecture });
  const graph = createBiometricGraphProps(windowOf('D'), graphProps, day, false);

  // With toBe the getter must pass on the night itself, not a copy.
  expect(graph.data).toBe(sleepArchitecture);
  expect('stages' in graph && graph.stages.map((lane) => lane.stage)).toEqual(lanes);
});

function showLights(
  recommendation: Parameters<typeof lightDisturbancesGraphSectionDay>[0],
  LightDisturbanceIntervals: SleepEnvironmentalArchitecture['LightDisturbanceIntervals'],
) {
  const { graphProps } = lightDisturbancesGraphSectionDay(recommendation);
  const day = dayWith(
    THURSDAY,
    {},
    {
      sleepArchitecture: nightOf('Light'),
      sleepEnvironmentalArchitecture: { LightDisturbanceIntervals },
    },
  );
  // Narrows the union of graph types, as renderGraph belongs to the custom one.
  if (graphProps.graphType !== 'custom') throw new Error('It draws itself.');
  render(graphProps.renderGraph(day, windowOf('D')));
  return screen.getByTestId('lightDisturbanceGraph').getAttribute('aria-label');
}

test("a night's lights show below what is recommended", () => {
  const lights = { intervals: [times('02:00', '02:30')] };
  const spoken = showLights(
    { recommendationText: 'No light', recommendationTextAccessibilityLabel: 'Keep it dark' },
    { featureStatus: 'Available', value: lights },
  );

  // `\s` also matches the narrow no-break space that some ICU data puts before AM.
  expect(spoken).toMatch(/2:00\sAM – 2:30\sAM/);
  expect(screen.getByLabelText('Keep it dark').textContent).toBe('No light');
});

test('without lights the legend stays, and a spoken text alone recommends nothing', () => {
  const spoken = showLights(
    { recommendationTextAccessibilityLabel: 'Keep it dark' },
    { featureStatus: 'Unavailable' },
  );

  // Unavailable readings must not be spoken as a night without lights.
  expect(spoken).toBe('No data');
  expect(screen.getByText('Light on')).toBeDefined();
  expect(screen.queryByTestId('recommendationText')).toBeNull();
});
