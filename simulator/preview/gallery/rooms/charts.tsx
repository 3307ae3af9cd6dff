/*
 * Draws the gallery's chart samples from fixed numbers and sine waves. Graph is the common frame:
 * it takes a time axis and three vertical ticks, works out the paddings, and places ranges, axes,
 * the caller's bars or lines and the target in that order. Points goes round it and uses the
 * ready-made bar graph of a time window. Values reach the charts as x and y pairs made by
 * pointsOf, and x has to match the positions of the time axis in use.
 */
import { DateTime } from 'luxon';
import type { ReactNode } from 'react';

import { createTimeWindow } from '#platform/relative-time';
import { ONE_HOUR_MS, range } from '#platform/utilities';
import * as charts from '#ui/charts';
import { rivuzeColorsV2 as colors, rivuzeSpacing, subjectColors } from '#ui/tokens';

import { Example, Section } from '../parts';

const { ChartBars, ChartLine, ChartPie, ChartPoints, ChartTitle, RivuzeChartFrame } = charts;

const INSET = 20;
const LEGEND_HEIGHT = 42;
const ZONES = ['Europe/Berlin', 'America/Los_Angeles', 'Pacific/Auckland'];

/**
 * Numbers the values from first, so [62, 60] becomes x 1 and 2. A null stays in the list as a
 * point without a y, which keeps the later values at their own x.
 */
const pointsOf = (values: (number | null)[], first = 1) =>
  values.map((y, index) => ({ x: first + index, y }));
/**
 * Both factors lie between -1 and 1, so a value is never further from middle than swing. With 130
 * and 30 the curve starts at 130 and stays within 100 to 160, inside that chart's ticks of 80 to
 * 180.
 */
const wave = (length: number, middle: number, swing: number) =>
  range(0, length).map((x) => middle + swing * Math.sin(x / 3) * Math.cos(x / 7));

interface GraphProps {
  time: charts.AxisInfo;
  /**
   * Bottom, middle and top, in rising order: the first and last are also used as the vertical
   * bounds of the highlighted ranges.
   */
  ticks: [number, number, number];
  type?: charts.VerticalAxisType;
  target?: charts.TargetLine;
  ranges?: charts.HighlightRange[];
  children?: ReactNode;
}

function Graph({ time, ticks, type, target, ranges, children }: GraphProps) {
  const baseHorizontalMargin = rivuzeSpacing.outsideGutter;
  const vertical = charts.createVerticalAxisWithInfo(ticks, type, { baseHorizontalMargin });
  // Ranges bring a legend, which needs room above the plot. The same amount is added to the
  // height, 192 in all with a legend, so the plot itself does not shrink.
  const top = ranges ? LEGEND_HEIGHT : rivuzeSpacing.small;
  const left = vertical.recommendedLeftWidth;
  // With a target, the right side is made as wide as the left instead of the axis's own
  // recommendation.
  const right = target ? left : vertical.recommendedRightWidth;

  return (
    <RivuzeChartFrame
      height={150 + top}
      padding={{ top, right, bottom: rivuzeSpacing.xl, left }}
      domainPadding={INSET}
    >
      {charts.renderHighlightRanges(time.min, time.max, ticks[0], ticks[2], INSET, ranges)}
      {charts.renderLegendForHighlightRanges(ranges)}
      {time.axis}
      {vertical.axisComponent}
      {children}
      {charts.renderTargetLine(target)}
      {charts.renderLegendForTargetLine(target)}
    </RivuzeChartFrame>
  );
}

/**
 * Gets the start of the window in the given zone and takes the ticks from that start, so the bars
 * and the axis rest on the same instants.
 */
function Points({ granularity, zone }: { granularity: 'M' | 'Y'; zone: string }) {
  const { startTime } = createTimeWindow({ granularity, timeZone: zone });
  // Twelve values, enough for the months of a year. The sixth is null on purpose of the data, and
  // a tick beyond the twelfth gets null as well.
  const values = [118, 164, 131, 172, 96, null, 150, 88, 140, 181, 122, 60];
  const data = charts
    .getTimeAxisTicks(granularity, startTime)
    .map((tick, index) => ({ startTime: tick, value: values[index] ?? null }));

  return (
    <charts.RivuzeTimeWindowBarGraph
      {...{ granularity, startTime, data }}
      barColor={subjectColors.activity}
      target={{ value: 150, barColorOver: colors.brand600 }}
      verticalAxis={() => charts.createVerticalAxisWithInfo([0, 100, 200]).axisComponent}
    />
  );
}

