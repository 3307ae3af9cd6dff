import * as v from 'valibot';

import { nativeEvent } from '../nativeEvent';

export interface ShakeGestureEvents {
  /** The system's own gesture, which only iOS has. */
  Shake: unknown;
}

export const onShake = nativeEvent<ShakeGestureEvents['Shake']>(
  'ShakeGesture',
  'Shake',
  v.unknown(),
);
