import * as v from 'valibot';

import { nativeEvent } from '../nativeEvent';
import { nativeModule } from '../nativeModule';
import { openText, type OpenText } from '../openText';
import { AccessorySchema, type Accessory } from './accessory';

/** The state of the keys. A band can be linked when it's "HasKeys" or "NoKeysNeeded". */
export type KeyAvailabilityState =
  | 'KeyNecessityUnknown'
  | 'PendingKeyExchange'
  | 'PendingKeyRotation'
  /** The person has to confirm on the band's screen. */
  | 'HasKeysPendingUserConfirmation'
  | 'NoKeysNeeded'
  | 'HasKeys'
  /** The exchange has failed, or the person has declined. This ends the pairing. */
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
