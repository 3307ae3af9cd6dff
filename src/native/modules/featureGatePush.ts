import * as v from 'valibot';

import { nativeEvent } from '../nativeEvent';

export interface FeatureGatePushEvents {
  /**
   * The gating service's silent push: something has changed for the account. It doesn't say what,
   * and a phone that is offline misses it. By what the shell knows this push is open, between it and
   * the service.
   */
  FeatureUpdated: unknown;
}

export const onFeatureUpdated = nativeEvent<FeatureGatePushEvents['FeatureUpdated']>(
  'FeatureGatePush',
  'FeatureUpdated',
  v.unknown(),
);
