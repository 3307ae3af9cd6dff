// The layers of a scan chart, the lowest first: bands, axes, line.

import { DateTime } from 'luxon';
import type { ReactElement } from 'react';
import { G, Path } from 'react-native-svg';

import { ChartLine, ChartPoints, HorizontalAxis, useChart, VerticalAxis } from '#ui/charts';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import type { ChartRecord } from './records';

/** The width of the line, and of a point in its place. */
const LINE_WIDTH = 3;
const GRID_WIDTH = 1;
const RADII = { inner: rivuzeSpacing.micro, outer: rivuzeSpacing.small };
/** With more records, only the first and the last date fit. */
const MOST_DATES = 5;

export interface HighlightedRange {
  color: string;
  min: number;
  max: number;
}

interface BandProps {
  range: HighlightedRange;
  /** The left edge, in points of the frame. */
  left: number;
  right: number;
  topRadius: number;
  bottomRadius: number;
}

/** A colored area with its own radii above and below. It ends where the axis does. */
function Band({ range: { min, max, color }, left, right, topRadius, bottomRadius }: BandProps) {
  const { y, domain } = useChart();
  const top = y(Math.min(max, domain.y[1]));
  const bottom = y(Math.max(min, domain.y[0]));
  const height = bottom - top;
  if (!(height > 0)) return null;

  const [t, b] = [topRadius, bottomRadius].map((radius) => Math.min(radius, height / 2));
  const corner = (radius = 0, x: number, down: number) =>
    `a${radius} ${radius} 0 0 1 ${x * radius} ${down * radius}`;
  const path = [
    `M${left} ${top + (t ?? 0)}`,
    corner(t, 1, -1),
    `H${right - (t ?? 0)}`,
    corner(t, 1, 1),
    `V${bottom - (b ?? 0)}`,
    corner(b, -1, 1),
    `H${left + (b ?? 0)}`,
    corner(b, -1, -1),
    'Z',
  ];
  return <Path testID="highlighted-range" d={path.join('')} fill={color} />;
}

function Bands(props: {
  ends: readonly [first: number, last: number];
  paddings: readonly [left: number, right: number];
  ranges: readonly HighlightedRange[];
}) {
  const { ends, paddings, ranges } = props;
  const { x } = useChart();
  return ranges.map((range, index) => (
    <Band
      key={`highlighted-range-${index}`}
      range={range}
      left={x(ends[0]) - paddings[0]}
      right={x(ends[1]) + paddings[1]}
      topRadius={index === ranges.length - 1 ? RADII.outer : RADII.inner}
      bottomRadius={index === 0 ? RADII.outer : RADII.inner}
    />
  ));
}

/**
 * Draws the ranges from the lowest to the highest. The paddings extend them beyond the first and
 * the last x.
 */
export const renderHighlightedRanges = (
  firstX: number,
  lastX: number,
  leftPadding: number,
  rightPadding: number,
  ranges: readonly HighlightedRange[],
): ReactElement => (
  <Bands ends={[firstX, lastX]} paddings={[leftPadding, rightPadding]} ranges={ranges} />
);

/** Draws the records at 1, 2, 3… A single one is a point. */
export function renderLine(records: readonly ChartRecord[]): ReactElement {
  const data = records.map(({ value }, index) => ({ x: index + 1, y: value }));
  return data.length > 1 ? (
    <G testID="data-line">
      <ChartLine data={data} color={rivuzeColorsV2.coreDark} width={LINE_WIDTH} />
    </G>
  ) : (
    <G testID="data-scatter">
      <ChartPoints data={data} color={rivuzeColorsV2.brand700} radius={LINE_WIDTH} />
    </G>
  );
}

function chooseGrid(gridColor: string | undefined, isDashed: boolean) {
  if (isDashed) {
    return { stroke: rivuzeColorsV2.coreDark, strokeDasharray: '2, 2', strokeWidth: 1 };
  }
  return gridColor ? { stroke: gridColor, strokeWidth: GRID_WIDTH } : { strokeOpacity: 0 };
}

/**
 * Draws the value axis. The offset is between the plot and the labels. If it's negative, they are
 * on the right.
 */
export const renderVerticalAxis = (
  tickValues: readonly number[],
  gridColor: string | undefined,
  tickLabel: (value: number) => string,
  horizontalOffset: number,
  isDashed = false,
): ReactElement => (
  <G testID="vertical-axis">
    <VerticalAxis
      tickValues={tickValues}
      tickFormat={tickLabel}
      side={horizontalOffset < 0 ? 'right' : 'left'}
      labelToAxisWidth={Math.abs(horizontalOffset)}
      labelStyle={rivuzeFontsV2.graphSmall}
      grid={chooseGrid(gridColor, isDashed)}
      noGridAt="none"
    />
  </G>
);

type DateFormat = Intl.DateTimeFormatOptions;

/** Chooses between the day and the year, as there is room for only one. */
function chooseDateFormat(dates: readonly DateTime[]): DateFormat {
  const isThisYear = dates.every((date) => date.hasSame(DateTime.now(), 'year'));
  return isThisYear ? { month: 'short', day: 'numeric' } : { month: 'short', year: 'numeric' };
}

export function renderHorizontalAxis(records: readonly ChartRecord[]): ReactElement {
  const dates = records.map(({ date }) => date);
  const format = chooseDateFormat(dates);
  const ticks = dates.map((date, index) => ({
    at: index + 1,
    label: date.toLocaleString(format),
  }));
  const shown =
    ticks.length <= MOST_DATES
      ? ticks
      : ticks.filter((_, index) => index === 0 || index === ticks.length - 1);
  return (
    <G testID="horizontal-axis">
      <HorizontalAxis
        tickValues={shown.map(({ at }) => at)}
        labels={shown.map(({ label }) => label)}
        hasLine={false}
        labelStyle={rivuzeFontsV2.graphSmall}
      />
    </G>
  );
}
