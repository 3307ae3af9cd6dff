export { ActivityIntensityGraph } from './ActivityIntensityGraph';
export type { IntensityEntry, IntensityGraphData } from './intensityGraphProps';
export { getIntensityName, INTENSITY_COLORS } from './levels';
export { SummaryIntensityGraph } from './SummaryIntensityGraph';
