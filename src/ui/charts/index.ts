// The charts. Each is a `RivuzeChartFrame` with layers in it, the lowest first. Custom layers draw
// with react-native-svg, and get their positions from `useChart`.

export { ChartTitle } from './ChartTitle';
export { type Bounds, boundsOf } from './frame/bounds';
export { useChart } from './frame/chartContext';
export {
  RivuzeChartFrame,
  RivuzeChartFrame as RivuzePlexaChart,
  RivuzeChartFrame as RivuzeVictoryChart,
} from './frame/RivuzeChartFrame';
export { RivuzeTimeWindowBarGraph } from './RivuzeTimeWindowBarGraph';

export { type Bar, type BarLabelProps, ChartBars, stackBars } from './layers/ChartBars';
export { ChartLabel } from './layers/ChartLabel';
export { ChartLegend } from './layers/ChartLegend';
export { ChartLine } from './layers/ChartLine';
export { ChartPie } from './layers/ChartPie';
export type { ChartPoint } from './layers/ChartPoint';
export { ChartPoints } from './layers/ChartPoints';
export { HorizontalAxis } from './layers/HorizontalAxis';
export { VerticalAxis } from './layers/VerticalAxis';

export { createCustomTimeSpanAxisWithInfo } from './axes/customTimeSpanAxis';
export { formatGraphShortDuration } from './axes/formatGraphShortDuration';
export {
  APPROXIMATE_WIDTH_PER_CHARACTER_AXIS_LABEL,
  TARGET_AND_AXIS_LABEL_CHARACTER_WIDTH_DIFF,
} from './axes/labelWidths';
export { nameTime } from './axes/nameTime';
export { getTimeAxisTicks } from './axes/periodTicks';
export { chooseRoundInterval } from './axes/roundInterval';
export * from './axes/spacedTicks';
export {
  type AxisInfo,
  createTimeAxisInfo,
  type DayBreakdown,
  type MonthBreakdown,
  renderRivuzeTimeWindowAxis,
  renderTimeAxis,
} from './axes/timeAxis';
export * from './axes/verticalAxisInfo';

export * from './marks/highlightRanges';
export * from './marks/targetLine';
