import { useEffect } from 'react';

import { initRivuzeNetwork, networkStatusSubject, type NetworkStatus } from '../phone/Network';
import { useBehaviorSubject } from './useBehaviorSubject';

/** The network's status. Undefined until the phone has reported it. */
export function useNetworkStatus(): NetworkStatus | undefined {
  useEffect(initRivuzeNetwork, []);
  return useBehaviorSubject(networkStatusSubject)[0];
}
