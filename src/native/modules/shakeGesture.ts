import * as v from 'valibot';

import { nativeEvent } from '../nativeEvent';

export interface ShakeGestureEvents {
  /** Sent when the phone is shaken. Only iOS recognizes this gesture. */
  Shake: unknown;
}

export const onShake = nativeEvent<ShakeGestureEvents['Shake']>(
  'ShakeGesture',
  'Shake',
  v.unknown(),
);
