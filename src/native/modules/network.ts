import * as v from 'valibot';

import { ifReadable } from '../ifReadable';
import { nativeEvent } from '../nativeEvent';
import { nativeModule } from '../nativeModule';

export interface NetworkStatus {
  /** The type of connection: "wifi", "cellular", "none" and the like. */
  type: string;
  /** The type of cellular network, if it's known, such as "4g". */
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
