import { render, screen } from '@testing-library/react';
import type { ReactNode } from 'react';
import { expect, test } from 'vitest';

import type { TimeGraphProps } from '#biometrics/graph-data';
import { BiometricGraph, renderBiometricLine, renderHighlightPoint } from '#biometrics/graphs';
import { createTimeWindow } from '#platform/relative-time';
import { ONE_HOUR_MS, range } from '#platform/utilities';
import { RivuzeChartFrame } from '#ui/charts';

import { pointsOf, readAll, readLabels } from '../graphs.fixtures';

const WEEK = 'M T W T F S S';

function draw(props: Partial<TimeGraphProps>) {
  return render(
    <BiometricGraph graphType="line" timeWindow={createTimeWindow('W')} data={null} {...props} />,
  );
}

/** Draws a layer in a frame in which an x lies at 100 + x. */
function drawInFrame(layer: ReactNode) {
  render(
    <RivuzeChartFrame width={400} height={200} padding={0} domain={{ x: [-100, 300], y: [0, 200] }}>
      {layer}
    </RivuzeChartFrame>,
  );
}

test('a week has a bar for each value, in its own colour or the common one', () => {
  draw({
    graphType: 'bar',
    title: 'STEPS Today',
    data: pointsOf(4000, null, 12_345),
    dataColor: 'red',
    pointDataColor: ({ x }) => (x === 3 ? 'blue' : undefined),
  });

  expect(readAll('chart-bar', 'fill')).toEqual(['red', 'blue']);
  expect(screen.getByRole('heading').textContent).toBe('Steps today');
  screen.getByRole('img', { name: 'STEPS Today. Monday: 4,000. Wednesday: 12,345' });
});

test.each<[Partial<TimeGraphProps>, string]>([
  [{}, '0 50 100'],
  [{ data: pointsOf(null, null) }, '0 50 100'],
  [{ data: pointsOf(0) }, '0 1 2'],
  [{ data: pointsOf(12_345) }, '0 7,500 15,000'],
  [{ data: pointsOf(9520), verticalAxisInterval: 100 }, '0 5,000 10,000'],
  [{ data: pointsOf(56, 62), anchorAtZero: false }, '55 60 65'],
  [{ data: pointsOf(18), verticalAxisType: 'percentage', verticalAxisInterval: 5 }, '0% 10% 20%'],
  [{ data: pointsOf(7.5 * ONE_HOUR_MS), verticalAxisType: 'time_milliseconds' }, '0 4h 8h'],
  [{ data: pointsOf(16.1 * ONE_HOUR_MS), verticalAxisType: 'time_milliseconds' }, '0 10h 20h'],
  [{ defaultAxisRange: { emptyVerticalAxisRange: [40, 80] }, anchorAtZero: false }, '40 60 80'],
  [{ data: pointsOf(60), highlightPoint: { x: 2, y: 190 } }, '0 100 200'],
])('the vertical axis of %j reads %s', (props, ticks) => {
  const { container } = draw(props);

  expect(readLabels()).toBe(`${WEEK} ${ticks}`);
  expect(container.innerHTML).not.toMatch(/NaN|Infinity/);
});

const day = createTimeWindow('D');
const month = createTimeWindow('M');
const steps = range(0, 24).map((x) => ({ x, y: x === 14 ? 1448 : x }));

test.each<[Partial<TimeGraphProps>, string]>([
  [{ data: steps, timeWindow: day }, '24 values from 0 to 1,448. Highest: 2:00 PM'],
  [
    { data: steps, timeWindow: day, dayBreakdown: '5m', highlightPoint: { x: 30, y: 2000 } },
    '25 values from 0 to 2,000. Highest: 2:30 AM',
  ],
  [
    { data: steps, timeWindow: month, monthBreakdown: 'D' },
    '24 values from 0 to 1,448. Highest: June 14',
  ],
  [
    { data: steps, timeWindow: 'customTimeSpan' },
    '24 values from 0 to 1,448. Highest: after 14 minutes',
  ],
  [{ data: steps.map(({ x }) => ({ x, y: 5 })), timeWindow: day }, '24 values of 5'],
  [{ data: pointsOf(null, 7), timeWindow: month }, 'Jun 2 – 8: 7'],
  [{ data: pointsOf(7, null, 9), timeWindow: createTimeWindow('Y') }, 'January: 7. March: 9'],
  [{ data: pointsOf(null) }, 'no data'],
])('a graph says when: %#', (props, spoken) => {
  draw(props);
  expect(screen.getByRole('img').getAttribute('aria-label')?.replaceAll(/\s/g, ' ')).toMatch(
    new RegExp(`^Graph[:.] ${spoken}$`),
  );
});

