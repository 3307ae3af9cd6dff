// The developer page is the only one that needs these.
export { CelebrationBottomSheet } from './CelebrationBottomSheet';
export { MetricsCarousel } from './metrics/MetricsCarousel';
export { UnderstandingResultsBottomSheet } from './metrics/UnderstandingResultsBottomSheet';
