export { ActivityIntensityGraph } from './ActivityIntensityGraph';
export { ActivityIntensityWeekTimelineGraph } from './ActivityIntensityWeekTimelineGraph';
export { getIntensityName, INTENSITY_COLORS } from './levels';
export { SummaryIntensityGraph } from './SummaryIntensityGraph';
export { createActivityIntensityWeekTimelineGraphProps } from './weekTimelineProps';
