import * as v from 'valibot';

import { nativeEvent } from '../nativeEvent';

export interface FeatureGatePushEvents {
  /**
   * The gating service's silent push, which says that something has changed for the account, but
   * not what. A phone without a network misses it. How the shell recognizes this push is up to it
   * and the service.
   */
  FeatureUpdated: unknown;
}

export const onFeatureUpdated = nativeEvent<FeatureGatePushEvents['FeatureUpdated']>(
  'FeatureGatePush',
  'FeatureUpdated',
  v.unknown(),
);
