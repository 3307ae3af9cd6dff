/*
 * Draws a bar chart of one time window, with an optional target line and a spoken summary. The
 * window's ticks come first and the data is matched to them, so the axis is complete even if
 * entries are missing. The matched bars then feed both the drawing and the summary, which
 * therefore agree on what is shown.
 */
import { DateTime } from 'luxon';
import type { ReactNode } from 'react';

import type { TimeWindow } from '#platform/relative-time';
import { filterMap } from '#platform/utilities';
import { useSafeWindowDimensions } from '#ui/base';
import { platformLocalization } from '#ui/strings';
import { fontsV2, rivuzeColors, rivuzeSpacing } from '#ui/tokens';

import { getTimeAxisTicks } from './axes/periodTicks';
import { renderRivuzeTimeWindowAxis } from './axes/timeAxis';
import { RivuzeChartFrame } from './frame/RivuzeChartFrame';
import { ChartBars } from './layers/ChartBars';
import { type ChartPoint, hasValue } from './layers/ChartPoint';
import { formatPlainTick, VerticalAxis } from './layers/VerticalAxis';
import { getString } from './strings';

interface RivuzeTimeWindowBarGraphProps extends Pick<TimeWindow, 'granularity' | 'startTime'> {
  /**
   * The data. Only entries whose `startTime` is one of the texts of `getTimeAxisTicks` are shown.
   */
  data: readonly { startTime: string; value: number | null }[];
  barColor: string;
  target?: { value: number; barColorOver: string };
  /** Gets a bar's color. If there is a target, this replaces the two default colors. */
  valueToBarColor?: (value: number) => string;
  /**
   * Called inside the chart frame, before the target and the bars.
   */
  verticalAxis?: () => ReactNode;
}

const HEIGHT = 220;
const PADDING = { top: rivuzeSpacing.base, right: 45, bottom: 50, left: 45 };
const DOMAIN_PADDING = 30;
/**
 * The bar's share of its slot; the remaining tenth is the gap between neighbours.
 */
const BAR_RATIO = 0.9;
const TARGET_LABEL = { color: rivuzeColors.brand600, fontFamily: fontsV2.orlen.regular };
const TARGET_LINE = { stroke: rivuzeColors.brand600, strokeDasharray: '3' };

/**
 * Without a target, or without a value, a bar has the plain color. With a target of 150, 149 stays
 * plain and 150 already gets `barColorOver`, unless `valueToBarColor` decides instead.
 */
function colorBar({ y }: ChartPoint, props: RivuzeTimeWindowBarGraphProps) {
  const { barColor, target, valueToBarColor } = props;
  if (y === null || !target) return barColor;
  if (valueToBarColor) return valueToBarColor(y);
  return y < target.value ? barColor : target.barColorOver;
}

function describe(bars: (ChartPoint & { tick: string })[], props: RivuzeTimeWindowBarGraphProps) {
  const { granularity, startTime, target } = props;
  const spoken = bars.filter(hasValue).map(({ tick, y }) => {
    // A tick is written in UTC and must be read in the window's zone to name the right day:
    // 2023-12-31T11:00Z is January 1 in Auckland.
    const start = DateTime.fromISO(tick, { zone: startTime.zone });
    const period = start.toFormat(granularity === 'Y' ? 'LLLL' : 'LLLL d');
    return getString('spoken_bar', { period, value: formatPlainTick(y) });
  });

  // This comes before the target is added, so a chart without values says that it has no data and
  // doesn't mention the target.
  if (spoken.length === 0) {
    return platformLocalization.getString('rivuze_null_data_value_accessibility_label');
  }
  if (target) spoken.push(getString('spoken_target', { value: formatPlainTick(target.value) }));
  return spoken.join('. ');
}

/**
 * A chart with a bar for each week of a month or each month of a year. It is as wide as the window.
 */
export function RivuzeTimeWindowBarGraph(props: RivuzeTimeWindowBarGraphProps) {
  const { granularity, startTime, data, target, verticalAxis } = props;
  const { width } = useSafeWindowDimensions();

  const ticks = getTimeAxisTicks(granularity, startTime);
  // `x` counts ticks, not bars. If the first week has no entry, the second still stands at 2,
  // under its own label.
  const bars = filterMap(ticks, (tick, index) => {
    // The texts are compared, not the moments: the same instant written with another offset finds
    // no tick.
    const datum = data.find((candidate) => candidate.startTime === tick);
    return datum && { tick, x: index + 1, y: datum.value };
  });
  // What is left for the bars once both kinds of padding are taken off. A window 390 wide leaves
  // 390 - 60 - 90 = 240, so with five weeks a bar is 240 * 0.9 / 5 = 43.2 wide.
  const roomForBars = width - 2 * DOMAIN_PADDING - PADDING.left - PADDING.right;

  return (
    <RivuzeChartFrame
      testID="time-window-bar-graph"
      accessibilityLabel={describe(bars, props)}
      height={HEIGHT}
      padding={PADDING}
      domainPadding={DOMAIN_PADDING}
      ignoresTouches
    >
      {renderRivuzeTimeWindowAxis(props)}
      {verticalAxis?.()}
      {target && (
        <VerticalAxis
          side="right"
          tickValues={[target.value]}
          labelStyle={TARGET_LABEL}
          grid={TARGET_LINE}
          noGridAt="none"
        />
      )}
      <ChartBars
        data={bars}
        color={(bar) => colorBar(bar, props)}
        barWidth={(roomForBars * BAR_RATIO) / ticks.length}
        cornerRadius={4}
      />
    </RivuzeChartFrame>
  );
}
