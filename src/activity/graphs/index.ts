export { ActivityIntensityGraph } from './ActivityIntensityGraph';
export { getIntensityName, INTENSITY_COLORS } from './levels';
export { SummaryIntensityGraph } from './SummaryIntensityGraph';
