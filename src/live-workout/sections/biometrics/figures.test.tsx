/*
 * Checks how the biometrics section shows a session: the rows of figures, the logged view, the
 * heart rate chart and the benefits card. Sessions come from createRun, which leaves the figures
 * out, and a test spreads the fields it is about over that. What is shown is read back through
 * roles, labels and texts, while logged events and counts are read from the simulated phone.
 */
import { render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { available, parseActivityWorkoutSessionVerbose } from '#activity/data';
import { DEFAULT_HAS_OMIT_FEATURE_STATUS as OMIT } from '#biometrics/data';
import { simulatedPhone } from '#simulator/phone';

import {
  ActivitySessionDetailsBiometricList,
  ActivitySessionDetailsHealthBenefitsCard,
  ActivitySessionDetailsHeartRateChart,
} from '../index';

const { analytics, metrics } = simulatedPhone;
const UNAVAILABLE = { featureStatus: 'Unavailable' } as const;
const MINUTE = 60_000;

/** Creates a run of half an hour without any measurements. */
function createRun(start = '2025-06-13T10:00') {
  // Replaces the first ':00', so a start on the full hour is needed: 10:00 gives 10:30. A start at
  // 10:15 would stay as it is, and the run would have no length.
  const end = start.replace(':00', ':30');
  const run = parseActivityWorkoutSessionVerbose(
    true,
    'run',
    null,
    start,
    end,
    '1',
    'Running',
    'Automatic',
  );
  if (!run) throw new Error('That is no run.');
  return run;
}

/**
 * Reads the labels in page order, so the comparisons below check the order of the rows too.
 */
const readRows = () => screen.getAllByRole('group').map((row) => row.getAttribute('aria-label'));

const NOTHING_MEASURED = [
  'Total time, 30 min',
  'Intense, No data',
  'Moderate, No data',
  'Light, No data',
];
/**
 * An omitted figure gets no row at all, while an unavailable one gets a row with 'No data', as the
 * steps do further down.
 */
const NO_HEART_RATE = { maxHeartRate: OMIT, averageHeartRate: OMIT };
const NO_MOVEMENT = { steps: OMIT, calories: OMIT };
const PAUSE = { pauseStartTime: '2025-06-13T08:10:00Z', pauseEndTime: null };

// The distance case is worked out from metric values: 1609.344 metres are one mile, and a pace of
// 5 minutes per kilometre is 8.047 minutes per mile, cut to 8:02.
test.each([
  ['without any time, the parts are missing', {}, NOTHING_MEASURED],
  [
    'with one part, the others are none',
    { lightActivityDuration: available(5 * MINUTE) },
    ['Total time, 30 min', 'Intense, 0 min', 'Moderate, 0 min', 'Light, 5 min'],
  ],
  [
    'active time only shows with a pause',
    { activeTime: available(20 * MINUTE), activityPause: [] },
    ['Total time, 30 min', 'Intense, 0 min', 'Moderate, 0 min', 'Light, 0 min'],
  ],
  [
    'a measured total comes first',
    {
      totalDuration: available(29 * MINUTE),
      activeTime: available(20 * MINUTE),
      activityPause: [PAUSE],
    },
    [
      'Total time, 29 min',
      'Active time, 20 min',
      'Intense, 0 min',
      'Moderate, 0 min',
      'Light, 0 min',
    ],
  ],
  [
    'distances are imperial, and only those that were measured',
    { steps: UNAVAILABLE, distance: available(1609.344), pace: available(5), speed: UNAVAILABLE },
    [...NOTHING_MEASURED, 'Steps, No data', 'Distance, 1 mi', 'Pace, average, 8:02 /mi'],
  ],
  [
    'other workouts have no distance',
    { distance: available(1609.344), hasDistanceBiometrics: false },
    NOTHING_MEASURED,
  ],
])('rows: %s', (_, fields, rows) => {
  // The case's own fields are spread last, so they win over the omitted ones.
  render(
    <ActivitySessionDetailsBiometricList
      session={{ ...createRun(), ...NO_MOVEMENT, ...NO_HEART_RATE, ...fields }}
    />,
  );
  expect(readRows()).toEqual(rows);
  expect(screen.queryByRole('heading', { name: 'Heart rate' })).toBeNull();
});

// The ages hold for a clock on 13 June at 13:00 or later. The third start is then at least 48
// hours back, and the second one counts as a day because of its date.
test.each([
  ['2025-06-13T00:00', '0'],
  ['2025-06-12T22:00', '1'],
  ['2025-06-11T13:00', '2'],
])('a view of the workout of %s is logged once, with its age', async (start, age) => {
  const session = createRun(start);
  // The second render gets a copy, so a log that depended on the object's identity would be
  // written twice.
  const { rerender } = render(<ActivitySessionDetailsBiometricList session={session} />);
  rerender(<ActivitySessionDetailsBiometricList session={{ ...session }} />);

  // The list has to match in length too, so a second event fails the comparison.
  await vi.waitFor(() =>
    expect(analytics.events('INTERACTION').map((event) => event.attributes)).toMatchObject([
      { eventId: 'activity_session_details_view_event', objectValue: age },
    ]),
  );
});

test('the chart tells no readings from readings that nobody knows yet', () => {
  // Undefined means that the readings are still unknown, and null that there are none. Only null
  // may bring up the message.
  const { rerender } = render(
    <ActivitySessionDetailsHeartRateChart heartRateGraphData={undefined} />,
  );
  expect(screen.queryByText(/No heart rate/)).toBeNull();
  rerender(<ActivitySessionDetailsHeartRateChart heartRateGraphData={null} />);
  screen.getByText(/No heart rate/);
});

test('the chart names the highest heart rate, and shows the pauses', () => {
  // The line is broken between x 0 and 900, and the pause from 60 to 800 lies in that gap. The
  // highest point is given apart from the segments.
  const heartRateGraphData = {
    graphData: {
      lineSegments: [{ dataPoints: [{ x: 0, y: 80 }] }, { dataPoints: [{ x: 900, y: 151 }] }],
      domain: { xAxis: { lower: 0, upper: 900 }, yAxis: { lower: 80, upper: 151 } },
    },
    maxDataPoint: { x: 900, y: 151 },
    convertedPauseTimes: [{ pauseStartTime: 60, pauseEndTime: 800 }],
    convertedTotalTime: 1800,
  };
  render(
    <ActivitySessionDetailsHeartRateChart
      heartRateGraphData={heartRateGraphData}
      birthYear={1991}
    />,
  );
  screen.getByRole('img', { name: /Highest: 151 beats per minute/ });
  expect(screen.getAllByTestId('workout-pause')).toHaveLength(1);
});

test('a kind of workout without a text of its own is counted, and gets the general one', () => {
  const { rerender } = render(
    <ActivitySessionDetailsHealthBenefitsCard sessionSubtype="Running" gender="Female" />,
  );
  screen.getByText(/^Running trains/);
  // The count is still empty here, so the single 1 below comes from the golf workout.
  expect(metrics.values('BenefitsCardSessionSubtypeUnknown', 'Count')).toEqual([]);

  rerender(<ActivitySessionDetailsHealthBenefitsCard sessionSubtype="Golf" gender={null} />);
  screen.getByText(/^Moving regularly/);
  expect(metrics.values('BenefitsCardSessionSubtypeUnknown', 'Count')).toEqual([1]);
});
