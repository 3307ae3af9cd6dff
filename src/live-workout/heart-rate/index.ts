export { calculateHeartRateIntensity, DEFAULT_AGE, useIntensityResolverFromAge } from './intensity';
export { resolveAgeAsync } from './resolveAgeAsync';
