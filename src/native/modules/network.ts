import * as v from 'valibot';

import { ifReadable } from '../ifReadable';
import { nativeEvent } from '../nativeEvent';
import { nativeModule } from '../nativeModule';

export interface NetworkStatus {
  /** How the phone is connected: "wifi", "cellular", "none" and the like. */
  type: string;
  /** Which cellular network it is, where that is known: "4g". */
  generation?: string;
  isInternetReachable: boolean;
}

export interface NetworkModule {
  getStatus(): Promise<NetworkStatus>;
}

export interface NetworkEvents {
  change: NetworkStatus;
}

export const NativeNetwork = nativeModule<NetworkModule>('Network');

export const onNetworkChange = nativeEvent<NetworkEvents['change']>(
  'Network',
  'change',
  v.object({
    type: v.string(),
    generation: ifReadable(v.string()),
    isInternetReachable: v.boolean(),
  }),
);
