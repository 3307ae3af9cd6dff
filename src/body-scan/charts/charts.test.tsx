/*
 * Tests the charts from the conversion of scans up to what is drawn, which is read back through
 * texts, roles and test IDs. The rendered charts all take their scans from one helper, where value
 * and date both follow from a scan's place, so the expected labels can be worked out by hand. Date
 * labels also depend on the current year, so the clock matters to them.
 */
import { fireEvent, render, screen, within } from '@testing-library/react';
import { OrderedMap } from 'immutable';
import { DateTime } from 'luxon';
import { describe, expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { fetchScale } from '../history';
import { vbcScanCircumferenceDataFactory, vbcScanFactory } from '../store';
import {
  convertScansToDataRecords,
  fetchStats,
  MetricChart,
  MetricType,
  recordCountToDisplayOptions,
  RedRangesChart,
  VbcProgressChart,
} from './index';
import { getAllPixels } from './statistics';

const [five, twentyFive] = recordCountToDisplayOptions;

/** Creates one scan a month, the latest first, with 20 %, 21 %, 22 %… body fat. */
const scans = (count: number) =>
  OrderedMap(
    Array.from({ length: count }, (_, place) => [
      `scan-${place}`,
      vbcScanFactory({
        sessionId: `scan-${place}`,
        scanStartTime: DateTime.fromISO('2025-12-13').minus({ months: place }),
        vbf: 20 + place,
        weightInKg: 70,
        ageInYears: 34,
        gender: 'Male',
        circumferenceData: vbcScanCircumferenceDataFactory({ bmi: 23 }),
      }),
    ]),
  );

describe('the records of a chart', () => {
  test('are those that have the metric, the oldest first', () => {
    // The middle scan loses its 21 %, which leaves 22 from the oldest and 20 from the latest. The
    // helper lists the latest first, so this covers the sorting too.
    const all = scans(3).setIn(['scan-1', 'vbf'], undefined);
    expect(convertScansToDataRecords(all, MetricType.BodyFat)).toMatchObject([
      { value: 22 },
      { value: 20 },
    ]);
    expect(convertScansToDataRecords(all, MetricType.FFMI)).toEqual([]);
  });

  test('are whole pounds for weights', () => {
    // 70 kg is about 154.3 pounds, which rounds to 154.
    expect(convertScansToDataRecords(scans(1), MetricType.Weight)).toMatchObject([{ value: 154 }]);
  });
});

describe('the statistics', () => {
  test('cover each age and sex, and rise from the first percentile to the last', () => {
    const people = (['Female', 'Male'] as const).flatMap((sex) =>
      [18, 35, 49, 50, 85].flatMap((age) =>
        Object.values(MetricType).map((metric) => ({ sex, age, metric })),
      ),
    );
    // Two sexes, five ages and six metrics make 60 cases. Those that fail are collected, so that a
    // failure names them, and an age without statistics counts as one.
    const unsound = people.filter(({ sex, age, metric }) => {
      const one = fetchStats(age, sex, metric);
      if (!one) return true;
      const { p01, avg, stdDev, p99, cutoffMin, cutoffMax } = one;
      return !(p01 < avg - stdDev && avg + stdDev < p99 && cutoffMin < cutoffMax);
    });
    expect(unsound).toEqual([]);
  });

  test('recommend the body fat that the results page calls lean or healthy', () => {
    const scale = fetchScale(35, 'Female');
    // The limits are those of the second and the fourth step of the scale. Without a scale both
    // would be undefined, which doesn't match the numbers, so the test would fail.
    expect(fetchStats(35, 'Female', MetricType.BodyFat)).toMatchObject({
      cutoffMin: scale?.[1]?.lowerLimit,
      cutoffMax: scale?.[3]?.lowerLimit,
    });
  });

  test('lie on a chart in proportion to its height', () => {
    const places = getAllPixels(MetricType.BMI, 'Male', 35, 200);
    expect(places).toMatchObject({ p01Pix: 20, p99Pix: 180 });
    // The tenth and nine tenths of 200 are 20 and 180, so 160 lie between the percentiles. The
    // mean is 10.4 / 28.1 of the way up, at about 79.2. The figures repeat a row of the table for
    // men and have to change with it.
    expect(places?.avgPix).toBeCloseTo(20 + (160 * (29.3 - 18.9)) / (47 - 18.9));
    expect(getAllPixels(MetricType.BMI, 'Male', 17, 200)).toBeUndefined();
  });
});

describe('the progress chart', () => {
  const draw = (count: number, recordCount = five, metric: MetricType = MetricType.BodyFat) => {
    const choose = vi.fn<(metric: MetricType) => void>();
    render(
      <VbcProgressChart
        vbcScans={scans(count)}
        chartTypeOption={metric}
        onChartTypePress={choose}
        recordCountToDisplayOption={recordCount}
        windowWidth={375}
        hasVbfScan={count > 0}
        showWhrBmiChart
        isProgressChart
      />,
    );
    return choose;
  };
  const dates = () =>
    within(screen.getByTestId('horizontal-axis'))
      .getAllByText(/\w/)
      .map(({ textContent }) => textContent);

  test('shows the latest scans, with each date as long as there is room', () => {
    // Of seven scans the latest five remain, from 24 % in August to 20 % in December. Five is also
    // the highest number of records at which each one keeps its date.
    draw(7);
    expect(screen.getByRole('img', { name: 'Body fat from 24% to 20%' })).toBeTruthy();
    expect(dates()).toEqual(['Aug 13', 'Sep 13', 'Oct 13', 'Nov 13', 'Dec 13']);
    expect(screen.getByTestId('data-line')).toBeTruthy();
  });

  test('names only the first and the last date of many, and the year if there are two', () => {
    // Thirteen records are too many for a date each. The oldest is a year before the latest, so
    // not all are in the current year, and the label gives up the day for the year.
    draw(13, twentyFive);
    expect(dates()).toEqual(['Dec 2024', 'Dec 2025']);
  });

  test('names the year of scans that are all of last year', () => {
    // The format compares the dates with today, not with each other. Both scans are in 2025, so
    // only a clock in 2026 brings out the year.
    simulatedPhone.clock.set('2026-01-05T12:00');
    draw(2);
    expect(dates()).toEqual(['Nov 2025', 'Dec 2025']);
  });

  test('draws a single scan as a point', () => {
    draw(1, five, MetricType.Weight);
    expect(screen.getByRole('img', { name: 'Weight: 154 lb' })).toBeTruthy();
    expect(screen.getByTestId('data-scatter')).toBeTruthy();
    expect(screen.queryByTestId('data-line')).toBeNull();
  });

  test('says what will be there, and lets the person choose another metric', () => {
    const choose = draw(0);
    expect(screen.getByText('Your results will show here.')).toBeTruthy();
    // Without scans the helper says that there is none by the camera, which removes this tab
    // alone. The one for the body mass index needs only showWhrBmiChart.
    expect(screen.queryByRole('tab', { name: 'Waist-to-hip ratio' })).toBeNull();
    fireEvent.click(screen.getByRole('tab', { name: 'Body mass index' }));
    expect(choose).toHaveBeenCalledWith(MetricType.BMI);
  });
});

// The first chart marks both bounds, the second only the lower one. At 15 there are no statistics,
// so the second falls back to the first, which then has neither marks nor a band.
test.each([
  [MetricChart, 34, ['18.5', '25']],
  [RedRangesChart, 34, ['18.5']],
  // Nobody knows what is recommended at this age.
  [MetricChart, 15, []],
  [RedRangesChart, 15, []],
])('the chart of a metric marks what is recommended: %o at %i', (Chart, ageInYears, marks) => {
  render(
    <Chart
      scans={scans(3)}
      gender="Male"
      ageInYears={ageInYears}
      metricType={MetricType.BMI}
      recordCount={five}
      chartWidth={375}
    />,
  );
  // The axis with the ticks is drawn first and the one with the marks second. The second is there
  // even without marks, so the position holds in each case.
  const [, dashed] = screen.getAllByTestId('vertical-axis');
  expect([...(dashed?.querySelectorAll('text') ?? [])].map((one) => one.textContent)).toEqual(
    marks,
  );
  expect(screen.queryAllByTestId('highlighted-range')).toHaveLength(marks.length > 0 ? 1 : 0);
});

test('the axis of muscle mass has round steps', () => {
  render(
    <RedRangesChart
      scans={scans(3)}
      gender="Male"
      ageInYears={34}
      metricType={MetricType.BMI}
      recordCount={five}
      chartWidth={375}
    />,
  );
  const [axis] = screen.getAllByTestId('vertical-axis');
  // These labels have no unit, so they can be read as numbers. A percent sign would give NaN,
  // which isn't an integer either.
  const steps = [...(axis?.querySelectorAll('text') ?? [])].map((one) => Number(one.textContent));
  expect(steps).toHaveLength(3);
  expect(steps.every(Number.isInteger)).toBe(true);
});

test('the axis of body fat has round steps, though the recommended range has none', () => {
  render(
    <VbcProgressChart
      vbcScans={scans(11)}
      chartTypeOption={MetricType.BodyFat}
      onChartTypePress={() => {}}
      recordCountToDisplayOption={twentyFive}
      windowWidth={375}
      hasVbfScan
    />,
  );
  // The eleven values run from 20 to 30 %, and the recommended range has to fit as well, which
  // takes steps of 20. This chart passes no marks, so the ticks are the only labels with a percent
  // sign.
  const steps = screen.getAllByText(/%/).map(({ textContent }) => textContent);
  expect(steps).toEqual(['0%', '20%', '40%']);
});
