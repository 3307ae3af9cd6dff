// For the developer page alone.
export { CelebrationBottomSheet } from './CelebrationBottomSheet';
export { MetricsCarousel } from './metrics/MetricsCarousel';
export { UnderstandingResultsBottomSheet } from './metrics/UnderstandingResultsBottomSheet';
