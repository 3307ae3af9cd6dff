import * as v from 'valibot';

import { nativeEvent } from '../nativeEvent';
import { nativeModule } from '../nativeModule';
import { openText, type OpenText } from '../openText';
import { AccessorySchema, type Accessory } from './accessory';

export type KeyAvailabilityState =
  | 'KeyNecessityUnknown'
  | 'PendingKeyExchange'
  | 'PendingKeyRotation'
  | 'HasKeysPendingUserConfirmation'
  | 'NoKeysNeeded'
  | 'HasKeys'
  | 'KeysUnavailable';

export interface KeyAvailabilityEvent {
  accessory: Accessory;
  keyAvailabilityState: OpenText<KeyAvailabilityState>;
}

/** The keys that phone and band agree on when they first connect. */
export interface KeyExchangeModule {
  queryKeyAvailabilityState(accessory: Accessory): Promise<KeyAvailabilityState>;
}

export interface KeyExchangeEvents {
  KeyAvailabilityStateUpdate: KeyAvailabilityEvent;
}

export const NativeKeyExchange = nativeModule<KeyExchangeModule>('KeyExchange');

export const onKeyAvailabilityStateUpdate = nativeEvent<KeyAvailabilityEvent>(
  'KeyExchange',
  'KeyAvailabilityStateUpdate',
  v.object({ accessory: AccessorySchema, keyAvailabilityState: openText<KeyAvailabilityState>() }),
);