function Intensities() {
  // One colour for each row of the stack, matched by index, so the two lists must stay equally
  // long.
  const levels = [colors.tropical300, colors.tropical400, colors.tropical600];
  // Each row is one level and each column one day. The highest column is the third, 10 + 12 + 14 =
  // 36, which stays below the top tick of 40.
  const stack = charts.stackBars(
    [
      [12, 6, 10, 8, 9],
      [8, 8, 12, 4, 11],
      [4, 0, 14, 0, 6],
    ].map((values) => pointsOf(values)),
  );

  const week = createTimeWindow('W');
  // The axis comes after the spread so that it replaces the one createTimeAxisInfo supplies.
  const time = { ...charts.createTimeAxisInfo(week), axis: charts.renderTimeAxis(week) };

  return (
    <Graph time={time} ticks={[-40, 0, 40]}>
      <ChartBars
        data={pointsOf([-12, -9, -14, -6, -10])}
        color={colors.core400}
        cornerRadius={2}
        barRatio={0.5}
      />
      {levels.map((color, level) => (
        <ChartBars
          key={color}
          data={stack[level] ?? []}
          color={color}
          cornerRadius={2}
          barRatio={0.5}
          outlineColor={colors.coreWhite}
        />
      ))}
    </Graph>
  );
}

export default function Charts() {
  const week = charts.createTimeAxisInfo(createTimeWindow('W'));
  // A date one week back selects the week before, for the line with seven days of values.
  const lastWeek = charts.createTimeAxisInfo(
    createTimeWindow('W', DateTime.now().minus({ weeks: 1 })),
  );
  // The null at x 4 is the gap in the line. The last point, x 7 with 58, is drawn a second time
  // with a larger radius.
  const resting = pointsOf([62, 60, 61, null, 59, 57, 58]);
  // Starts at 0, because x stands for minutes here: 48 values run from 0 to 47, and the same x
  // values build the axis.
  const workout = pointsOf(wave(48, 130, 30), 0);

  return (
    <>
      <Section title="Weeks and months" note="The dates are the same in every zone.">
        {ZONES.map((zone) => (
          <Example key={zone} label={zone} fullWidth>
            <Points granularity="M" zone={zone} />
          </Example>
        ))}
        <Example label="A year" fullWidth>
          <Points granularity="Y" zone="Pacific/Auckland" />
        </Example>
      </Section>

      <Section title="Bars">
        <Example label="Stacked, with a title" fullWidth>
          <ChartTitle title="POINTS EACH DAY" />
          <Intensities />
        </Example>
        <Example label="A day by the hour" fullWidth>
          <Graph time={charts.createTimeAxisInfo(createTimeWindow('D'))} ticks={[0, 1000, 2000]}>
            <ChartBars
              data={pointsOf(wave(16, 900, 800), 6)}
              color={subjectColors.activity}
              cornerRadius={2}
            />
          </Graph>
        </Example>
        <Example label="A month by the day, with a range and its average" fullWidth>
          <Graph
            time={charts.createTimeAxisInfo(createTimeWindow('M'), 'D')}
            ticks={[0, 15, 30]}
            type="percentage"
            ranges={[
              {
                min: 20,
                max: 25,
                color: colors.brand400,
                opacity: 0.3,
                highlightZone: 'dashed',
                name: 'Usual: 20-25%',
              },
            ]}
            target={{ value: 18, gridStyle: 'dashed-line', legendName: 'Average' }}
          >
            <ChartBars data={pointsOf(wave(30, 18, 8))} color={colors.space300} cornerRadius={2} />
          </Graph>
        </Example>
        <Example label="One value, labelled" fullWidth>
          <Graph
            time={week}
            ticks={[0, 5 * ONE_HOUR_MS, 10 * ONE_HOUR_MS]}
            type="time_milliseconds"
          >
            <ChartBars
              data={pointsOf([7.2 * ONE_HOUR_MS], 5)}
              color={subjectColors.sleep}
              cornerRadius={4}
              formatLabel={({ y }) => charts.formatGraphShortDuration(y)}
            />
          </Graph>
        </Example>
        <Example label="No values" fullWidth>
          <Graph time={week} ticks={charts.getSpacedVerticalTickValuesForDataRange([], 10)} />
        </Example>
      </Section>

      <Section title="Lines and pies">
        <Example label="With a gap" fullWidth>
          <Graph time={lastWeek} ticks={[50, 60, 70]}>
            <ChartLine data={resting} color={subjectColors.heart} />
            <ChartPoints data={resting} color={subjectColors.heart} hollow />
            <ChartPoints data={resting.slice(-1)} color={subjectColors.heart} radius={6} />
          </Graph>
        </Example>
        <Example label="A workout" fullWidth>
          <Graph
            time={charts.createCustomTimeSpanAxisWithInfo(
              { type: 'minutes', minutes: workout.map(({ x }) => x) },
              true,
            )}
            ticks={[80, 130, 180]}
          >
            <ChartLine data={workout} color={subjectColors.heart} smooth />
          </Graph>
        </Example>
        <Example label="Shares">
          <RivuzeChartFrame width={96} height={96} padding={0}>
            <ChartPie
              data={[
                { value: 45, color: colors.desert800 },
                { value: 30, color: colors.desert400 },
                { value: 25, color: colors.desert200 },
              ]}
            />
          </RivuzeChartFrame>
        </Example>
      </Section>
    </>
  );
}
