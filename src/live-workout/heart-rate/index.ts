// What activity needs of the live workout. The rest of it stands above activity.
export { ActivityCarouselLiveHeartRateButton } from './ActivityCarouselLiveHeartRateButton';
export { hasLabsHealthContentId } from './hasLabsHealthContentId';
export {
  calculateHeartRateIntensity,
  DEFAULT_AGE,
  useIntensityResolverFromAge,
  type HeartRateIntensity,
} from './intensity';
export { isLiveHeartRateDisabled } from './isLiveHeartRateDisabled';
export {
  clearLatencyTimerWithActivityOrigin,
  liveHeartRateMetrics,
  liveWorkoutMetrics,
  recordMetricWithActivityOrigin,
  recordStartLatencyTimerWithActivityOrigin,
  recordStopLatencyTimerWithActivityOrigin,
} from './metrics';
export { resolveAgeAsync } from './resolveAgeAsync';

/** Where a visit to live heart rate began: the page's parameter `ingressIdentifier`. */
export const LiveHeartRateIngressActivityCarousel = 'LiveHeartRateIngressActivityCarousel';
