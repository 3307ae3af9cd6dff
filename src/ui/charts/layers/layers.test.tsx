/*
 * Tests the chart layers by rendering them, mostly in a frame, and reading the attributes of the
 * SVG elements they produce. The expected numbers are thus positions in points, with y growing
 * downward from the top of the frame. Most cases fix the domain of the frame, so that a position
 * follows from a value by simple proportion. Legends and titles are checked by their text instead.
 */
import { render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';

import {
  ChartBars,
  ChartLine,
  ChartPie,
  ChartPoints,
  ChartTitle,
  renderHighlightRanges,
  renderLegendForHighlightRanges,
  renderLegendForTargetLine,
  renderTargetLine,
  RivuzeChartFrame,
  stackBars,
} from '#ui/charts';

import { readAll, readLabels, renderInFrame } from '../charts.fixtures';

/**
 * The index becomes x, so `pointsOf(0, 50)` gives the points (0, 0) and (1, 50).
 */
const pointsOf = (...values: (number | null)[]) => values.map((y, x) => ({ x, y }));

/** The top and the bottom of each bar with square corners. */
const readBars = () =>
  readAll('chart-bar', 'd').map((path) => /^M\S+ ([\d.]+).*V([\d.]+)/.exec(`${path}`)?.slice(1));

test('a frame makes room for its layers as they come and go', () => {
  const chart = (target?: number) => (
    <RivuzeChartFrame width={300} height={100} padding={0}>
      <ChartPoints data={pointsOf(0, 50)} color="red" />
      {renderTargetLine({ value: target })}
    </RivuzeChartFrame>
  );
  // The target stretches the axis to 200, so 50 lies a quarter of the way up: 100 - 25 = 75.
  const { rerender } = render(chart(200));
  expect(readAll('chart-point', 'cy')).toEqual(['100', '75']);

  // Once the target is gone, its extent must go too. The axis then ends at 50, and the same point
  // moves to the top.
  rerender(chart());
  expect(readAll('chart-point', 'cy')).toEqual(['100', '0']);
});

test.each([
  [pointsOf(0, 10, null, 5), 'M0,100L100,0M300,50Z'],
  [pointsOf(7), 'M150,100Z'],
  [pointsOf(null, Number.NaN), undefined],
])('a line through %j', (data, path) => {
  // This reversed infinite domain adds no limit of its own, so the data alone sets the axis. With
  // values from 0 to 10, the lone 5 lands at 50.
  renderInFrame(<ChartLine data={data} color="red" />, { domain: { y: [Infinity, -Infinity] } });

  expect(readAll('chart-line', 'd')[0]).toBe(path);
});

test('bars stand on each other, hang below zero, and end where the axis ends', () => {
  const series = stackBars([pointsOf(20, null, -20), pointsOf(30, 500, 0)]);
  renderInFrame(
    series.map((data, index) => <ChartBars key={index} data={data} color="red" />),
    { domain: { y: [-100, 100] } },
  );

  // Zero is at 50, and each point of height is worth 2. At x 0, the second series goes from 20 to
  // 50, which is 40 to 25. At x 1, 500 is cut to 100 and starts at 0, because null adds no height.
  // The last value, 0, yields no path.
  expect(readBars()).toEqual([
    ['40', '50'],
    ['50', '60'],
    ['25', '40'],
    ['0', '50'],
  ]);
});

test('a pie keeps the order of its slices, and leaves out what has no share', () => {
  const slices = [1, 0, 3, Number.NaN].map((value, index) => ({ value, color: `#00000${index}` }));
  renderInFrame(<ChartPie data={slices} />);

  expect(readAll('chart-slice', 'fill')).toEqual(['#000000', '#000002']);
});

test('a band is cut to the axis, and reaches over the inset', () => {
  const ranges = [
    { min: 75, max: 500, color: 'green' },
    { min: 200, max: 300, color: 'red' },
  ];
  renderInFrame(renderHighlightRanges(1, 7, 0, 100, 20, ranges), {
    domain: { x: [1, 7], y: [0, 100] },
    domainPadding: 20,
  });

  // The inset of 20 on both sides makes the band 300 wide, and 75 to 100 is the top quarter. Both
  // limits of the second range are cut to 100, so it has no height and isn't drawn.
  const measures = ['x', 'y', 'width', 'height'].flatMap((name) => readAll('chart-band', name));
  expect(measures).toEqual(['0', '0', '300', '25']);
});

test('the legends of a frame share one row, and one outside a frame stands by itself', () => {
  const target = { value: 150, color: 'green', legendName: 'Goal', format: () => 'avg' };
  renderInFrame(
    <>
      {renderLegendForHighlightRanges([{ color: 'red', name: 'Usual' }, { color: 'blue' }])}
      {renderTargetLine(target)}
      {renderLegendForTargetLine(target)}
      {renderLegendForTargetLine({ value: 1 })}
    </>,
  );
  render(renderLegendForHighlightRanges([{ color: 'red', name: 'Awake' }]));

  // The range without a name and the target without a `legendName` add nothing to the row.
  expect(readLabels()).toBe('avg');
  expect(screen.getByText('Goal').parentElement?.parentElement?.textContent).toBe('UsualGoal');
  screen.getByText('Awake');
});

// "onlyFirst" changes the text itself, even lowering "REM", while "eachWord" leaves the heading's
// name as it was passed.
test.each([
  ['onlyFirst', 'Your rem sleep'],
  ['eachWord', 'your REM sleep'],
] as const)('a title with capitals "%s"', (capitals, name) => {
  render(<ChartTitle title="your REM sleep" capitals={capitals} />);

  screen.getByRole('heading', { name });
});
