// Graphs as figures, without any drawing: only types are imported from the kit here.

export { createBiometricGraphProps } from './createBiometricGraphProps';
export type { AxisBounds, GraphPoint, LineGraphData, SourcePoint } from './GraphData';
export type {
  BaseLines,
  BiometricGraphProps,
  ColorStop,
  GraphDescription,
  GraphSetting,
  HypnogramDescription,
  TemperatureGraphProps,
  TimeGraphDescription,
  TimeGraphProps,
} from './GraphDescription';
export { GraphSpanTooLongError, normalizeBiometricGraphData } from './normalizeBiometricGraphData';
export { normalizeBiometricLineGraphData } from './normalizeBiometricLineGraphData';
