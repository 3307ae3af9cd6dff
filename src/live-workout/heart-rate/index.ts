// The parts of the live workout that activity needs. The others can't be imported by activity.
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

/** The page's parameter `ingressIdentifier`: where the person opened live heart rate. */
export const LiveHeartRateIngressActivityCarousel = 'LiveHeartRateIngressActivityCarousel';
