import type { GraphPoint, TimeGraphProps } from '#biometrics/graph-data';
import { ONE_MINUTE_MS } from '#platform/utilities';
import {
  type AxisInfo,
  createCustomTimeSpanAxisWithInfo,
  createTimeAxisInfo,
  createVerticalAxisWithInfo,
  getSpacedVerticalTickValuesForDataRange,
  nameTime,
} from '#ui/charts';
import { isFigure } from '#ui/numbers';
import { rivuzeSpacing } from '#ui/tokens';

import { createDurationInHoursAndMinutesAccessibilityLabel } from '../createDurationInHoursAndMinutesAccessibilityLabel';
import { getString } from '../strings';
import { chooseInterval } from './chooseInterval';
import { FLYOUT_ROOM } from './HighlightPoint';
import { BOTTOM_INSET, getTopInset, LEGEND_HEIGHT, PERIOD_GRAPH_HEIGHT } from './measures';
import { valuesOf } from './valuesOf';

const SPAN_TYPES = {
  customTimeSpan: 'minutes',
  '30SecondsCustomTimeSpan': 'thirtySeconds',
} as const;

function createTimeAxis(props: TimeGraphProps): AxisInfo {
  const { timeWindow, monthBreakdown, dayBreakdown, timeFormatAdjustment } = props;
  if (typeof timeWindow !== 'string') {
    return createTimeAxisInfo(timeWindow, monthBreakdown, dayBreakdown, timeFormatAdjustment);
  }

  const type = SPAN_TYPES[timeWindow];
  const xValues = props.data?.map(({ x }) => x) ?? props.defaultAxisRange?.emptyTimeAxisRange ?? [];
  return createCustomTimeSpanAxisWithInfo({ type, [type]: xValues }, props.showTickMarksOnTimeAxis);
}

/** Says in words what a point's x stands for. */
function nameTimeOf(x: number, props: TimeGraphProps): string {
  const { timeWindow, monthBreakdown, dayBreakdown, timeFormatAdjustment } = props;
  if (typeof timeWindow !== 'string') {
    return nameTime(x, timeWindow, monthBreakdown, dayBreakdown, timeFormatAdjustment);
  }

  const elapsed = x * (timeWindow === 'customTimeSpan' ? ONE_MINUTE_MS : ONE_MINUTE_MS / 2);
  const duration = createDurationInHoursAndMinutesAccessibilityLabel(elapsed);
  return getString('spoken_elapsed', { duration });
}

/** Inserts the point at its place in time, so that the line doesn't run back to it. */
function insertPoint(points: readonly GraphPoint[], point: GraphPoint) {
  return [
    ...points.filter(({ x }) => x < point.x),
    point,
    ...points.filter(({ x }) => x > point.x),
  ];
}

function getBaseLineValues({ additionalSetting, additionalSettingBaseLine }: TimeGraphProps) {
  if (!additionalSetting?.includes('RenderBaseLine')) return [];
  return (additionalSettingBaseLine?.baseLineValues ?? [])
    .filter(isFigure)
    .filter((value) => value !== 0)
    .map(Math.round);
}

/** Calculates where the parts of a bar or line graph lie. */
export function layOutTimeGraph(props: TimeGraphProps) {
  const { title, targetLine, highlightRanges, additionalSetting: settings = [] } = props;
  const data = props.data ?? [];
  const highlight = props.data && props.highlightPoint?.y ? props.highlightPoint : undefined;
  const inserted = highlight?.x && settings.includes('InsertMaxInTheLine') ? highlight : undefined;
  const inOrderOfArrival = inserted ? [...data, inserted] : data;

  const values = valuesOf(highlight ? [...data, highlight] : data);
  const baseLineValues = getBaseLineValues(props);
  const ticks = getSpacedVerticalTickValuesForDataRange(
    // A resting heart rate can lie below every hour's average.
    [...values, ...baseLineValues],
    chooseInterval(values, props),
    props.anchorAtZero,
    props.defaultAxisRange?.emptyVerticalAxisRange,
  );
  const timeAxis = createTimeAxis(props);
  const verticalAxis = createVerticalAxisWithInfo(ticks, props.verticalAxisType, {
    baseHorizontalMargin: rivuzeSpacing.outsideGutter,
  });

  const hasLabelsOnTheRight = isFigure(targetLine?.value) || baseLineValues.length > 0;
  const hasLegend = Boolean(targetLine?.legendName || highlightRanges?.some(({ name }) => name));
  const leastRoom = settings.includes('ShowHighlightPointLabel') ? FLYOUT_ROOM : 0;

  return {
    points: inserted ? insertPoint(data, inserted) : data,
    spokenPoints: highlight ? insertPoint(data, highlight) : data,
    nameTime: (x: number) => nameTimeOf(x, props),
    highlight,
    thresholdBasis: inOrderOfArrival.length > 2 ? (inOrderOfArrival.at(-2)?.x ?? 0) : 0,
    baseLineValues,
    timeAxis: timeAxis.axis,
    verticalAxis: verticalAxis.axisComponent,
    domain: { x: [timeAxis.min, timeAxis.max], y: [ticks[0], ticks[2]] } as const,
    height: PERIOD_GRAPH_HEIGHT + (hasLegend ? LEGEND_HEIGHT : 0),
    padding: {
      top: getTopInset({ hasLegend, title, leastRoom }),
      right: verticalAxis[hasLabelsOnTheRight ? 'recommendedLeftWidth' : 'recommendedRightWidth'],
      bottom: BOTTOM_INSET,
      left: verticalAxis.recommendedLeftWidth,
    },
  };
}