test('a day in steps of 30 seconds is one element, which breaks off at a gap', () => {
  const data = range(0, 2880).map((x) => ({ x, y: x === 1000 ? null : 60 }));
  const { container } = draw({ data, timeWindow: '30SecondsCustomTimeSpan' });

  expect(readAll('chart-line', 'd').map((path) => path?.match(/M/g)?.length)).toEqual([2]);
  expect(container.querySelectorAll('svg *').length).toBeLessThan(50);
  expect(readLabels()).toContain('23h59m');
});

test('the highest value joins the line at its own time, under its label', () => {
  draw({
    data: pointsOf(60, 70, 80),
    highlightPoint: { x: 1.5, y: 172 },
    additionalSetting: ['InsertMaxInTheLine', 'ShowHighlightPointLabel'],
  });

  const [path] = readAll('chart-line', 'd');
  const places = path?.match(/[\d.]+(?=,)/g)?.map(Number) ?? [];
  expect(places).toHaveLength(4);
  expect(places).toEqual([...places].sort((a, b) => a - b));
  expect(readLabels()).toContain('172bpm');
});

test.each([
  [['RenderBaseLine'] as const, '0 50 100 73'],
  [[], '0 50 100'],
])('baselines with the settings %j', (additionalSetting, labels) => {
  draw({
    additionalSetting,
    additionalSettingBaseLine: { type: 'RenderBaseLine', baseLineValues: [0, 72.6, null] },
  });
  expect(readLabels()).toBe(`${WEEK} ${labels}`);
});

test('the vertical axis reaches down to a baseline', () => {
  draw({
    data: pointsOf(80, 90),
    anchorAtZero: false,
    additionalSetting: ['RenderBaseLine'],
    additionalSettingBaseLine: { type: 'RenderBaseLine', baseLineValues: [72.6] },
  });
  expect(readLabels()).toBe(`${WEEK} 70 80 90 73`);
});

test('colours change in hard steps', () => {
  const { container } = draw({
    data: pointsOf(1, 2),
    multipleColorStops: [
      { stopPercentage: 10, color: 'red', stopOpacity: 100 },
      { stopPercentage: 50, color: 'blue', stopOpacity: 40 },
    ],
  });

  const stops = Array.from(container.querySelectorAll('#multipleColor stop'), (stop) =>
    ['offset', 'stop-color', 'stop-opacity'].map((name) => stop.getAttribute(name)).join(' '),
  );
  expect(stops).toEqual(['10% red 100%', '50% red 100%', '50% blue 40%']);
  expect(readAll('chart-line', 'stroke')).toEqual(['url(#multipleColor)']);
});

test('a temperature far from the base widens the axis on both sides', () => {
  const data = pointsOf(1, -5.4);
  render(<BiometricGraph graphType="temperature" timeWindow={createTimeWindow('W')} data={data} />);
  expect(readLabels()).toBe(`${WEEK} -6° 0° +6°`);
});

test.each([
  [pointsOf(50), ['M101,150L101,150']],
  [pointsOf(null, null), []],
])('the segment %j is drawn as %j', (dataPoints, paths) => {
  drawInFrame(renderBiometricLine({ dataPoints, color: 'red' }));
  expect(readAll('chart-line', 'd')).toEqual(paths);
});

test.each([
  { upper: 602, x: 45, shift: -15 },
  { upper: 602, x: 70, shift: 0 },
  { upper: 50, x: 8, shift: 22 },
  { upper: 50, x: 9, shift: 0 },
  { upper: 602, x: 300, shift: -30 },
])('on a line to $upper, the label at $x moves by $shift', ({ upper, x, shift }) => {
  const bounds = { lower: 0, upper };
  const line = { lineSegments: [], domain: { xAxis: bounds, yAxis: bounds } };
  drawInFrame(renderHighlightPoint(360, { x, y: 72 }, ['ShowHighlightPointLabel'], line));

  const middle = Number(readAll('graph-flyout', 'x')[0]) + 30;
  expect(middle).toBeCloseTo(100 + x + shift);
});
