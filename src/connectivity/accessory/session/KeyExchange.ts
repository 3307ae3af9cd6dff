import { NativeKeyExchange, onKeyAvailabilityStateUpdate, type Accessory } from '#native';
import { createMetrics, DECORATED_METRICS } from '#platform/metrics';

const { decorateAsync } = createMetrics({
  serviceName: 'KeyExchange',
  pivots: ['OrvelDeviceType'],
  metrics: { queryKeyAvailabilityState: DECORATED_METRICS },
});

/** The keys that phone and band agree on when they first connect. */
export const KeyExchange = {
  queryKeyAvailabilityState: decorateAsync('queryKeyAvailabilityState')(
    async (accessory: Accessory) => NativeKeyExchange.queryKeyAvailabilityState(accessory),
  ),
  /** Returns a function that removes the listener. */
  addKeyAvailabilityStateUpdateEventListener: onKeyAvailabilityStateUpdate,
};
