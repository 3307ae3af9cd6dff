// A graph's figures, without a drawing: of the kit, only types are imported here.

export { biometricDetailsPageMetrics } from './biometricDetailsPageMetrics';
export { createBiometricGraphProps } from './createBiometricGraphProps';
export type {
  AxisBounds,
  CustomSpanGrain,
  GraphPoint,
  LineGraphData,
  LineSegment,
  SourcePoint,
} from './GraphData';
export type {
  BaseLines,
  BiometricGraphProps,
  BiometricTargetLine,
  ColorStop,
  CustomGraphDescription,
  CustomGraphProps,
  GraphDescription,
  GraphSetting,
  HypnogramDescription,
  HypnogramProps,
  TemperatureGraphDescription,
  TemperatureGraphProps,
  TimeGraphDescription,
  TimeGraphProps,
} from './GraphDescription';
export {
  GraphSpanTooLongError,
  normalizeBiometricGraphData,
  xValueFor5MinuteDatapointWithinDay,
} from './normalizeBiometricGraphData';
export { normalizeBiometricLineGraphData } from './normalizeBiometricLineGraphData';
