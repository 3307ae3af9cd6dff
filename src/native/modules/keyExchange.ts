import * as v from 'valibot';

import { nativeEvent } from '../nativeEvent';
import { nativeModule } from '../nativeModule';
import { openText, type OpenText } from '../openText';
import { AccessorySchema, type Accessory } from './accessory';

/** A band can be linked once the state is "HasKeys" or "NoKeysNeeded". */
export type KeyAvailabilityState =
  | 'KeyNecessityUnknown'
  | 'PendingKeyExchange'
  | 'PendingKeyRotation'
  /** The person is asked to confirm on the band's screen. */
  | 'HasKeysPendingUserConfirmation'
  | 'NoKeysNeeded'
  | 'HasKeys'
  /** The exchange has failed, or the person has declined: the pairing ends. */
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
